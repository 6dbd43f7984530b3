/*
 * Holds the player's quest records and turns each change of state into events, sounds and
 * messages. UpdateQuest is the way in for server packets and for the reply to a cancel: it stores
 * the record, lets Announce compare it with the old one, then brings the monster reminder and the
 * navigation up to date. The event handlers at the end react to what Announce published, by
 * stopping navigation and reporting steps. The queries in between decide which mark and which
 * quest a person shows.
 */
using static Orvane.GameEventType;
using static Orvane.QuestState;

namespace Orvane;

// The player's quests, by their data id. The events follow the move from one state to the next, not the record.
public sealed partial class MyPlayer
{
    readonly Dictionary<long, TQuest> _quests = [];

    public IReadOnlyDictionary<long, TQuest> GetQuestDic() => _quests;

    public TQuest? GetTQuestByDataID(long id) => _quests.GetValueOrDefault(id);

    public void SetQuestDic(List<TQuest> quests) => _quests.Refill(quests, static record => record.data_id);

    public void UpdateQuest(TQuest? record)
    {
        if (record == null)
            return;
        // Taken before the record is overwritten, because Announce needs both states. Storing
        // comes before announcing, so that listeners who look the quest up find the new record.
        var old = GetTQuestByDataID(record.data_id);
        _quests[record.data_id] = record;
        Announce(old, record);
        if (old?.state == DOING)
        {
            // The reminder is stopped after any update of a quest that was DOING, and starts anew
            // only if it still runs and has monsters to hunt or items to collect from them.
            bool isHunting = record.state == DOING
                && ObjectivesOf(record).Exists(static goal =>
                    goal.type is QuestObjectiveType.HUNTING or QuestObjectiveType.COLLECT_ITEM);
            quest.RefreshCheckQuestEnemies(verbose: isHunting);
        }
        NavigationManager.Get().DoNextQuestObjective(record);
    }

    public void DeleteQuest(long questID)
    {
        _quests.Remove(questID);
        // Goes out without a record, unlike the same event from Announce, so listeners cannot
        // count on an argument.
        Publish(MY_QUESTS_UPDATED);
    }

    /// <summary>The things on the ground that the running quests collect.</summary>
    public List<long> GetQuestDropItemID() =>
    [
        .. _quests.Values.Where(record => record.state == DOING)
            .SelectMany(ObjectivesOf)
            .Where(goal => goal.type == QuestObjectiveType.GET_FIELD_DROP_ITEM)
            .Select(goal => goal.id)
            .Distinct(),
    ];

    /// <summary>The <see cref="QuestState"/> of a person's mark: to hand in, new, under way, or none.</summary>
    public int GetUnitQuestsState(long unitID)
    {
        if (ResourceManager.Get().GetUnitByID(unitID) == null)
            return NOT_AVAILABLE;
        // The order sets the priority: a quest to hand in hides a new one, and a new one hides one
        // under way.
        if (_quests.Values.Any(record => record.state == COMPLETED && QuestRule.GetData(record)?.completeNpcID == unitID))
            return COMPLETED;
        // The list also holds quests that only end with this person, so those given here are
        // picked out.
        var given = ResourceManager.Get().questNpcs.GetValueOrDefault(unitID)?.FindAll(data => data.npcID == unitID) ?? [];
        if (given.Exists(data => quest.CanQuestStart(data.id)))
            return NOT_STARTED;
        return given.Exists(data => GetTQuestByDataID(data.id) is { state: < COMPLETED and not NOT_STARTED }) ? DOING : NOT_AVAILABLE;
    }

    public bool IsUnitQuestsStateNew(long unitID) => GetUnitQuestsState(unitID) is COMPLETED or NOT_STARTED;

    /// <summary>The quest to show for a person: one that ends there, or else the most important that is given there.</summary>
    public TQuest? GetUnitQuestFirst(long unitID)
    {
        if (!ResourceManager.Get().questNpcs.TryGetValue(unitID, out var quests)
            || ResourceManager.Get().GetUnitByID(unitID) == null)
            return null;
        // Quests that end here come first, whatever their importance; the first match in the
        // list's order is taken.
        foreach (var data in quests)
        {
            if (data.completeNpcID != unitID)
                continue;
            var held = GetTQuestByDataID(data.id);
            if (held.IsCompleted())
                return held;
            // Talking to this person is the open goal, so the quest is shown as ready to hand in
            // through a made-up COMPLETED record. The stored one stays DOING.
            if (held?.state == DOING && QuestRule.CheckObjectiveID(data, QuestObjectiveType.TALK_NPC, unitID))
                return QuestRule.GetFakeTQuest(data, COMPLETED);
        }

        // Without closures: it is asked whenever somebody comes into view.
        ResourceQuest? first = null;
        foreach (var data in quests)
        {
            // A lower type is more important, and on a tie the earlier stays: types 3, 1, 1 give
            // the second. The cheap comparisons stand before CanQuestStart, which checks the
            // conditions.
            if (data.npcID == unitID && (first == null || data.type < first.type)
                && (GetTQuestByDataID(data.id)?.state == DOING || quest.CanQuestStart(data.id)))
                first = data;
        }
        return first == null ? null : GetTQuestByDataID(first.id) ?? QuestRule.GetFakeTQuest(first);
    }

    /// <summary>
    /// Empty for a quest without data or objectives, so callers need no null check.
    /// </summary>
    static List<QuestObjective> ObjectivesOf(TQuest record) => QuestRule.GetData(record)?.objectives.Get() ?? [];

