/*
 * Turns one XML node into an item record, with nearly all values read once by initializers during
 * construction. An initializer cannot use the instance, so the id and the type are read from the
 * node again wherever one needs them; TypeOf serves the pet and chat balloon values that way.
 * Questions that involve other records, such as craftability, lookup by id or bag levels, go to
 * ResourceManager at the time of the call and so need its data to be there. GetPriceType picks the
 * currency and amount, and GetPriceText only words that choice.
 */
namespace Orvane;

/// <summary>One kind of item: a currency, a piece of equipment, a potion, a pet, a bag, a ticket or a material.</summary>
public sealed partial class ResourceItem(SmartXmlNode node) : ResourceBase(node, Category)
{
    /// <summary>
    /// Has to be a constant or static, because the base constructor call uses it before the
    /// instance exists.
    /// </summary>
    const string Category = "Item";

    // What it is
    public readonly ResourceItemType type = TypeOf(node);
    public readonly ItemCategory.Main main = node.GetExactMember("Category", "Main", ItemCategory.Main.UNKNOWN);
    public readonly ItemCategory.Sub sub = node.GetExactMember("Category", "Sub", ItemCategory.Sub.UNKNOWN);
    /// <summary>
    /// The category and the id go along with the text, which ties the localized text to this item.
    /// The id comes from the node because an initializer cannot read the inherited one.
    /// </summary>
    public readonly string nextDesc = node.GetChildLocalizedText("NextDesc", "", Category, node.GetAttributeInt("ID"));
    public readonly string helpDesc = node.GetChildLocalizedText("HelpDesc", "", Category, node.GetAttributeInt("ID"));
    public readonly bool visible = node.GetChildBoolean("Visible", true);
    public readonly float order = node.GetChildFloat("Order");
    public readonly int minGrade = node.GetChildInt("MinGrade");
    /// <summary>
    /// The fallback of 4 is LEGENDARY in ItemGrade, one below LAST, so an item meant to reach MYTH
    /// has to write MaxGrade itself.
    /// </summary>
    public readonly int maxGrade = node.GetChildInt("MaxGrade", 4);
    public readonly int initLevel = node.GetChildInt("InitLevel", 1);
    public readonly int itemPower = node.GetChildInt("ItemPower", 1);
    public readonly int superior = node.GetChildInt("Superior");
    /// <summary>
    /// Left out, it is -1, which keeps an absent value apart from a written 0.
    /// </summary>
    public readonly int days = node.GetChildInt("Days", -1);
    public readonly int count = node.GetChildInt("Count", 1);
    /// <summary>
    /// Without an entry the cap is the largest int, in effect no cap.
    /// </summary>
    public readonly int maxCount = node.GetChildInt("MaxCount", int.MaxValue);
    public readonly int resetCount = node.GetChildInt("ResetCount");
    public readonly int resetMaxCount = node.GetChildInt("ResetMaxCount");
    public readonly int maxCharging = node.GetChildInt("MaxCharging");
    /// <summary>
    /// What the parameters mean depends on the type of item. For a BAG or STORAGE, GetBagLevel
    /// reads param1 as the number of items held at each level.
    /// </summary>
    public readonly ConditionValue<float> param1 = node.GetLeveled<float>("Param1");
    public readonly ConditionValue<float> param2 = node.GetLeveled<float>("Param2");
    public readonly ConditionValue<float> param3 = node.GetLeveled<float>("Param3");
    public readonly ConditionValue<float> param4 = node.GetLeveled<float>("Param4");

