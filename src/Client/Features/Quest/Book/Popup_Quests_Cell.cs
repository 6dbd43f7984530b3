/*
 * Draws one quest of the book and carries out its buttons. SetData gives the cell its quest and
 * must come before anything else; Refresh then reads the state from the player and derives texts,
 * rewards, objective rows and buttons from it. The player's record is looked up at each use, so a
 * press acts on the present state and not on the one last drawn. Walking, teleporting and
 * accepting or finishing on the spot close the book once they succeed or are sent, while hiding a
 * quest only changes its button and sends an event.
 */
using static Orvane.Formats.ResourceTag;
using static Orvane.QuestState;

namespace Orvane;

/// <summary>One quest in the book: how it stands, what it brings, and what can be done about it.</summary>
public sealed class Popup_Quests_Cell : Component
{
    const float DimmedOpacity = 0.6f;

    public readonly Button btWalk = null!, btHide = null!;
    public readonly CostButton btTeleport = null!;

    /// <summary>Has the order of the game data's quest colours, in shades that can be read on the book's background.</summary>
    public Ink[] titleColors = [];

    readonly CanvasGroup groupQuest = null!;
    readonly Label txtName = null!, txtDesc = null!, txtState = null!;
    readonly ImageCustomColor imgState_CustomColor = null!;
    readonly RewardStrip rewardCells = null!;
    readonly ObjectPoolManager objDescList = null!;
    readonly Button btGiveUp = null!, btAccept = null!, btRewards = null!, btMore = null!, btReset = null!;

    ResourceQuest _data = null!;

    static MyPlayer Player => MyPlayer.Get()!;

    /// <summary>
    /// Null for a quest the player holds no record of, which the handlers treat as not started.
    /// </summary>
    TQuest? _tquest => Player.GetTQuestByDataID(_data.id);

    /// <summary>
    /// True also when no objective can be done at present, and for talks, which lead to a person
    /// and not to a map.
    /// </summary>
    bool IsGoalSomewhere => QuestRule.GetCanDoObjective(_data) is not { } goal
        || goal.type == QuestObjectiveType.TALK_NPC || MapOf(goal) >= 1;

    public void SetData(ResourceQuest data)
    {
        _data = data;
        Refresh();
    }

    public void Refresh()
    {
        int state = Player.quest.GetState(_data);
        string stateName = QuestState.ToString(state);
        // Only a quest that is not yet available names its level.
        string level = state == NOT_AVAILABLE ? QuestRule.GetSubCondtionParam2ByType(_data, QuestConditionType.LEVEL) : "";

        txtName.Text = QuestRule.GetQuestTitle(_data);
        // titleColors needs an entry for each index that GetQuestColorIndex can return.
        txtName.Ink = titleColors[QuestRule.GetQuestColorIndex(_data)];
        imgState_CustomColor.setColor(stateName);
        // The required level goes before the state's name, and with neither the text is empty.
        txtState.Text = level != "" ? $"{"UI_Level".L()} {level}" : stateName != "" ? $"Quest_State_{stateName}".L() : "";
        // In progress, the objective rows take the place of the description.
        txtDesc.SetActive(state != DOING);
        txtDesc.Text = QuestRule.GetDesc(_data, state) ?? "";
        groupQuest.Opacity = state is GOT_REWARD or NOT_AVAILABLE ? DimmedOpacity : 1;
        // Rewards whose id has no item data are left out.
        rewardCells.Show(QuestRule.GetFilteredRewards(_data.rewards.Get())
            .Where(static reward => ResourceItem.Get(reward.itemID) != null)
            .Select(static reward => ToNetwork.GetFakeTItem(reward.itemID, 0, reward.count)));

        objDescList.Clear();
        if (objDescList.SetActiveReturn(state == DOING))
            QuestRule.ObjectivesOf(_data).ForEach(goal => SetProgress(objDescList.CloneCell(), goal));
        objDescList.ClearEnd();
        RefreshButtons(state);
    }

    /// <summary>
    /// The text names what a press will do, so a quest that is shown offers to hide it.
    /// </summary>
    public void RefreshHideButton() => btHide.Text = (QuestRule.IsShow(_data.id) ? "UI_Hide" : "UI_Show").L();

