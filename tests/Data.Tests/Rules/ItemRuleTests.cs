/*
 * Checks the rules about single items: what may be done with one, its options and texts, scrolls,
 * prices, sorting and bulk selection. The constructor loads five items with the options, upgrade,
 * decompose and settings rows they refer to. Tests then set the state on a TItem or on the shared
 * player, whose worn clothes, quick slots and currency take part in several answers. The helper
 * Item fetches table data, while a TItem is an owned piece that only points to it by data_id.
 */
using System.Text;
using static Orvane.Constants;

namespace Orvane.Tests;

public sealed class ItemRuleTests : RecordTest
{
    const int Sword = 1, Potion = 2, Crown = 3, Costume = 4, Scroll = 5;

    /// <summary>
    /// Tests change this player's record freely, as xUnit gives every case a new instance of the
    /// class.
    /// </summary>
    readonly FakePlayer player = new();

    /// <summary>
    /// The Sword's third option is optional and repeats STR, its second is worth 0, and the Crown
    /// may be neither traded nor enchanted. Several tests below depend on these corner values.
    /// </summary>
    public ItemRuleTests() => LoadTables(
        Table("Items", """
            <I ID='1'>
              <Name>Sword</Name><Type>WEAPON</Type><MinGrade>3</MinGrade><MaxGrade>4</MaxGrade><CanTrade>true</CanTrade>
              <SellPrice>5</SellPrice><UpgradeMaxLevel>2</UpgradeMaxLevel><Decompose ID='1'>true</Decompose>
              <Option1>STR</Option1><Option1Stat Increment='2'>10</Option1Stat>
              <Option2>DEX</Option2><Option2Stat>0</Option2Stat>
              <Option3>STR</Option3><Option3Stat>1</Option3Stat><Option3Optional>true</Option3Optional>
            </I>
            <I ID='2'>
              <Name>Balm</Name><Type>HP_POTION</Type><Tag>CONSUMABLE</Tag><CanTrade>true</CanTrade><SellPrice>1</SellPrice>
              <CashMoneyPrice>3</CashMoneyPrice><GameMoneyPrice>50</GameMoneyPrice>
            </I>
            <I ID='3'>
              <Name>Crown</Name><Type>HAT</Type><MinGrade>5</MinGrade><CanTrade>false</CanTrade><Tag>NO_ENCHANT</Tag>
              <GameMoneyPrice>50</GameMoneyPrice>
            </I>
            <I ID='4'><Type>AVATAR_HAT</Type></I>
            <I ID='5'><Tag>ENCHANT_ZODIAC</Tag><Tag>ENCHANT_HAT</Tag><Tag>ENCHANT_WEAPON</Tag></I>
            """),
        Table("Options", """
            <O ID='1'><Name>Might</Name><Desc>{0} more might</Desc></O> <O ID='2'><Name>Guile</Name><Desc>Aims well.</Desc></O>
            """),
        Table("Upgrades", "<U ID='1'><Grade>3</Grade><Type>WEAPON</Type></U>"),
        ("Decompose.xml", "<Decomposes><D ID='1'><AddItem Grade='3' ID='2' /></D></Decomposes>"),
        SettingsXml.File(
            "<Int Key='Upgrade_MaxLevel'>2</Int>",
            SettingsXml.List("Int", "Item_Upgrade_Scroll_ID_By_Level_Accessory", "11 12"),
            SettingsXml.List("Int", "Item_Upgrade_Scroll_ID_By_Level_SubAccessory", "21 22"),
            SettingsXml.List("Int", "Item_Promote_Scroll_ID_By_Grade_Accessory", "31 32")));

