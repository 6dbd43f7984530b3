/*
 * Lists the hunts as one row per group, with the members of at most one group unfolded.
 * InitSortHuntCollection sorts the game's hunts into leaders, group members and chains, and must
 * run before the other methods read those lookups. MembersOf replaces each chain's first step by
 * the step the player is at. MoveHuntCollectionTargetCell brings a given hunt into view, switching
 * tab and sub tab where needed.
 */
using static Orvane.CollectionType;

namespace Orvane;

// The hunts: a row for each group's leader, which unfolds to the group's members.
public sealed partial class Popup_Collection
{
    public const int NoGroup = -1;

    /// <summary>The group whose row is unfolded.</summary>
    public int openedExplorationGroupCell = NoGroup;

    readonly UITableView tableList = null!;
    ILookup<DetailCategory, ResourceCollection> _huntCollectionLeaders = null!;

    /// <summary>By group: the members outside of any chain, and the first step of each chain.</summary>
    ILookup<int, ResourceCollection> _huntCollectionGroupDict = null!;

    /// <summary>
    /// The steps of each chain in ascending order, keyed by group and chain together.
    /// </summary>
    Dictionary<(int Group, int Chain), List<ResourceCollection>> _huntCollectionStepDict2 = [];

    /// <summary>A group whose leader the player has no record of is not shown.</summary>
    List<ResourceCollection> ShownLeaders =>
        [.. _huntCollectionLeaders[ShownDetail].Where(static leader => LocalCollections.RecordOf(leader.id) != null)];

    public void InitSortHuntCollection()
    {
        var all = LocalCollections.Of(Category.Exploration).ToLookup(static data => data.groupLeader);
        _huntCollectionLeaders = all[true].OrderBy(static data => data.order).ToLookup(static data => data.detailCategory);
        // A chain of steps 1 to 3 puts only step 1 in here, as the placeholder that MembersOf
        // later replaces. A hunt with stepGroup 0 finds no chain and stands for itself.
        _huntCollectionGroupDict = all[false].Where(static data => data.stepGroup < 1 || data.step == 1)
            .OrderBy(static data => data.id).ToLookup(static data => data.group);
        _huntCollectionStepDict2 = all[false].Where(static data => data.stepGroup > 0).OrderBy(static data => data.step)
            .GroupBy(static data => (data.group, data.stepGroup))
            .ToDictionary(static chain => chain.Key, static chain => chain.ToList());
    }

    public List<ResourceCollection>? GetHuntCollectionStepGroupList(int group, int stepGroup) =>
        _huntCollectionStepDict2.GetValueOrDefault((group, stepGroup));

    /// <summary>
    /// Takes the first hunt whose record is COMPLETED. When there is none, null is passed on and
    /// nothing moves.
    /// </summary>
    public void MoveCompletedHuntCollectionTargetCell() => MoveHuntCollectionTargetCell(MyPlayer.Get()?.Collections.Values
        .Where(static record => record.state == ResourceCollection.State.COMPLETED).Select(static record => record.GetData())
        .FirstOrDefault(static data => data?.category == Category.Exploration));

    public void MoveHuntCollectionTargetCell(ResourceCollection? targetData)
    {
        // All checks come before any switching, so a target that cannot be shown leaves the book
        // as it is.
        if (targetData is not { } target || !_huntCollectionLeaders.Contains(target.detailCategory)
            || !IsAvailable(target.detailCategory) || !target.groupLeader && !_huntCollectionGroupDict.Contains(target.group))
            return;
        if (CurrentTab != Tab.EXPLORATION)
            Initialize(Tab.EXPLORATION);
        if (ShownDetail != target.detailCategory)
            SelectSubTab(target.detailCategory);
        // Must follow both switches, since OnSubTabChanged folds all groups. For a leader nothing
        // is unfolded, as its own row is the target.
        Unfold(target.groupLeader ? NoGroup : target.group);

        // A group that is not listed gives -1, which is raised to the first row.
        int row = Math.Max(ShownLeaders.FindIndex(leader => leader.group == target.group), 0);
        // The list may show another step of the target's chain, so a chained hunt counts as a
        // match.
        int place = MembersOf(target.group).FindIndex(shown => shown == target || CollectionRule.AreChained(shown, target));
        tableList.ScrollToRow(row);
        // The first member sits right under the row's head and needs no further scrolling; -1
        // means that the target is not listed. For later members the list moves by the distance
        // between its own top and the member's.
        if (place > 0 && tableList.GetObject(row)?.Get<Popup_Collection_Cell_Exploration>()!.GetMemberCell(place) is { } member)
            tableList.ScrollVertical(TopOf(tableList.Object) - TopOf(member));

        float TopOf(SceneObject part) => Object.ToLocal(part.Rect.World.Max).Y;
    }

    /// <summary>Folds all other groups.</summary>
    public void Unfold(int group)
    {
        openedExplorationGroupCell = group;
        tableList.ReloadData();
    }

    /// <summary>A chain shows its current step.</summary>
    List<ResourceCollection> MembersOf(int group) =>
    [
        .. _huntCollectionGroupDict[group].Select(entry => GetHuntCollectionStepGroupList(group, entry.stepGroup) is { } chain
            ? CollectionRule.GetCurrentStep(chain, LocalCollections.RecordOf)
            : entry),
    ];

    /// <summary>
    /// Null rebuilds the list, and so does a claimed reward, after which a chain may show a
    /// different step. Other updates of a member refresh the existing cells.
    /// </summary>
    void Refresh_OnlyExploration(TCollection? updatedColl)
    {
        // The first record of a leader brings its group into the list.
        if (updatedColl is { state: not ResourceCollection.State.GOT_REWARD } && updatedColl.GetData()?.groupLeader != true)
        {
            tableList.RefreshCells();
            return;
        }
        tableList.Show(ShownLeaders, (leader, row) => row.Get<Popup_Collection_Cell_Exploration>()!
            .Initialize(leader, this, MembersOf(leader.group), leader.group == openedExplorationGroupCell));
    }
}