    public void OnWalk()
    {
        Shell.PlayClick();
        // The book closes only if navigation has started; after a refusal it stays open.
        if (!Player.quest.RefuseIfDead()
            && NavigationManager.Get().StartNavigationToQuest(_tquest ?? QuestRule.GetFakeTQuest(_data), forceAutoMove: false))
            CloseBook();
    }

    public void OnJoinQuick()
    {
        Shell.PlayClick();
        if (Player.quest.RefuseIfDead())
            return;
        // Refused during play in an instant room; outside the game scene the press does nothing
        // more.
        if (Room.Get() is { IsInstantMode: true, isPlaying: true })
            Shell.ShowRefusal("System_CannotUsedHere".L());
        else if (Scene_Game.Get() != null)
            JoinQuick();
    }

    public void OnShowMore()
    {
        Shell.PlayClick();
        QuestScreens.OpenBattlesFor(QuestRule.GetCanDoObjective(_data));
    }

    public void OnResetFailedQuest()
    {
        Shell.PlayClick();
        if (_tquest != null && !Player.quest.RefuseIfDead())
            Player.quest.SendSetQuestStart(_data.id, PlayerQuestManager.ShowRefusal);
    }

    static void CloseBook() => Shell.HideAllPopupByType<Popup_Quests>();

    /// <summary>
    /// Runs as the callback of a room change, so the walk begins only after the arrival.
    /// </summary>
    static void Arrive()
    {
        CloseBook();
        NavigationManager.Get().StartNavigationToQuest();
    }

    void RefreshButtons(int state)
    {
        // A quest that can be accepted or finished from the book needs no way to its person:
        // NOT_STARTED with CAN_DIRECT_ACCEPT shows btAccept and hides both btWalk and btTeleport.
        bool isDirectStart = state == NOT_STARTED && _data.ContainsTag(CAN_DIRECT_ACCEPT);
        bool isDirectEnd = state == COMPLETED && _data.ContainsTag(CAN_DIRECT_COMPLETE);
        // In progress the objectives decide. Otherwise the state must be NOT_STARTED or COMPLETED,
        // and both direct flags must be false.
        bool hasWay = state == DOING
            ? QuestRule.CanAutoMoveQuest(_data)
            : state is NOT_STARTED or COMPLETED && !isDirectStart && !isDirectEnd;

        btGiveUp.SetActive(state == DOING && !_data.ContainsTag(CAN_NOT_CANCEL_QUEST));
        btWalk.SetActive(hasWay);
        // The tag and the goal's place matter only in progress; before and after, the target is a
        // person.
        btTeleport.SetActive(hasWay && (state != DOING || (!_data.ContainsTag(CAN_NOT_QUEST_TELEPORT) && IsGoalSomewhere)));
        btAccept.SetActive(isDirectStart);
        btRewards.SetActive(isDirectEnd);
        btMore.SetActive(state == DOING && QuestRule.HasPVEObjectiveQuest(_data));
        btReset.SetActive(state == FAILED);
        btHide.SetActive(_data.type == QuestType.ETC && state is not (NOT_AVAILABLE or GOT_REWARD));
        RefreshHideButton();

        // Without tickets the button stays visible but is marked as not affordable.
        int tickets = Player.TeleportTicketCount;
        btTeleport.SetName("UI_Teleport".L()).SetIcon(Currency.TELEPORT).SetCost(tickets.ToMoneyNum())
            .SetAffordable(tickets > 0);
    }