    static void Announce(TQuest? old, TQuest now)
    {
        // The first matching row wins, and a missing old record counts as below every state. A
        // jump raises only the event of its end: from nothing to COMPLETED publishes no
        // MY_QUEST_STARTED. DOING to DOING falls through to MY_QUESTS_UPDATED.
        var what = (old?.state, now.state) switch
        {
            (null or < GOT_REWARD, GOT_REWARD) => MY_QUEST_GOT_REWARD,
            (null or < COMPLETED, COMPLETED) => MY_QUEST_COMPLETED,
            (null or < DOING, DOING) => MY_QUEST_STARTED,
            ( >= DOING, < DOING) => MY_QUEST_CANCELED,
            (null or < NOT_STARTED, NOT_STARTED) => MY_QUEST_NEW_NOT_STARTED,
            _ => MY_QUESTS_UPDATED,
        };
        // A failure message needs a quest that had a time limit on its old record and is now
        // FAILED; one that the player gave up gets none.
        if (what == MY_QUEST_COMPLETED)
            Shell.PlaySE("ui_quest_notice");
        else if (what == MY_QUEST_CANCELED && old?.until_at > 0 && now.state == FAILED)
            ShowFailure(now);
        else if (what == MY_QUESTS_UPDATED && QuestRule.IsObjectiveCompleted(old, now))
            Publish(MY_QUEST_OBJECTIVE_COMPLETED);
        Publish(what, now);
    }

    static void ShowFailure(TQuest record)
    {
        NavigationManager.Get().EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: false);
        // A quest with a time in its data is reported as run out, one with an ALIVE_TIME goal as
        // lost by death, and others only lose their navigation.
        var data = QuestRule.GetData(record);
        if (data?.time > 0)
            Shell.ShowRefusal("CenterLabel_FailedQuest_TimeAttack".L());
        else if (ObjectivesOf(record).Exists(static goal => goal.type == QuestObjectiveType.ALIVE_TIME))
            Shell.ShowRefusal("CenterLabel_FailedQuest_Dead".L(data?.name));
    }

    static void ReportQuestSteps(List<string>? funnelSteps, List<string>? trackingEvents)
    {
        funnelSteps?.FindAll(name => !string.IsNullOrEmpty(name)).ForEach(Platform.SendFunnel);
        trackingEvents?.FindAll(name => !string.IsNullOrEmpty(name)).ForEach(Platform.SendVKAdsTrackingEvent);
    }

    /// <returns>Whether the player was being led to this quest's goal.</returns>
    static bool StopNavigationTo(TQuest record)
    {
        // Read before stopping, so that the answer does not depend on what stopping does to the
        // target. Without a target it is false.
        bool isTarget = NavigationManager.Get().GetTargetQuest()?.data_id == record.data_id;
        if (isTarget)
            StopNavigation();
        return isTarget;
    }

    [OnPacket]
    void HandlePacket_QuestUpdated(QuestUpdated update) => UpdateQuest(update.quest);

    [OnPacket]
    void HandlePacket_QuestDeleted(QuestDeleted update) => DeleteQuest(update.questID);

    [OnPacket]
    static void HandlePacket_ShowQuestSayManually(ShowQuestSayManually say)
    {
        if (say.quest_state == NOT_STARTED && ResourceManager.Get().GetQuestByID(say.quest_id) != null)
            Scene_Game.Get()?.StartNPCSayQuest(say.quest_state, say.quest_id);
    }

    [OnEvent(MY_QUEST_STARTED)]
    static void Handle_MY_QUEST_STARTED(TQuest record)
    {
        if (QuestRule.GetData(record) is { } data)
            ReportQuestSteps(data.startFunnelIDs.Get(), data.startAdjustEvents.Get());
    }

    [OnEvent(MY_QUEST_COMPLETED)]
    void Handle_MY_QUEST_COMPLETED(TQuest record)
    {
        if (StopNavigationTo(record))
        {
            // Only when the player was being led here are the spoils gathered. The event's 0 says
            // that no other quest is followed next.
            MyPlayerUnit.Get()?.GatherSpoils();
            Publish(AUTO_QUEST_STATE_CHANGED, record.data_id, 0);
        }
        // Covers a quest whose walk was interrupted by a talk and which is remembered by its id.
        if (quest.IsSameTempNavigationTargetQuest(record))
            Publish(AUTO_QUEST_STATE_CHANGED, record.data_id, 0);
        if (QuestRule.GetData(record) is { } data)
            ReportQuestSteps(data.completeFunnelIDs.Get(), data.completeAdjustEvents.Get());
    }

    // Left as the goal, a quest that was given up would lead back to its giver on the next field.
    [OnEvent(MY_QUEST_GOT_REWARD, MY_QUEST_CANCELED)]
    static void LeaveEndedQuest(GameEvent e)
    {
        // Announce passes the record as the first argument of both events.
        if (e.args[0] is TQuest record)
            StopNavigationTo(record);
    }

    /// <summary>
    /// The monsters wanted depend on the goals still open, so a finished goal must have them worked
    /// out again.
    /// </summary>
    [OnEvent(MY_QUEST_OBJECTIVE_COMPLETED)]
    void Handle_MY_QUEST_OBJECTIVE_COMPLETED() => quest.RefreshQuestEnemies();
}