    // Who may have it, and what may be done with it
    public readonly int minLevel = node.GetChildInt("MinLevel", -1);
    /// <summary>
    /// As with minLevel, -1 marks a bound that the record does not set.
    /// </summary>
    public readonly int maxLevel = node.GetChildInt("MaxLevel", -1);
    public readonly int minStr = node.GetChildInt("MinStr");
    public readonly int minDex = node.GetChildInt("MinDex");
    public readonly int minInt = node.GetChildInt("MinInt");
    public readonly int job = Job.FromString(node.GetChildText("Job"));
    public readonly int jobLevel = node.GetChildInt("JobLevel");
    /// <summary>
    /// Null is possible here, so test against true or false explicitly.
    /// </summary>
    public readonly bool? gender = Constants.Gender.FromString(node.GetChildText("Gender"));
    public readonly bool usable = node.GetChildBoolean("Usable", true);
    public readonly bool buyable = node.GetChildBoolean("Buyable", true);
    public readonly bool extendable = node.GetChildBoolean("Extendable", true);
    public readonly bool onlyOne = node.GetChildBoolean("OnlyOne");
    public readonly bool equippable = node.GetChildBoolean("Equippable");
    public readonly bool canDrop = node.GetChildBoolean("CanDrop");
    public readonly bool canDestroy = node.GetChildBoolean("CanDestroy");
    public readonly bool canTrade = node.GetChildBoolean("CanTrade");
    public readonly int initSealCount = node.GetChildInt("InitSealCount");

    // Prices
    public readonly long gameMoneyPrice = node.GetChildLong("GameMoneyPrice");
    public readonly long cashMoneyPrice = node.GetChildInt("CashMoneyPrice");
    public readonly long sellPrice = node.GetChildLong("SellPrice");
    public readonly int sellEXP = node.GetChildInt("SellEXP");
    public readonly ConditionValue<int> startPrice = node.GetLeveled<int>("StartPrice");
    public readonly long buyShopItemID = node.GetChildLong("BuyShopItemID");
    /// <summary>
    /// Gives 0 if the whole CollectReward element is missing, so no null check is needed by
    /// readers.
    /// </summary>
    public readonly long collectRewardGameMoney = node.GetChild("CollectReward")?.GetAttributeLong("GameMoney") ?? 0;
    public readonly long collectRewardCashMoney = node.GetChild("CollectReward")?.GetAttributeLong("CashMoney") ?? 0;

    // Using it
    public readonly string? useSound = node.GetChildText("UseSound");
    public readonly bool eatAnimation = node.GetChildBoolean("EatAnimation", true);
    public readonly ConditionValue<float> time = node.GetLeveled("Time", 0.3f);
    public readonly ConditionValue<float> coolTime = node.GetLeveled("CoolTime", 1.25f);
    public readonly int coolingBuffID = node.GetChildInt("CoolingBuffID");
    public readonly int groupCoolTimeID = node.GetChildInt("GroupCoolTimeID");
    public readonly int skillID = node.GetChildInt("SkillID", -1);
    public readonly int addHP = node.GetChildInt("AddHP");
    public readonly int addMP = node.GetChildInt("AddMP");
    public readonly float addHPPercent = node.GetChildFloat("AddHPPercent");
    public readonly float addMPPercent = node.GetChildFloat("AddMPPercent");
    public readonly int addPermanentHP = node.GetChildInt("AddPermanentHP");
    public readonly int addPermanentMP = node.GetChildInt("AddPermanentMP");
    public readonly int addSpareEnergy = node.GetChildInt("AddSpareEnergy");
    public readonly long addCashMoney = node.GetChildLong("AddCashMoney");
    public readonly long addGameMoney = node.GetChildLong("AddGameMoney");

    // As a catalyst
    public readonly ConditionValue<int> craftAddSuccessRatio = node.GetLeveled<int>("CraftSuccessRatio");
    public readonly ConditionValue<int> craftReduceTime = node.GetLeveled<int>("CraftReduceTime");
    public readonly ConditionValue<int> craftReduceCoin = node.GetLeveled<int>("CraftReduceCoin");

    /// <summary>
    /// The field is private; GetAddBuffs is the way to it from outside.
    /// </summary>
    readonly ResourceAddBuff[] addBuffs = node.GetChildren("AddBuff", e => new ResourceAddBuff(e));

    public IReadOnlyList<ItemMaterial> Materials { get; } = node.GetChildren("Material", e => new ItemMaterial(e));

    public IReadOnlyList<ResourceAddItem> AddItems { get; } = node.GetChildren("AddItem", e => new ResourceAddItem(e));

