/*
 * Carries out what the player does with quests: taking, handing in, cancelling, following and
 * teleporting to them. A tap enters through OnQuest, which either sends a request by way of
 * OnSayNPCQuest or switches the navigation in ToggleFollowing. Records are read from the owner and
 * stored there by UpdateQuest, not here. The state kept in these lines is the time of the last
 * refusals and the quest set aside during a talk.
 */
namespace Orvane;

/// <summary>Starts, cancels and follows the player's quests.</summary>
public sealed partial class PlayerQuestManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    const float RefusalInterval = 1;
    const AskOptions Unobtrusive = AskOptions.NoOverlay | AskOptions.Once;

    /// <summary>
    /// One time for each kind of message, so that one does not silence the other.
    /// </summary>
    float fLastTimeQusetEventErrorMsg, fLastTimeNPCSayEventErrorMsg;

    /// <summary>The quest that was being followed when a talk interrupted the walk.</summary>
    long tempNavigationTargetQuestID = -1;

    static NavigationManager Navigation => NavigationManager.Get();

    /// <summary>For <see cref="SendSetQuestStart"/>, which shows none itself.</summary>
    public static void ShowRefusal(int status, TQuest? _)
    {
        if (status == StatusCode.NOT_ENOUGH_REWARD_CONDITION)
            Shell.ShowRefusal("Center_CannotStartQuest".L());
        else if (!StatusCode.IsSuccess(status))
            Shell.HandleCommonStatus(status);
    }

    public bool IsDoingQuest(long id) => Owner.GetTQuestByDataID(id)?.state == QuestState.DOING;

    /// <summary>Teleports to where the navigation leads; without a ticket, opens the shop on them.</summary>
    public void JoinRoomByTargetQuest(Action? onSuccess) => TeleportTo(Navigation.GetTargetMapAndNPC(), onSuccess);

    /// <summary>The same, to where a quest goes on.</summary>
    public void JoinRoomByTargetQuest(TQuest quest, Action? onSuccess) =>
        TeleportTo(Navigation.GetTargetMapAndNPC(quest), onSuccess);

    public bool CanGetQuestDropItem(long itemDataID) => Owner.GetQuestDropItemID().Contains(itemDataID);

    public void SetTempNavigationTargetQuest(long questID) => tempNavigationTargetQuestID = questID;

    /// <summary>
    /// The check for 0 or more keeps the resting value of -1 from matching anything.
    /// </summary>
    public bool IsSameTempNavigationTargetQuest(TQuest? tQuest) =>
        tempNavigationTargetQuestID >= 0 && tempNavigationTargetQuestID == tQuest?.data_id;

    /// <summary>A dead player is told so, at most once a second.</summary>
    public bool RefuseIfDead()
    {
        // The answer is true for a dead player even when the message is held back, so callers must
        // stop on it either way.
        bool isDead = MyPlayerUnitManager.GetTUnit()?.dead == true;
        if (isDead && IsTimeToRefuse(ref fLastTimeQusetEventErrorMsg))
            Shell.ShowCenterLabel(StatusCode.UNIT_DEAD);
        return isDead;
    }

    /// <summary>A tap on a quest in a list: takes or ends it on the spot where it may, else follows it or stops.</summary>
    public void OnQuest(int questID)
    {
        if (Shell.IsBlockControl || MyPlayerUnit.Get() == null || RefuseIfDead())
            return;
        if (ResourceManager.Get().GetQuestByID(questID) is not { } data)
            return;

        // A quest that the player has no record of gets a made-up one, so that the state checks
        // below work for both.
        var held = Owner.GetTQuestByDataID(questID) ?? QuestRule.GetFakeTQuest(data);
        if (held.state <= QuestState.NOT_STARTED && data.ContainsTag(ResourceTag.CAN_DIRECT_ACCEPT))
            OnSayNPCQuest(QuestState.NOT_STARTED, QuestRule.GetFakeTQuest(data));
        else if (held.state == QuestState.COMPLETED && data.ContainsTag(ResourceTag.CAN_DIRECT_COMPLETE))
            OnSayNPCQuest(QuestState.COMPLETED, held);
        else
            ToggleFollowing(held);
    }

    /// <summary>Takes a quest (NOT_STARTED) or its reward (COMPLETED) without walking to its people.</summary>
    public void OnSayNPCQuest(int state, TQuest? tQuest)
    {
        if (tQuest == null)
            return;
        if (Scene_Game.Get()?.IsActivePanelNPCSayQuest() == true)
        {
            if (IsTimeToRefuse(ref fLastTimeNPCSayEventErrorMsg))
                Shell.ShowRefusal("Center_AlreadySayNPC".L());
            return;
        }
        // Without a room nothing forbids the quest, and the request goes ahead.
        if (Room.Get() is { } room && !Room.Mode.CanDoQuestMode(room.mode))
        {
            Shell.ShowRefusal("Center_CanDoQuest_InRoomMode".L());
            return;
        }

        // The quest is made the target even though the walk is ended at once. MyPlayer compares
        // later updates with this target by data id.
        Navigation.SetTargetQuest(tQuest);
        Navigation.EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: false);
        if (state == QuestState.COMPLETED)
            SendGetQuestRewards(tQuest);
        else if (state == QuestState.NOT_STARTED)
            SendSetQuestStart(tQuest.data_id, PlayAcceptance);
    }

    /// <param name="onResult">Gets a refusal too; nothing else shows it.</param>
    public void SendSetQuestStart(long dataID, Action<int, TQuest?>? onResult = null) => Ask(
        new SetQuestStart { data_id = dataID }, reply => onResult?.Invoke(reply.status, reply.quest),
        Unobtrusive | AskOptions.AnyStatus | (onResult == null ? AskOptions.Silent : AskOptions.None));

    /// <summary>
    /// Ignores null and does not change the record itself; that is left to UpdateQuest.
    /// </summary>
    public void SendGetQuestRewards(TQuest? tQuest, Action? onSuccess = null)
    {
        if (tQuest != null)
            Ask(new GetQuestRewards { quest = tQuest }, _ => onSuccess?.Invoke(), Unobtrusive);
    }

    public void SendSetQuestCancel(TQuest? tQuest, Action? onSuccess = null)
    {
        if (tQuest == null)
            return;
        // The reply's record goes through UpdateQuest, so a cancel raises the same events as a
        // change sent by the server.
        Ask(new SetQuestCancel { quest = tQuest }, _ =>
        {
            Shell.GetPopup<Popup_Quests>()?.Refresh();
            onSuccess?.Invoke();
        }, Unobtrusive, apply: reply => Owner.UpdateQuest(reply.quest));
    }

    static void PlayAcceptance(int status, TQuest? started)
    {
        ShowRefusal(status, started);
        if (StatusCode.IsSuccess(status) && started != null)
            Scene_Game.Get()?.StartNPCSayQuest(QuestState.NOT_STARTED, started.data_id);
    }

    static bool IsTimeToRefuse(ref float lastRefusalAt)
    {
        // A refusal held back does not move the time, so repeated taps cannot put the next message
        // off. After one at 10.0, a tap at 10.8 is silent and one at 11.2 shows again.
        if (Time.Unscaled - lastRefusalAt <= RefusalInterval)
            return false;
        lastRefusalAt = (float)Time.Unscaled;
        return true;
    }

    static void ToggleFollowing(TQuest tapped)
    {
        var followed = Navigation.GetTargetQuest();
        // A tap on the quest already followed switches following off.
        if (followed?.data_id == tapped.data_id)
        {
            Navigation.StopAll(verbose: false);
            if (followed.state == QuestState.DOING)
                Shell.DispatchEvent(GameEventType.AUTO_QUEST_STATE_CHANGED, followed.data_id, 0);
            return;
        }

        // Only quests at DOING or beyond are named in the event, and 0 stands for none. Leaving
        // quest 12, which is DOING, for quest 30, which is NOT_STARTED, sends 12 and 0; if both
        // are 0, nothing is sent.
        int ending = followed?.state >= QuestState.DOING ? followed.data_id : 0;
        int beginning = tapped.state >= QuestState.DOING ? tapped.data_id : 0;
        if (ending != 0 || beginning != 0)
            Shell.DispatchEvent(GameEventType.AUTO_QUEST_STATE_CHANGED, ending, beginning);
        // Must come before the new navigation starts, so that it ends the old automatic run and
        // not the new one.
        Scene_Game.StopAuto();
        Navigation.StartNavigationToQuest(tapped, forceAutoMove: followed == null);
        Shell.DispatchEvent(GameEventType.PANEL_QUESTS_TOUCH);
    }

    void TeleportTo((long MapID, long NpcID) goal, Action? onSuccess)
    {
        // Without a ticket only the shop opens: the teleport is not resumed after a purchase, and
        // onSuccess is not called.
        if (Owner.TeleportTicketCount < 1)
            Popup_CashShop.Show(ItemIDs.TELEPORT_TICKET);
        else
            Owner.JoinRoomByMapID(goal.MapID, onSuccess, useTeleportTicket: true, npcID: goal.NpcID);
    }
}
