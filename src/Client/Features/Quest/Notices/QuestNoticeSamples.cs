/*
 * Fills each quest notice with one fixed quest id so that it can be shown as a sample. The two
 * reward notices log the sample player in beforehand and pass null callbacks, so nothing follows
 * when they close.
 */
namespace Orvane;

sealed class Popup_QuestCompletedSample : Sample<Popup_QuestCompleted>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_QuestCompleted notice) =>
        notice.Initialize(ResourceManager.Get().GetQuestByID(103)!, null);
}

sealed class Popup_CompleteQuestSample : Sample<Popup_CompleteQuest>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_CompleteQuest notice) => notice.Initialize(ResourceManager.Get().GetQuestByID(1)!, null);
}

sealed class Popup_QuestStartPointSample : Sample<Popup_QuestStartPoint>
{
    protected override void Fill(Popup_QuestStartPoint notice) => notice.Initialize(114);
}