    /// <summary>
    /// A sealed item can only be traded, sealed or listed, and a locked one nothing. A time limit
    /// leaves just decomposing. Wearing the item blocks decomposing and selling. With no durability
    /// left, repair takes the place of upgrade; at level 2, the maximum, promotion does.
    /// </summary>
    [Theory]
    [InlineData(Sword, "", "enchant upgrade decompose sell")]
    [InlineData(Sword, "sealable", "trade seal enchant upgrade decompose sell")]
    [InlineData(Sword, "sealed", "trade seal list")]
    [InlineData(Sword, "locked", "")]
    [InlineData(Sword, "timed", "decompose")]
    [InlineData(Sword, "worn", "enchant upgrade")]
    [InlineData(Sword, "spent", "enchant repair decompose sell")]
    [InlineData(Sword, "topped", "enchant promote sell")]
    [InlineData(Potion, "tradable", "trade list enchant sell")]
    [InlineData(Potion, "chosen", "enchant")]
    [InlineData(Crown, "sealable", "")]
    [InlineData(404, "tradable", "")]
    public void AnItemsStateDecidesWhatCanBeDoneWithIt(int dataID, string state, string expected)
    {
        var item = new TItem
        {
            id = 9,
            data_id = dataID,
            level = state == "topped" ? 2 : 0,
            seal_available_count = state == "sealable" ? 1 : 0,
            @sealed = state == "sealed",
            locked = state == "locked",
            tradable = state == "tradable",
            until_at = state == "timed" ? 1 : 0,
            up_durability = state == "spent" ? 0 : 3,
            up_durability_max = 3,
        };
        player.Record.clothes = new() { equip_slot = new() { weapon = state == "worn" ? item : null } };
        // A quick slot stores the kind and not the item id, so choosing a potion there keeps every
        // stack of it from being sold.
        player.Record.quick_slot = new() { quick = new() { potionSlot2 = state == "chosen" ? dataID : 0 } };
        // For kind 404 this is null. Most rules are called with that null, but the repair rule is
        // guarded below.
        var data = item.GetData();

        (string Name, bool IsAllowed)[] actions =
        [
            ("trade", ItemRule.CanTrade(item)), ("seal", ItemRule.CanSeal(item)), ("list", ItemRule.CanRegisterForExchange(item)),
            ("enchant", ItemRule.CanEnchant(item, data)), ("upgrade", ItemRule.CanUpgrade(item, data)),
            ("promote", ItemRule.CanPromoteItem(item)), ("repair", data != null && ItemRule.CanRepaiUpDurability(item, data)),
            ("decompose", ItemRule.IsDecomposable(player, item)), ("sell", ItemRule.IsSellable(player, item)),
        ];
        Assert.Equal(expected, string.Join(' ', actions.Where(action => action.IsAllowed).Select(action => action.Name)));
    }

    /// <summary>
    /// An until of 0 means no limit, and the last moment itself still counts as usable.
    /// </summary>
    [Theory]
    [InlineData(0, 100.5, false)]
    [InlineData(100, 100, false)]
    [InlineData(100, 100.5, true)]
    public void AnItemCanBeUsedUpToItsLastMoment(long until, double now, bool isExpired) =>
        Assert.Equal(isExpired, ItemRule.IsExpired(new() { until_at = until }, now));

    /// <summary>
    /// STR is 10 from the fixed option plus 1 from the optional one. The two flags cut the set from
    /// opposite sides, so together they leave nothing. A stat worth 0 stays in this list.
    /// </summary>
    [Theory]
    [InlineData(false, false, "[STR=11 DEX=0]")]
    [InlineData(true, false, "[STR=10 DEX=0]")]
    [InlineData(false, true, "[STR=1]")]
    [InlineData(true, true, "[]")]
    public void OptionsAreSummedByStat(bool onlyRequireds, bool onlyOptions, string expected) => Assert.Equal(
        expected,
        Show(ItemRule.GetOptions(Item(Sword), 0, 3, new() { onlyRequireds = onlyRequireds, onlyOptions = onlyOptions })));

    [Fact]
    public void OptionTextsLeaveOutWhatGivesNothing()
    {
        var item = new TItem { data_id = Sword, level = 1, option2 = new() { data_id = 2, value = 4 }, option3 = new() };
        StringBuilder names = new(), before = new(), after = new();

        ItemRule.GetStaticOptionsNextLevel(Item(Sword), item, names, before, after);

        // At level 1 with an increment of 2 the base 11 is followed by +2, and by +4 for the next
        // level. Guile is missing because the static DEX option is worth 0.
        Assert.Equal("Might\n|11 <color=#0FF>+2</color>\n|11 <color=#0F0>+4</color>\n", $"{names}|{before}|{after}");
        // The description puts the full next value in the text: 11 + 4 = 15.
        Assert.Equal("15 more might\n", ItemRule.GetStaticOptionsDesc(Item(Sword), item, showNext: true));
        // Only the item's own rolled options appear here, and the empty third one is skipped.
        Assert.Equal("<color=#0F0>Guile +4</color>\n", ItemRule.GetOptionsDesc(null, item));
    }

    [Fact]
    public void AZodiacScrollFitsTheFirstSlotInTheFixedOrder()
    {
        // The scroll lists HAT before WEAPON but fits the Sword, so the order of its tags does not
        // decide the slot.
        Assert.True(ItemRule.CanZodiacEnchant(new() { data_id = Sword }, Item(Scroll)));
        Assert.False(ItemRule.CanZodiacEnchant(new() { data_id = Crown }, Item(Scroll)));
        Assert.Equal((EnchantType.ZODIAC, EnchantType.UNKNOWN), (ItemRule.GetEnchantType(Scroll), ItemRule.GetEnchantType(404)));
    }

    /// <summary>
    /// The answer is -1 when no paper applies, also for an unknown kind. The Costume has no grade
    /// in its row but still gets a paper.
    /// </summary>
    [Theory]
    [InlineData(Sword, 400302)]
    [InlineData(Crown, -1)]
    [InlineData(Costume, 400303)]
    [InlineData(404, -1)]
    public void SealPaperGoesByGrade(int dataID, int paper) => Assert.Equal(paper, ItemRule.GetSealPaperDataId(dataID));

