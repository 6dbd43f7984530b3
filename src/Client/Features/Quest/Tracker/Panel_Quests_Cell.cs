/*
 * Draws one tracker row and handles a tap on it. Initialize stores the quest's game data,
 * RefreshTQuest looks up the player's own record of it, and Refresh redraws the whole row from the
 * two. The objective lines and the guide text exclude each other, and the countdown, the survival
 * clock and the reward picture compete for the same room. A quest with a time limit also runs a
 * routine that rewrites the countdown until it reaches zero.
 */
using System.Collections;

namespace Orvane;

/// <summary>One quest in the tracker, with what is to be done next. A tap sets out to do it.</summary>
public sealed class Panel_Quests_Cell : Component
{
    /// <summary>Places in the table of quest colours.</summary>
    const int CompletedColor = 5, ObjectiveDoneColor = 6;

    /// <summary>
    /// Less than a second, so that a countdown in whole seconds does not normally skip one.
    /// </summary>
    const float TimerSeconds = 0.6f;

    readonly Button btContents = null!;
    readonly Image imgState = null!;
    readonly Label txtTitle = null!, txtGuide = null!, txtTimer = null!;
    readonly SceneObject objObjectivesContents = null!;
    readonly List<MultiPurposeCell> objectives = [];
    readonly Thumb thumb_Reward = null!;

    /// <summary>
    /// Set by RefreshTQuest only while the row has a quest, so IsShowObjective must not be called
    /// before the first one is assigned. A hidden row keeps its last record.
    /// </summary>
    TQuest _tQuest = null!;
    QuestReward? shownReward;
    Routine? timer;

    public ResourceQuest? resQuest { get; private set; }

    /// <param name="resQuest">Null hides the row.</param>
    public void Initialize(ResourceQuest? resQuest)
    {
        // Must be assigned before SetActive, because activating the row runs OnActivate, and the
        // refresh there reads this property.
        this.resQuest = resQuest;
        SetActive(resQuest != null);
        RefreshTQuest();
    }

    public void RefreshTQuest()
    {
        if (resQuest == null)
            return;
        // Looked up again on each refresh, so a quest that was started or removed since is
        // noticed. One that the player does not hold gets a made-up record, and the drawing code
        // needs no null case.
        _tQuest = MyPlayer.Get()?.GetTQuestByDataID(resQuest.id) ?? QuestRule.GetFakeTQuest(resQuest);
        Refresh(resQuest);
    }

    public void EffectActive(bool active) => btContents.Chosen = active;

    /// <summary>
    /// A row without a quest compares null with a number, which is false, so it matches no id.
    /// </summary>
    public bool IsTarget(long targetID) => resQuest?.id == targetID;

    /// <summary>
    /// A quest that is still DOING but has its objectives fulfilled gives false, and the row turns
    /// from the objectives to the guide text.
    /// </summary>
    public bool IsShowObjective() => _tQuest.state == QuestState.DOING && !_tQuest.IsCompleted();

    public void OnCell()
    {
        if (resQuest == null || MyPlayer.Get()?.quest is not { } quests || quests.RefuseIfDead())
            return;
        // A failed quest is asked for again directly; every other state is left to OnQuest to act
        // on.
        if (_tQuest.state == QuestState.FAILED)
            quests.SendSetQuestStart(resQuest.id, PlayerQuestManager.ShowRefusal);
        else
            quests.OnQuest(_tQuest.data_id);
    }

    // The countdown routine stops whenever the row is hidden, so it starts again here.
    protected override void OnActivate() => RefreshTQuest();

    static Ink InkOf(int questColor) => GlobalData.Get().GetColorQuest(questColor).ToInk();

