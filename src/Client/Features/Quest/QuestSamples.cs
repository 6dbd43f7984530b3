/*
 * Supplies a sample player's quests and the samples that display them in the quest screens.
 * QuestSampleShare adds its records to the login result, and the samples then look quests up by
 * its constants, so an id changed there changes what they show. The samples that override Prepare
 * log that player in before Fill runs.
 */
using static Orvane.QuestState;

namespace Orvane;

/// <summary>The sample player is in the barrow with the story, and has side quests in every state.</summary>
sealed class QuestSampleShare : SamplePlayerShare
{
    /// <summary>
    /// Fill methods look these up with a null-forgiving operator, so each id used there needs a
    /// matching quest resource.
    /// </summary>
    public const int Story = 10, Stew = 101, Letter = 102, Handle = 103, Round = 104, Sock = 108;

    public override void AddToLogin(LoginResult login)
    {
        // With Story at 10 this yields ids 1 to 9, so the chapters before the current one count as
        // rewarded.
        login.quests.AddRange(Enumerable.Range(1, Story - 1).Select(id => new TQuest { data_id = id, state = GOT_REWARD }));
        login.quests.AddRange(ResourceManager.Get().cachedQuests_Tutorial
            .Select(tutorial => QuestRule.GetFakeTQuest(tutorial, GOT_REWARD)));
        login.quests.AddRange(
        [
            new() { data_id = Story, state = DOING, param1 = 4 },
            new() { data_id = Stew, state = COMPLETED, param1 = 4 },
            new() { data_id = Letter, state = FAILED },
            new() { data_id = Handle, state = DOING, param1 = 1 },
            new() { data_id = Round, state = COMPLETED, param1 = 6 },
            new() { data_id = Sock, state = DOING, param1 = 3 },
        ]);
    }
}

sealed class Panel_QuestsSample : SceneSample<Panel_Quests>, IHudSample
{
    protected override void Fill(Panel_Quests tracker)
    {
        // GetTQuestByDataID finds these only because AddToLogin put both into the player's quests;
        // one is completed, the other still in progress.
        foreach (int id in (int[])[QuestSampleShare.Stew, QuestSampleShare.Sock])
            tracker.UpdateRecentlyQuest(MyPlayer.Get()!.GetTQuestByDataID(id)!, force: true);
        tracker.Refresh();
    }
}

sealed class Panel_Quests_CellSample : SceneSample<Panel_Quests_Cell>
{
    protected override void Fill(Panel_Quests_Cell row)
    {
        row.Initialize(ResourceManager.Get().GetQuestByID(QuestSampleShare.Story));
        row.EffectActive(true);
    }
}

class Popup_QuestsSample : Sample<Popup_Quests>
{
    /// <summary>
    /// The derived samples override only this, and so reuse the login and Fill with another tab.
    /// </summary>
    protected virtual int Tab => Popup_Quests.TAB_MAIN;

    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_Quests book) => book.Initialize(Tab);
}

sealed class Popup_QuestsErrandsSample : Popup_QuestsSample
{
    protected override int Tab => Popup_Quests.TAB_ETC;
}

sealed class Popup_QuestsRoundsSample : Popup_QuestsSample
{
    protected override int Tab => Popup_Quests.TAB_REPEAT;
}

sealed class Popup_Quests_CellSample : Sample<Popup_Quests_Cell>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_Quests_Cell row) =>
        row.SetData(ResourceManager.Get().GetQuestByID(QuestSampleShare.Sock)!);
}

sealed class QuestGiftGridSample : Sample<QuestGiftGrid>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(QuestGiftGrid grid)
    {
        // Take(2) accepts a shorter bag, so the grid shows one item or none if the bag holds no
        // more.
        grid.itemDataSource = static () => [.. MyPlayer.Get()!.GetBagItems(ItemIDs.GAME_BAG).Take(2)];
        grid.Refresh();
    }
}

sealed class Popup_NPC_GiveQuestBagItemSample : Sample<Popup_NPC_GiveQuestBagItem>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_NPC_GiveQuestBagItem window) =>
        window.Initialize(ResourceManager.Get().GetQuestByID(QuestSampleShare.Handle)!);
}