    /// <summary>
    /// Steps count from 0, so step 1 is the second entry, and step 2 is past the end and gives 0.
    /// CLAN_SUB_ACC reads the accessory list for upgrades, not the one of SUB_ACC; promotion shares
    /// one list.
    /// </summary>
    [Theory]
    [InlineData(ResourceItemType.SUB_ACC, 1, 22, 32)]
    [InlineData(ResourceItemType.CLAN_SUB_ACC, 1, 12, 32)]
    [InlineData(ResourceItemType.RING, 2, 0, 0)]
    [InlineData(ResourceItemType.FOOD, 0, 0, 0)]
    public void ScrollsGoByKindAndStep(ResourceItemType type, int step, int upgrade, int promote) => Assert.Equal(
        (upgrade, promote), (ItemRule.GetUpgradeScrollIDbyLevel(type, step), ItemRule.GetPromoteScrollID(type, step)));

    /// <summary>
    /// Gold is a third of factor times power, 150 / 3 = 50. A factor of 0 costs no gold but still
    /// one scroll.
    /// </summary>
    [Theory]
    [InlineData(1.5, 100, 50, 6)] // In single precision the count is just short of 6.5.
    [InlineData(1, 45, 15, 3)]
    [InlineData(0, 45, 0, 1)]
    public void UpgradeCostsRoundHalvesUp(float factor, int power, int gold, int count) =>
        Assert.Equal((gold, count), (ItemRule.GetUpgradeGold(factor, power), ItemRule.GetUpgradeCostCount(factor, power)));

    /// <summary>
    /// The Potion has both prices, yet 3 rubies pay for it with no gold at all, and 99 gold don't
    /// help when a ruby is missing. The Crown has only a gold price, so rubies are no use.
    /// </summary>
    [Theory]
    [InlineData(Potion, 0, 3, StatusCode.SUCCESS_NOTHING)]
    [InlineData(Potion, 99, 2, StatusCode.NOT_ENOUGH_CASH_MONEY)]
    [InlineData(Crown, 49, 99, StatusCode.NOT_ENOUGH_GAME_MONEY)]
    public void APriceInRubiesIsTheOnlyOneThatCounts(int dataID, int gold, int ruby, int status)
    {
        player.Record.currency = new() { gold = gold, ruby = ruby };

        Assert.Equal(status, ItemRule.CanPay(player, Item(dataID)));
    }

    /// <summary>
    /// GRADE puts the lowest grade first and GRADE_ASC the highest. No item has a power, so POWER
    /// shows the tie order alone: Sword, Potions, Crown.
    /// </summary>
    [Theory]
    [InlineData(SortType.SEQUENCE, "[1 2 3 4]")]
    [InlineData(SortType.GRADE, "[4 2 3 1]")]
    [InlineData(SortType.GRADE_ASC, "[1 3 4 2]")]
    [InlineData(SortType.NAME, "[4 2 1 3]")]
    [InlineData(SortType.POWER, "[3 4 2 1]")]
    public void TiesInASortGoByKindAndThenTheLargerStack(int sort, string expected)
    {
        var items = new FakePlayer("3x1 2x1 1x1 2x9").Record.gameBag!.items;

        // List.Sort is not stable, so the comparison itself has to put the stack of nine, id 4,
        // before the single one, id 2.
        items.Sort((a, b) => ItemRule.ItemSort(a, b, sort, isPet: false));

        Assert.Equal(expected, Show(items, "id"));
    }

    /// <summary>
    /// Bit n of the mask admits grade n: 0b101001 stands for 0, 3 and 5, and an item without a
    /// MinGrade counts as 0. Without tradableToo the tradable Potion drops out. NO_SELL and
    /// NO_DECOMPOSE remove what can't be sold or decomposed.
    /// </summary>
    [Theory]
    [InlineData(ItemRule.ITEMFILTER.ALL, 0b101001u, true, "[1 2 3]")]
    [InlineData(ItemRule.ITEMFILTER.ALL, 0b001001u, false, "[1]")]
    [InlineData(ItemRule.ITEMFILTER.NO_SELL, 0b111111u, true, "[1 2]")]
    [InlineData(ItemRule.ITEMFILTER.NO_DECOMPOSE, 0b111111u, true, "[1]")]
    public void ASelectionGoesByGradeActionAndTrade(ItemRule.ITEMFILTER filter, uint grades, bool tradableToo, string expected)
    {
        // The last two entries, an item without a kind and a null, must be skipped without an
        // error.
        TItem?[] items =
            [new() { data_id = Sword }, new() { data_id = Potion, tradable = true }, new() { data_id = Crown }, new(), null];

        Assert.Equal(expected, Show(ItemRule.SelectItemFilter(player, items, ~0u, grades, filter, tradableToo), "data_id"));
    }

    /// <summary>
    /// Use only ids from the table above, because the result is taken as not null.
    /// </summary>
    static ResourceItem Item(int id) => Store.GetItemByID(id)!;
}
