namespace Orvane;

// A quest's script, which the window plays by itself: the offer, its answers, and the thanks.
public sealed partial class Popup_NPCSay
{
    const int Accept = 0, Reject = 1;

    TQuest? _tquest;
    List<QuestPattern> _questPatterns = [];
    bool _showAllowDeny = true;
    Action? _callback;

    static PlayerQuestManager? Quests => MyPlayer.Get()?.quest;

    /// <param name="showAllowDeny">The last line asks whether the player takes the quest.</param>
    /// <param name="callback">Runs after the last line; of an offer, after the last line of accepting it.</param>
    public void InitializeWithQuest(
        TQuest tquest, List<QuestPattern>? patterns, bool showAllowDeny, Action? callback, string? dialogSound = null)
    {
        _tquest = tquest;
        _questPatterns = patterns?.FindAll(static step => step.type == QuestPatternType.TEXT) ?? [];
        _showAllowDeny = showAllowDeny;
        _callback = callback;
        if (_questPatterns is not [var step, ..])
        {
            _callback = null;
            CloseAfter(callback);
            Scene_Game.Get()?.EndNPCCommand();
            return;
        }

        _questPatterns.RemoveAt(0);
        header.btPrev.SetActive(true);
        var quest = QuestRule.GetData(tquest);
        bool asks = showAllowDeny && _questPatterns.Count == 0;
        TNPCCommandSelection[] answers = asks ? [Labelled("Accept"), Labelled("Reject")] : [];
        Say(Speaker.Of(step, quest), step.speaker, step.text, _type, answers, Answer, null, dialogSound);
        if (asks && _selections.GetSafe(Accept) is { } accept)
        {
            accept.SetButtonSprite(GlobalData.Get().GetButton(GlobalData.ButtonType.GOLD));
            accept.Default = true;
            // Whoever hurries through the words has come for this.
            accept.Deliberate = false;
        }

        static TNPCCommandSelection Labelled(string answer) => new() { textSelection = $"Popup_NPCSay_Selection_{answer}".L() };

        void Answer(int index)
        {
            if (index == Accept)
                InitializeWithQuest(tquest, quest?.acceptPattern?.Get(), showAllowDeny: false, callback, dialogSound);
            else if (index == Reject)
                InitializeWithQuest(tquest, quest?.denyPattern?.Get(), showAllowDeny: false, null, dialogSound);
        }
    }

    /// <summary>Plays the thanks, then asks for the reward.</summary>
    public void HandIn(TQuest tquest, string? dialogSound) =>
        InitializeWithQuest(tquest, QuestRule.GetData(tquest)?.completePattern?.Get(), showAllowDeny: false, () =>
        {
            Scene_Game.Get()?.SetCompleteQuestByNPCSay(true);
            Quests?.SendGetQuestRewards(tquest);
        }, dialogSound);

    /// <summary>
    /// Whoever closes the last words after a yes has said yes. Thanks can open by themselves, so closing them claims nothing.
    /// </summary>
    void StandByYes()
    {
        if (_showAllowDeny || _tquest?.state > QuestState.NOT_STARTED)
            return;
        var accepted = _callback;
        _callback = null;
        CloseAfter(accepted);
    }

    void ContinueQuest() => InitializeWithQuest(_tquest!, _questPatterns, _showAllowDeny, _callback, _dialogSound);

    void AddQuestCell(ResourceQuest quest)
    {
        var held = MyPlayer.Get()?.GetTQuestByDataID(quest.id);
        int state = held == null || held.state <= QuestState.NOT_STARTED ? QuestState.NOT_STARTED
            : held.IsCompleted() ? QuestState.COMPLETED
            : QuestState.DOING;
        var (name, style) = Styled(quest.name ?? "");
        var mark = GlobalData.Get().GetQuestStatePanelSprite(state, quest.type == QuestType.MAIN);
        AddCell(name, style, () => ChooseQuest(quest), mark, $"Quest_State_{QuestState.ToString(state)}".L());
        // It only leads to the quest's words, so haste costs nothing.
        _selections[^1].Deliberate = false;
    }

    void ChooseQuest(ResourceQuest quest)
    {
        if (MyPlayer.Get()?.GetTQuestByDataID(quest.id) is not { state: > QuestState.NOT_STARTED } held)
        {
            InitializeWithQuest(
                QuestRule.GetFakeTQuest(quest), quest.startPattern?.Get(), showAllowDeny: true, Start, _dialogSound);
        }
        else if (held.IsCompleted())
        {
            HandIn(held, _dialogSound);
        }
        else if (QuestRule.ContainObjective(quest, QuestObjectiveType.GIVE_ITEM_TO_NPC))
        {
            Popup_NPC_GiveQuestBagItem.Show(quest);
            Hide();
        }
        else
        {
            Start();
            InitializeWithQuest(held, quest.acceptPattern?.Get(), showAllowDeny: false, null, _dialogSound);
        }

        void Start() => Quests?.SendSetQuestStart(quest.id, PlayerQuestManager.ShowRefusal);
    }
}
