/*
 * Joins the collection resources with the local player's records, and turns them into states,
 * counts and texts for the book and the tracker. Nothing is cached here, so each call reads the
 * player as they are now. Where the player or the record is missing, a collection counts as under
 * way with nothing reached. The rules for progress, sums and gained bonuses lie in CollectionRule;
 * this class supplies the records.
 */
using static Orvane.CollectionType;

namespace Orvane;

/// <summary>The collections as they stand for the local player, and the words for them.</summary>
static class LocalCollections
{
    /// <summary>
    /// Null without a player. Of then asks for job 0 and gender true, and NameOf for the name that
    /// fits any job.
    /// </summary>
    static TPlayerPublic? Character => MyPlayer.Get()?.gs_tplayer?.@public;

    /// <summary>The visible ones that suit the player; with <c>None</c>, those of the whole category.</summary>
    public static List<ResourceCollection> Of(Category category, DetailCategory detail = DetailCategory.None) =>
        ResourceManager.Get().GetCollectionsByCategory(category, detail, Character?.job ?? 0, Character?.gender ?? true)
            .FindAll(static data => data.visible);

    /// <summary>
    /// Null tells a missing record from one under way, a difference that StateOf hides.
    /// </summary>
    public static TCollection? RecordOf(int id) => MyPlayer.Get()?.GetCollection(id);

    public static int StateOf(ResourceCollection data) => RecordOf(data.id)?.state ?? ResourceCollection.State.DOING;

    /// <summary>
    /// True only between completion and claim; a rewarded collection is no longer due.
    /// </summary>
    public static bool IsDue(ResourceCollection data) => StateOf(data) == ResourceCollection.State.COMPLETED;

    public static bool IsGained(ResourceCollection data) => CollectionRule.IsGained(RecordOf(data.id));

    /// <summary>
    /// A goal with a monster is matched by monster, any other by item. The first match counts, and
    /// no match gives 0.
    /// </summary>
    public static int CountOf(ResourceCollection data, ResourceCollection.Objective goal) => RecordOf(data.id)?.objectives
        .Find(held => goal.unitID > 0 ? held.unitID == goal.unitID : held.itemID == goal.itemID)?.currentCount ?? 0;

    /// <summary>The item that stands for a collection in the grid.</summary>
    public static ResourceItem? ItemOf(ResourceCollection data) =>
        data.objectives is [var first, ..] ? ResourceItem.Get(first.itemID) : null;

    public static string Fraction(int part, int whole) =>
        $"{NotationRule.NumberNotation(part)}/{NotationRule.NumberNotation(whole)}";

    /// <summary>The text of the key with the stat's name and amount; empty for a collection without a known bonus.</summary>
    public static string RewardLine(ResourceCollection data, string key) =>
        data.reward is { } reward && ResourceOption.Get(reward.statType) != null
            ? key.L(ResourceOption.GetName(reward.statType), NotationRule.NumberNotation(reward.value))
            : "";

    public static string NameOf(Stat stat) => ResourceOption.GetName(stat, Character?.job ?? ResourceOption.AnyJob);

    public static IEnumerable<(Stat Stat, float Sum)> Entries(this EnumDictionary<Stat, float> sums) =>
        sums.Select(static entry => (entry.Key, entry.Value));

    /// <summary>
    /// Stats of equal order are sorted by their own value, so the rows don't depend on the order in
    /// which the sums were added.
    /// </summary>
    public static IEnumerable<(Stat Stat, float Sum)> InDisplayOrder(this EnumDictionary<Stat, float> sums) =>
        sums.Entries().OrderBy(static entry => ResourceOption.GetOrder(entry.Stat)).ThenBy(static entry => entry.Stat);

    public static void ShowStatRow((Stat Stat, float Sum) bonus, SceneObject row) =>
        row.Get<StatRow>()!.Show(NameOf(bonus.Stat), bonus.Sum.ToMoneyNum());

    public static void ShowProgress(Gauge gauge, Label percent, IEnumerable<ResourceCollection> collections)
    {
        var (current, needed) = CollectionRule.GetProgress(collections, RecordOf);
        // Without the cast this would divide whole numbers, and the gauge would stay at 0 until
        // full.
        gauge.Value = (float)current / needed;
        // Rounded down: 2 of 3 gives 66%, and 199 of 200 gives 99%, so 100% waits for the last
        // one.
        percent.Text = $"{current * 100 / needed}%";
    }

    public static void ShowItemTooltip(ResourceItem item) => Panel_ToolTip.Get()?.Show(
        new TItem { data_id = item.id, count = item.count }, toolTipType: ToolTipButton.TYPE.ITEM, showCompare: false);
}
