/*
 * Reads one recipe and answers whether a player can craft it, how often, and how high it ranks in
 * the list. The constructor builds the material slots, then the outcomes, and then attaches the
 * reward items to those outcomes. CanCraft searches the bag for any workable choice of materials,
 * while GetCraftCount measures a choice already made. Each overload of CheckCraftableTotal puts
 * the price check in front of one of these, and GetOrderPoint builds on the one that searches.
 */
namespace Orvane;

/// <summary>A recipe: its material slots, each of which may take one of several items, its price and its outcomes.</summary>
public sealed class ResourceCraft : ResourceBase
{
    /// <summary>
    /// GetOrderPoint adds these up: rank 4 with order 12 gives 1,000,000 + 400 + 12 = 1,000,412,
    /// and 11,000,412 if the recipe can be made now.
    /// </summary>
    const int CraftablePoints = 10_000_000;
    const int SortedPoints = 1_000_000;
    const int PointsPerRank = 100;
    const float HighestOrder = 1000;

    public readonly long resultID, recipeID;
    public readonly int count, grade;

    /// <summary>Seconds for one craft.</summary>
    public readonly int time;

    public readonly PaymentInfo payment;
    public readonly bool isTutorial;
    public readonly string category;
    public readonly float order;

    /// <summary>By slot, then by item id; both in the table's order.</summary>
    public readonly Dictionary<int, Dictionary<long, Material>> materials;

    /// <summary>
    /// Catalysts belong to no slot, so CanCraft does not ask for them.
    /// </summary>
    public readonly IReadOnlyList<Material> allMaterials, catalysts;
    public readonly Dictionary<ResultType, Result> results;
    public readonly IReadOnlyList<ResourceAddItem> successItems, allResultItems;

    /// <summary>The chance of a good or great outcome, from 0 to 100.</summary>
    public readonly float percent;

    public ResourceCraft(SmartXmlNode node) : base(node, "Craft")
    {
        resultID = node.GetAttributeLong("ResultID");
        count = node.GetAttributeInt("Count");
        grade = node.GetAttributeInt("Grade");
        time = node.GetAttributeInt("Time", 60);
        recipeID = node.GetChildLong("RecipeID");
        payment = new(node.GetChild("Payment"));
        isTutorial = node.GetChildBoolean("TutorialGuide");
        category = node.GetChildText("Category", "");
        order = node.GetChildFloat("Order");

        catalysts = node.GetChildren("Catalyst", e => new Material(e));
        // The key is the pair, so an item may stand in several slots but only once in each; the
        // inner ToDictionary would throw on a repeated item id.
        allMaterials = [.. node.GetDistinct("Material", e => new Material(e), m => (m.index, m.itemID)).Values];
        materials = allMaterials.GroupBy(m => m.index).ToDictionary(slot => slot.Key, slot => slot.ToDictionary(m => m.itemID));

        // Must be filled before the ReadItems calls, which look up their outcome here and add the
        // items to it.
        results = node.GetDistinct("Result", e => new Result(e), result => result.type);
        // Weights need not add up to 100: FAIL 30, GOOD 15 and GREAT 5 give 20 / 50 * 100 = 40. A
        // total of zero gives 0 instead of a division by zero.
        float total = results.Values.Sum(result => result.ratio);
        float good = results.Values.Where(result => result.type is ResultType.GOOD or ResultType.GREAT).Sum(result => result.ratio);
        percent = total > 0 ? good / total * 100 : 0;
        var failItems = ReadItems(node, "FailItem", ResultType.FAIL);
        successItems = [.. ReadItems(node, "GoodItem", ResultType.GOOD), .. ReadItems(node, "GreatItem", ResultType.GREAT)];
        allResultItems = [.. failItems, .. successItems];
    }

    public enum ResultType
    {
        NONE,
        FAIL,
        GOOD,
        GREAT,
    }

    /// <summary>How the crafting list is sorted.</summary>
    enum ItemSort
    {
        /// <summary>
        /// GetOrderPoint casts a plain number to these, so their order matters: 0 is HighGradeFirst
        /// and 3 is LowPowerFirst.
        /// </summary>
        HighGradeFirst,
        LowGradeFirst,
        HighPowerFirst,
        LowPowerFirst,
    }

    public Material? GetMaterial(int index, long itemID) => materials.GetValueOrDefault(index)?.GetValueOrDefault(itemID);

    /// <summary>
    /// Looks at good and great items only; one without data matches no job.
    /// </summary>
    public bool HasMatchedJob(int job) => successItems.Any(item => item.Data?.job == job);