    void Refresh(ResourceQuest quest)
    {
        // States below NOT_STARTED share its picture.
        imgState.Sprite = GlobalData.Get().GetQuestStatePanelSprite(
            Math.Max(_tQuest.state, QuestState.NOT_STARTED), quest.type == QuestType.MAIN);
        txtTitle.Text = QuestRule.GetQuestTitle(quest);
        txtTitle.Ink = QuestRule.GetQuestTitleColor(_tQuest, quest, checkComplete: true).ToInk();
        RefreshObjectives(quest);
        RefreshGuideText(quest);

        // A survival quest without a time limit shows its clock in the objective's line instead.
        bool isSurvival = IsShowObjective() && QuestRule.ContainObjective(quest, QuestObjectiveType.ALIVE_TIME);
        // With until_at set, a survival quest whose time is 0 gives false here and uses the
        // objective's clock, while one with a time of 300 gives true. For other quests until_at
        // alone decides.
        bool hasLimit = _tQuest is { state: QuestState.DOING, until_at: > 0 } && (quest.time > 0 || !isSurvival);
        txtTimer.SetActive(hasLimit);
        // The old routine has to stop first, or each refresh would leave one more routine writing
        // to the same label.
        timer?.Stop();
        timer = hasLimit ? StartRoutine(UpdateTimer()) : null;

        bool hasRoom = !hasLimit && !isSurvival && _tQuest.state != QuestState.FAILED;
        ShowReward(hasRoom ? QuestRule.GetShowHUDPanelReward(quest.rewards.Get()) : null);
    }

    void ShowReward(QuestReward? reward)
    {
        thumb_Reward.SetActive(reward != null);
        // The picture is built only when the reward differs from the last one shown. Hiding it
        // stores null, so the next reward is built afresh.
        if (reward != null && reward != shownReward)
            thumb_Reward.ShowReward(ToNetwork.GetFakeTItem(reward.itemID, 0, reward.count));
        shownReward = reward;
    }

    void RefreshObjectives(ResourceQuest quest)
    {
        if (!objObjectivesContents.SetActiveReturn(IsShowObjective()))
            return;
        foreach (var (index, line) in objectives.Index())
        {
            var objective = QuestRule.ObjectivesOf(quest).GetSafe(index);
            // There is room for the next one to do, and beside the clock of a vigil. The quest book has them all.
            bool isClock = Object.Stage.IsLandscape && objective?.type == QuestObjectiveType.ALIVE_TIME;
            if (line.SetActiveReturn(objective != null && (isClock || objective == QuestRule.GetCanDoObjective(quest))))
                RefreshObjectiveCell(line, quest, objective!);
        }
    }

    void RefreshObjectiveCell(MultiPurposeCell line, ResourceQuest quest, QuestObjective objective)
    {
        bool isDone = QuestRule.IsCompleted(_tQuest, objective);
        var text = line.Get<Label>("Text")!;
        text.Text = QuestRule.GetObjectiveProgressText(quest, _tQuest, objective) ?? "";
        text.Ink = isDone ? InkOf(ObjectiveDoneColor) : "text";

        var clock = line.Get<Label>("Timer")!;
        if (!clock.SetActiveReturn(objective.type == QuestObjectiveType.ALIVE_TIME))
            return;
        clock.Text = Utility.BeautyTime2(QuestRule.GetParam(_tQuest, objective.index));
        clock.Ink = isDone ? "good" : "text";
    }

    void RefreshGuideText(ResourceQuest quest)
    {
        // The state is checked as well, so that a quest not yet started gets the start guide even
        // if IsCompleted holds for it.
        bool isComplete = _tQuest.state > QuestState.NOT_STARTED && _tQuest.IsCompleted();
        txtGuide.SetActive(!IsShowObjective());
        txtGuide.Ink = isComplete ? InkOf(CompletedColor) : "text";
        txtGuide.Text = _tQuest.state == QuestState.FAILED ? "Panel_Quest_Failed_TimerQuest".L()
            : isComplete ? QuestRule.GetCompletedGuide(quest)
            : QuestRule.GetStartGuide(quest);
    }

    IEnumerator UpdateTimer()
    {
        while (true)
        {
            // Dividing by 1000 brings until_at to seconds: 90500 at second 60 gives 90 - 60 = 30.
            // Once the time has passed, the difference is negative and is held at 0.
            long remaining = Math.Max(0, _tQuest.until_at / 1000 - (long)GameTime.Get().NowSeconds);
            txtTimer.Text = Utility.BeautyTime2(remaining);
            txtTimer.Ink = remaining > 0 ? "text" : "bad";
            // Checked after the label is written, so the row keeps showing zero in the "bad"
            // colour when the routine ends.
            if (remaining == 0)
                yield break;
            yield return Wait.Seconds(TimerSeconds);
        }
    }
}