    void SetProgress(SceneObject row, QuestObjective goal)
    {
        var held = _tquest;
        long value = QuestRule.GetParam(held, goal.index);
        // A survival objective counts down.
        long total = Math.Max(goal.param2, 0);
        // With a total of 60, a survival value of 45 gives 15 done. The total was raised to at
        // least 0 above because Math.Clamp throws when its upper bound is below the lower.
        long done = Math.Clamp(goal.type == QuestObjectiveType.ALIVE_TIME ? total - value : value, 0, total);
        // Such a goal shows only 0/1 or 1/1, whatever its count.
        if (goal.progressType == QuestProgressType.TURE_OR_FALSE)
        {
            done = Math.Min(done, 1);
            total = 1;
        }

        // Avoids a division by zero; a goal without a total shows an empty gauge.
        float share = total < 1 ? 0 : (float)done / total;
        // If the detail already holds the progress as a word of its own, as in "Wolves 3/5", the
        // separate progress text below stays empty.
        string detail = QuestRule.GetObjectiveProgressText(_data, held, goal) ?? "";
        string progress = goal.progressType == QuestProgressType.PRECENT ? $"{share * 100:n0}%" : $"{done:n0}/{total}";
        row.Get<Label>("Detail")!.Text = detail;
        row.Get<Gauge>("Gauge")!.Value = share;

        // Most objectives count in their own words.
        row.Get<Label>("ProgressText")!.ShowUnlessEmpty(detail.Split(' ').Contains(progress) ? "" : progress);
    }

    void JoinQuick()
    {
        Scene_Game.StopAuto();
        // Without an objective to do, the way leads to a person: the one who completes the quest
        // if it is completed, otherwise the one who gives it.
        if (_tquest?.state != DOING || QuestRule.GetCanDoObjective(_data) is not { } goal)
        {
            Player.JoinRoomByNPCID(_tquest.IsCompleted() ? _data.completeNpcID : _data.npcID, Arrive);
            return;
        }

        // For a talk, the goal's id is the person's id. Other goals lead to their map, unless they
        // have their own place on the map the player is already on; a map id below 1 leads nowhere
        // and nothing happens.
        if (goal.type == QuestObjectiveType.TALK_NPC)
            Player.JoinRoomByNPCID((int)goal.id, Arrive);
        else if (HasOwnPlace(goal) && MapOf(goal) == MapTrips.Here?.id)
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_QuestQuickJoin_InCurrentMap".L());
        else if (MapOf(goal) is >= 1 and var mapID)
            Player.JoinRoomByMapID(mapID, Arrive, useTeleportTicket: true);
    }

    /// <summary>Otherwise it belongs to the quest's map, if it has one.</summary>
    static bool HasOwnPlace(QuestObjective goal) => goal.type == QuestObjectiveType.QUESTOBJECT_AREA_POINT_SEQUENCE
        || (QuestRule.IsConnectActType(goal.type) && goal.type != QuestObjectiveType.COLLECT_ITEM);

    /// <returns>Below 1 for what can be done anywhere.</returns>
    long MapOf(QuestObjective goal) => HasOwnPlace(goal) ? QuestRule.GetObjectiveMapID(_data, goal) : _data.mapID;

    void OnGiveUp()
    {
        Shell.PlayClick();
        // Kept from the moment of the press, so the answer concerns this record even if the cell
        // shows another quest by then.
        var held = _tquest;
        // Outside the game scene the check gives null, which is not true, so the question is
        // asked.
        if (Scene_Game.Get()?.CheckCurrentInstantRoom(showUI: true) != true)
            Shell.ShowQuestionOnTop("Alert_CancelQuest".L(_data.name), () => MyPlayer.Get()?.quest.SendSetQuestCancel(held))
                .SetDeed("Popup_Quests_GiveUp", isFinal: true);
    }

    void OnAccept() => SayOnTheSpot(NOT_STARTED);

    void OnRewards() => SayOnTheSpot(COMPLETED);

    void SayOnTheSpot(int state)
    {
        Shell.PlayClick();
        // The state may have changed since the buttons were drawn. A missing record counts as
        // NOT_STARTED, so accepting works without one.
        if ((_tquest?.state ?? NOT_STARTED) != state)
            return;
        Player.quest.OnSayNPCQuest(state, _tquest ?? QuestRule.GetFakeTQuest(_data));
        CloseBook();
    }

    void OnToggleHide()
    {
        Shell.PlayClick();
        QuestRule.SetShow(_data.id, !QuestRule.IsShow(_data.id));
        RefreshHideButton();
        Shell.DispatchEvent(GameEventType.MY_QUEST_VIEW_CHANGED);
    }
}
