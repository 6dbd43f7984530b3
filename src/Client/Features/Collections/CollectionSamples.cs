/*
 * Makes a sample player's collections and shows the collection screens with them.
 * CollectionSampleShare puts the same records into the login and into the answer to
 * GetCollections, so a screen that asks again finds the states it started with. CollectionSample
 * prepares both, and the samples built on it choose what to fill in. The two samples of the hunt
 * tracker go another way: they enter a map, since the tracker picks its hunt by place.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane;

/// <summary>The sample player has collections and milestones in every state.</summary>
sealed class CollectionSampleShare : SamplePlayerShare
{
    public static void AnswerList() => FakeServer.Get().Answer(static (GetCollections _) =>
    {
        var reply = new GetCollections.Result();
        Fill(reply.collections, reply.collectionRewards);
        return reply;
    });

    public override void AddToLogin(LoginResult login) => Fill(login.collections, login.collectionRewards);

    static void Fill(List<TCollection> collections, List<TCollectionReward> milestones)
    {
        collections.AddRange(ResourceManager.Get().allCollections.Select(RecordOf));
        // A milestone's state follows from its condition: 2 is already rewarded, 4 can be claimed
        // and 6 is under way.
        milestones.AddRange(ResourceManager.Get().allCollectionRewards.Select(static milestone => new TCollectionReward
        {
            id = milestone.id,
            state = milestone.condition switch { <= 2 => GOT_REWARD, <= 5 => COMPLETED, _ => DOING },
        }));
    }

    static TCollection RecordOf(ResourceCollection data)
    {
        // The order of the tests decides. Leaders and later steps are under way whatever their ID,
        // and a first step is rewarded, so a chain stands at its second step. Without steps the ID
        // counts: 9 is rewarded although it also fits the test for COMPLETED, 14 is completed and
        // 10 is under way.
        int state = data.groupLeader || data.step > 1 ? DOING
            : data.step == 1 || data.id % 3 == 0 ? GOT_REWARD
            : data.id % 5 == 4 ? COMPLETED
            : DOING;
        var record = new TCollection { id = data.id, state = state };
        // Past DOING, each goal is full. Under way, hunting goals get 24, 12, 8 and so on by
        // position, cut at the goal: a first goal of 10 gets 10, one of 50 gets 24. Goals without
        // a monster stay at 0.
        record.objectives.AddRange(data.objectives.Select((goal, index) => new TCollectionObjective
        {
            itemID = goal.itemID,
            unitID = goal.unitID,
            currentCount = state != DOING ? goal.count : Math.Min(goal.unitID > 0 ? 24 / (index + 1) : 0, goal.count),
        }));
        return record;
    }
}

abstract class CollectionSample<T> : Sample<T> where T : Component
{
    /// <summary>
    /// The resources must hold this ID and the one below; a missing one shows up only as a null
    /// where it is used.
    /// </summary>
    protected static ResourceCollection Leader => ResourceCollection.Get(100)!;

    protected static ResourceCollection Hunt => ResourceCollection.Get(102)!;

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        CollectionSampleShare.AnswerList();
    }
}

sealed class Popup_CollectionSample : CollectionSample<Popup_Collection>;

sealed class Popup_CollectionHuntsSample : CollectionSample<Popup_Collection>
{
    protected override void Fill(Popup_Collection book) => book.MoveHuntCollectionTargetCell(Hunt);
}

sealed class Popup_CollectionGridSample : CollectionSample<Popup_Collection>
{
    protected override void Fill(Popup_Collection book) => book.Initialize(Popup_Collection.Tab.EQUIPMENT);
}

sealed class Popup_Collection_MainSample : CollectionSample<Popup_Collection_Main>
{
    protected override void Fill(Popup_Collection_Main overview) => overview.Initialize();
}

sealed class Popup_Collection_Main_CellSample : CollectionSample<Popup_Collection_Main_Cell>
{
    protected override void Fill(Popup_Collection_Main_Cell cell) => cell.Initialize(null, CollectionType.Category.Exploration);
}

sealed class Popup_Collection_RewardStatSample : CollectionSample<Popup_Collection_RewardStat>
{
    /// <summary>
    /// This only stores the page; the rows are made in Refresh.
    /// </summary>
    protected override void Fill(Popup_Collection_RewardStat screen) => screen.SetTabInfo((int)Popup_Collection.Tab.EQUIPMENT, 0);
}

sealed class Popup_Collection_CellSample : CollectionSample<Popup_Collection_Cell>
{
    protected override void Fill(Popup_Collection_Cell cell) => cell.Initialize(Hunt, null);
}

sealed class Popup_Collection_Cell_ExplorationSample : CollectionSample<Popup_Collection_Cell_Exploration>
{
    /// <summary>
    /// One member is passed, yet the gauge counts all that the leader's objectives name.
    /// </summary>
    protected override void Fill(Popup_Collection_Cell_Exploration row) => row.Initialize(Leader, null, [Hunt], isOpened: true);
}

sealed class Popup_Collection_Cell_EquipmentSample : CollectionSample<Popup_Collection_Cell_Equipment>
{
    /// <summary>
    /// Needs at least one visible equipment collection that suits the sample player.
    /// </summary>
    protected override void Fill(Popup_Collection_Cell_Equipment cell) =>
        cell.Initialize(LocalCollections.Of(CollectionType.Category.Equipment)[0], null);
}

sealed class MilestoneCellSample : CollectionSample<MilestoneCell>
{
    /// <summary>
    /// The state is given outright, so the milestone's own record plays no part.
    /// </summary>
    protected override void Fill(MilestoneCell cell) =>
        cell.Show(ResourceManager.Get().allCollectionRewards[0], COMPLETED, hasButton: true, static () => { });
}

sealed class Panel_HuntCollection_CellSample : CollectionSample<Panel_HuntCollection_Cell>
{
    protected override void Fill(Panel_HuntCollection_Cell cell) => cell.RefreshCell(Hunt, Hunt.objectives[0]);
}

sealed class Panel_SideSummaryInfoHuntSample : Sample<Panel_SideSummaryInfo>
{
    public override void Prepare() => Panel_HuntCollectionSample.EnterMeadow();

    protected override void Fill(Panel_SideSummaryInfo summary)
    {
        // The tab comes first, because Panel_HuntCollection refreshes only while its page is
        // active.
        summary.tabs.SetCurrentIndex((int)Panel_SideSummaryInfo.TabIndex.HUNT);
        summary.ShowHuntProgress();
    }
}

sealed class Panel_HuntCollectionSample : Sample<Panel_HuntCollection>
{
    const long Meadow = 1101;

    /// <summary>
    /// Shared by both tracker samples. The scene must contain panelGameUI, which is switched off
    /// here.
    /// </summary>
    public static void EnterMeadow() => SampleScene.Enter(Meadow).Object.Find("panelGameUI")!.SetActive(false);

    public override void Prepare() => EnterMeadow();
}