    public IReadOnlyList<Criterion> Criteria { get; } = node.GetChildren("Criteria", e => new Criterion(e));

    /// <summary>
    /// An entry without an ID stays in the list as -1.
    /// </summary>
    public IReadOnlyList<long> EventMissionIDs { get; } = node.GetChildren("AddEventMission", e => e.GetAttributeLong("ID", -1));

    public IReadOnlyList<long> QuestIDs { get; } = CommaList.Readable<long>(node.GetChildText("QuestID"));

    /// <summary>Whether some recipe uses this item as a material; false until the store has built its indexes.</summary>
    public bool Craftable => ResourceManager.Get().AllCraftMaterialData.ContainsKey(id);

    /// <summary>
    /// Static and fed with the node so that field initializers can ask for the type while the
    /// record is still being built. A missing type is UNKNOWN.
    /// </summary>
    public static ResourceItemType TypeOf(SmartXmlNode item) => item.GetChildEnum("Type", ResourceItemType.UNKNOWN);

    /// <summary>
    /// Null when there is no item with this id.
    /// </summary>
    public static ResourceItem? Get(long id) => ResourceManager.Get().GetItemByID(id);

    /// <summary>The level at which a bag or storage holds exactly this many items, or -1.</summary>
    public static int GetBagLevel(int bagID, int capacity)
    {
        var bag = ResourceManager.Get().GetItemByID(bagID);
        // One pattern turns away three cases: no such record, an item that is neither bag nor
        // storage, and one without an Upgrade element, which would leave no highest level to
        // search up to.
        if (bag is not { type: ResourceItemType.BAG or ResourceItemType.STORAGE, oldUpgrade: { } upgrade })
            return -1;
        // Levels start at 1 and include maxLevel; with a maxLevel of 0 the loop does not run and
        // the answer is -1. Going upwards means the lowest level wins if two hold the same number.
        for (int level = 1; level <= upgrade.maxLevel; level++)
        {
            // Only an exact match counts. If levels 1 to 3 hold 20, 30 and 40, a capacity of 30
            // gives 2, while 35 gives -1.
            if (bag.param1.Get(level, 0) == capacity)
                return level;
        }
        return -1;
    }

    /// <summary>
    /// Hands out the array itself behind a read-only type, not a copy.
    /// </summary>
    public IReadOnlyList<ResourceAddBuff> GetAddBuffs() => addBuffs;

    /// <summary>What the item is bought for. Rubies go before gold.</summary>
    public (Currency currency, long amount) GetPriceType(int idx = 0) =>
        cashMoneyPrice > 0 ? (Currency.RUBY, cashMoneyPrice)
        : gameMoneyPrice > 0 ? (Currency.GOLD, gameMoneyPrice)
        : (Currency.NONE, 0);

    /// <summary>
    /// Follows the order in GetPriceType: with 50 rubies and 1000 gold set, the text shows 50
    /// rubies. Where neither price is above 0, it says that the item cannot be bought.
    /// </summary>
    public string GetPriceText(int idx = 0) => GetPriceType(idx) switch
    {
        (Currency.RUBY, var amount) => "CashMoney_F".L(amount),
        (Currency.GOLD, var amount) => "GameMoney_F".L(amount),
        _ => "BuyDisabled".L(),
    };

    /// <summary>From when on the player has outgrown a potion.</summary>
    public sealed class Criterion(TXMLElement element)
    {
        /// <summary>
        /// A criterion without a Type becomes NONE and stays in the list, so code that goes through
        /// Criteria has to expect it.
        /// </summary>
        public readonly Type type = element.GetAttributeEnum("Type", Type.NONE);
        /// <summary>
        /// Converted by the same Job.FromString as the item's own job, so the two numbers can be
        /// compared directly.
        /// </summary>
        public readonly int job = Job.FromString(element.GetAttributeText("Job"));
        /// <summary>
        /// The number has no unit of its own; it has to be read together with type.
        /// </summary>
        public readonly int value = element.GetAttributeInt("Value");

        public enum Type
        {
            NONE,
            HP,
            MP,
            Lv,
        }
    }
}