    /// <summary>
    /// An item without a gender of its own suits both; one without data suits neither.
    /// </summary>
    public bool HasMatchedGender(bool gender) =>
        successItems.Any(item => item.Data is { } data && (data.gender ?? gender) == gender);

    /// <summary>Whether the player's bag can fill every slot once.</summary>
    public bool CanCraft(IPlayerState? player) => player != null
        && CheckMaterialCandidates(player, 0, [.. materials.Values.Select(slot => slot.Values.ToList())], []);

    /// <summary>Searches for one material for each slot from this one on, so that no unit in the bag serves twice.</summary>
    /// <param name="alreadyChecked">The units that the earlier slots take, by the id of their stack.</param>
    public bool CheckMaterialCandidates(
        IPlayerState? player, int startIndex, List<List<Material>> matCandidatesList, Dictionary<long, int> alreadyChecked)
    {
        // Every slot has found its material. A recipe without slots gets here at once.
        if (startIndex >= matCandidatesList.Count)
            return true;
        foreach (var material in matCandidatesList[startIndex])
        {
            // Each candidate works on its own copy, so a failed try leaves no claims behind. If
            // slot 0 takes A or B, slot 1 takes only A, and the bag holds one of each, A is tried
            // first, slot 1 then fails, and B succeeds.
            var used = new Dictionary<long, int>(alreadyChecked);
            if (Take(player, material, used) && CheckMaterialCandidates(player, startIndex + 1, matCandidatesList, used))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Judges this material alone, without regard to what other slots claim. The sum runs in long
    /// because Sum over int throws on overflow.
    /// </summary>
    public bool CanPayMaterial(IPlayerState? player, Material mat, Predicate<TItem>? filter = null) =>
        Stacks(player, mat, filter).Sum(stack => (long)stack.count) >= mat.count;

    /// <summary>How many times the bag pays for this choice of materials.</summary>
    public int GetCraftCount(IPlayerState? player, IEnumerable<TCraftMaterial>? selectedMaterials)
    {
        if (selectedMaterials == null || player == null)
            return 0;
        // The configured maximum is the starting limit, and each material can only lower it;
        // without settings nothing can be crafted.
        long crafts = GameData.CRAFT?.CRAFT_ITEM_COUNT_MAX ?? 0;
        foreach (var selected in selectedMaterials)
        {
            // A choice that the slot does not offer, or whose item is unknown, rules out the
            // craft. The count above zero also protects the division below.
            if (GetMaterial(selected.index, selected.item_data_id) is not { Data: not null, count: > 0 } material)
                return 0;
            int held = player.CountItems(ItemIDs.GAME_BAG, material.itemID);
            // Whole crafts only: 7 held at 2 apiece allow 3.
            crafts = Math.Min(crafts, held / material.count);
        }
        return (int)Math.Max(0, crafts);
    }

    public bool CheckCraftableTotal(IPlayerState? player) =>
        StatusCode.IsSuccess(payment.CheckPayable(player)) && CanCraft(player);

    /// <summary>
    /// Checks the given choice, where the other overload accepts any that the bag can fill.
    /// </summary>
    public bool CheckCraftableTotal(IPlayerState? player, IEnumerable<TCraftMaterial>? selectedMaterials) =>
        StatusCode.IsSuccess(payment.CheckPayable(player)) && GetCraftCount(player, selectedMaterials) > 0;

    /// <summary>The crafting list shows higher points first; what can be made now always leads.</summary>
    public int GetOrderPoint(IPlayerState? player, int itemSort)
    {
        var item = ResourceManager.Get().GetItemByID(resultID);
        int? rank = (ItemSort)itemSort switch
        {
            ItemSort.HighGradeFirst => item?.minGrade,
            ItemSort.LowGradeFirst => -item?.minGrade,
            ItemSort.HighPowerFirst => item?.itemPower,
            ItemSort.LowPowerFirst => -item?.itemPower,
            _ => null,
        };
        // The ?? applies to the whole sum before it, so an unknown item or sort number loses the
        // 1,000,000 as well as the rank. That base also keeps the low-first sorts positive: grade
        // 4 gives 1,000,000 - 400 = 999,600.
        return (CheckCraftableTotal(player) ? CraftablePoints : 0)
            + (SortedPoints + rank * PointsPerRank ?? 0)
            + (int)Math.Clamp(order, 0, HighestOrder);
    }

    /// <summary>The bag slots that the results of this many crafts may need.</summary>
    public int GetMaxBagCount(int count, int job, bool gender)
    {
        // Counts are summed per item over all outcomes open to this job and gender, and items
        // without data need no slot. The parameter named count hides the recipe's field.
        var slots = allResultItems
            .Where(item => (item.job == Job.NOVICE || item.job == job) && (item.gender ?? gender) == gender)
            .GroupBy(item => item.Data, (data, same) => data == null ? 0 : SlotsFor(same.Sum(item => item.count), data.maxCount));
        // Takes the neediest item, not the sum over items: needs of 2 and 1 slots over 3 crafts
        // give 6. DefaultIfEmpty supplies a 0, since Max throws on an empty sequence.
        return count * slots.DefaultIfEmpty().Max();

        // Rounds up: 150 items in stacks of 100 need 149 / 100 + 1 = 2 slots. A stack size below 1
        // counts as one slot.
        static int SlotsFor(int total, int stackSize) => total <= 0 ? 0 : stackSize <= 0 ? 1 : (total - 1) / stackSize + 1;
    }

    /// <summary>
    /// Without a player there are no stacks; without a filter each stack of the item passes, as
    /// null is not false.
    /// </summary>
    static IEnumerable<TItem> Stacks(IPlayerState? player, Material material, Predicate<TItem>? filter) =>
        player?.GetBagItems(ItemIDs.GAME_BAG)
            .Where(item => item.data_id == material.itemID && filter?.Invoke(item) != false) ?? [];

    /// <summary>
    /// Claims units stack by stack: a need of 5 takes 3 from a stack of 3 and 2 from the next. The
    /// claims are written to used even when the stacks fall short, so the caller must pass a
    /// dictionary it can discard.
    /// </summary>
    static bool Take(IPlayerState? player, Material material, Dictionary<long, int> used)
    {
        int needed = material.count;
        foreach (var stack in Stacks(player, material, null))
        {
            int gone = used.GetValueOrDefault(stack.id);
            int taken = Math.Max(0, Math.Min(needed, stack.count - gone));
            used[stack.id] = gone + taken;
            needed -= taken;
        }
        return needed <= 0;
    }

    /// <summary>
    /// Adds to the shared Result, so a second call for the same type would double its items and
    /// their total ratio. Items of an outcome that the recipe does not list are ignored.
    /// </summary>
    IReadOnlyList<ResourceAddItem> ReadItems(SmartXmlNode node, string key, ResultType type)
    {
        if (!results.TryGetValue(type, out var result))
            return [];
        foreach (var element in node.GetChildren(key))
            result.AddItem(new(element));
        return result.items;
    }

    /// <summary>An item that can fill a material slot, or a catalyst.</summary>
    public sealed class Material(TXMLElement element)
    {
        public readonly int index = element.GetAttributeInt("Index");
        public readonly long itemID = element.GetAttributeLong("ID");
        public readonly int count = element.GetAttributeInt("Count", 1);
        public readonly ResourceTag tag = element.GetAttributeEnum("Tag", ResourceTag.UNKNOWN);

        /// <summary>
        /// Looked up on first use and then kept; a failed lookup is not kept and runs again next
        /// time.
        /// </summary>
        public ResourceItem? Data => field ??= ResourceManager.Get().GetItemByID(itemID);

        /// <summary>
        /// The slot index travels as the step of the pack.
        /// </summary>
        public PackItem GetPackItem() => new(itemID, count: count, step: index);
    }

    /// <summary>One way a craft can turn out, with its weight among the others and what it may give.</summary>
    public sealed class Result(TXMLElement element)
    {
        public readonly ResultType type = element.GetAttributeEnum("Type", ResultType.NONE);
        public readonly float ratio = element.GetAttributeFloat("Ratio");
        public readonly List<ResourceAddItem> items = [];

        /// <summary>
        /// Kept in step with items by AddItem alone; adding to the list directly would leave it
        /// behind.
        /// </summary>
        public float totalItemRatio { get; private set; }

        public void AddItem(ResourceAddItem item)
        {
            items.Add(item);
            totalItemRatio += item.ratio;
        }

        public IReadOnlyList<ResourceAddItem> GetItems() => items;

        public float GetTotalItemRatio() => totalItemRatio;

        /// <summary>
        /// The share within this outcome, not of the whole craft: ratio 30 out of 120 gives 25.
        /// </summary>
        public float GetItemRatioAsPercent(ResourceAddItem? item) =>
            item == null || totalItemRatio <= 0 ? 0 : item.ratio * 100 / totalItemRatio;
    }
}
