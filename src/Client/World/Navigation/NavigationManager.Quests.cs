/*
 * Turns a quest into movement and action: StartNavigationToQuest stops the old navigation, picks
 * the objective that can be done, then opens a screen, walks to a person or map, or begins the act
 * on the spot. The quest becomes the target only once a walk or act has begun, and the shared
 * _target then holds its ID instead of a map's. Joining a field while a quest is the target runs
 * the choice again from the new map. DoNextQuestObjective moves on when an objective is met, and
 * EndQuestNavigation drops the quest.
 */
using static Orvane.Formats.PlaceNames;
using static Orvane.QuestObjectiveType;

namespace Orvane;

// Walks to where a quest goes on, and begins there what its objective asks for.
public sealed partial class NavigationManager
{
    /// <summary>
    /// Chosen before the walk starts and kept when the quest becomes the target; dropping the
    /// target clears it. It is null while the walk leads to the person who gives or takes back the
    /// quest.
    /// </summary>
    QuestObjective? _targetQuestObjective;

    /// <summary>Stands in for the target while the player has not taken it.</summary>
    TQuest? untakenTarget;

    public TQuest? GetTargetQuest()
    {
        if (_target.Type != TargetType.TQUEST_ID || ResourceManager.Get().GetQuestByID(_target.ID) is not { } data)
            return null;
        if (untakenTarget?.data_id != data.id)
            untakenTarget = QuestRule.GetFakeTQuest(data);
        return MyPlayer.Get()?.GetTQuestByDataID(data.id) ?? untakenTarget;
    }

    public bool IsTargetTQuestCompleted() => GetTargetQuest().IsCompleted();

    /// <summary>
    /// Setting the present target again does nothing, so the object already found for it is kept
    /// and no event is sent. Without a player or a unit the old target stays.
    /// </summary>
    public void SetTargetQuest(TQuest? quest)
    {
        if (quest == GetTargetQuest() || MyPlayer.Get() is not { } player || MyUnit is not { } me)
            return;

        _target = quest == null ? NoTarget : (TargetType.TQUEST_ID, quest.data_id);
        // The object found, and any pause at it, belonged to the former target.
        ForgetQuestObject();
        if (quest == null)
        {
            _targetQuestObjective = null;
            me.StopMoveTo();
        }
        else
        {
            player.quest.SetTempNavigationTargetQuest(-1);
        }
        // Sent after the state has changed, so a listener that asks for the target gets the new
        // one; null reports that none is followed.
        Shell.DispatchEvent(GameEventType.QUEST_NAVIGATION_UPDATED, quest);
    }

    public QuestObjective? GetTargetQuestObjecitve() => _targetQuestObjective;

    public bool HasTargetQuestAndObjective() => _targetQuestObjective != null && GetTargetQuest() != null;

    public bool CheckTargetQuestObjectiveDataID(QuestObjectiveType type, long id) =>
        _targetQuestObjective is { } goal && goal.type == type && goal.id == id;

    public bool CheckTargetQuestObjecitveDataParam4(QuestObjectiveType type, long param4) =>
        _targetQuestObjective is { } goal && goal.type == type && goal.param4 == param4;

    /// <summary>Goes on with the target quest, if there is one.</summary>
    public bool StartNavigationToQuest() => GetTargetQuest() is { } quest && StartNavigationToQuest(quest, forceAutoMove: false);

    /// <returns>Whether the unit now walks or acts; false also when a screen was opened instead.</returns>
    public bool StartNavigationToQuest(TQuest? quest, bool forceAutoMove)
    {
        if (!checkValidAndSendAlert() || quest == null || QuestRule.GetData(quest) is not { } data)
            return false;

        // Must come before the objective is chosen. It removes a quest target, so the second
        // StopAll, inside StartNavigationToMap, finds no quest to end and leaves the new objective
        // alone. When forced, automatic play survives this stop and goes on if the objective is on
        // this map; StartNavigationToMap switches it off.
        StopAll(verbose: false, forceKeepAuto: forceAutoMove);
        // StopAll clears this only by way of a quest target, so an objective whose walk never
        // started would otherwise remain.
        _targetQuestObjective = null;
        if (quest.IsCompleted() && data.ContainsTag(ResourceTag.CAN_DIRECT_COMPLETE))
            return false;
        if (!IsUnderWay(quest))
            return QuestMoveToNPC(quest, PersonFor(quest, data), data.castleID, forceAutoMove);
        if (data.ContainsTag(ResourceTag.CAN_NOT_AUTO_QUEST))
            return LeaveToPlayer();

        _targetQuestObjective = QuestRule.GetCanDoObjective(data);
        return StartObjective(quest, data, _targetQuestObjective, forceAutoMove);
    }

    public bool QuestMoveToNPC(TQuest quest, long npcID, long castleID, bool forceAutoMove)
    {
        if (!StartNavigationToNPC(npcID, castleID, -1, forceAutoMove))
            return false;
        CalculateAutoMovingDistance(GetMapIDFromNPCID(npcID, castleID, -1), npcID);
        SetTargetQuest(quest);
        return true;
    }

    /// <param name="ignoreSuccessEnding">The objective is begun wherever the walk ends.</param>
    public bool QuestMoveToMap(TQuest quest, long mapID, string? targetAt, bool forceAutoMove, bool ignoreSuccessEnding)
    {
        if (!StartNavigationToMap(mapID, StartType.QUEST, targetAt, Act, forceAutoMove))
            return false;
        CalculateAutoMovingDistance(mapID, targetAt);
        // Comes last because starting the walk resets _target or sets it to the map. With the
        // quest in its place, the next field plans from the objective, not just from the map.
        SetTargetQuest(quest);
        return true;

        void Act(bool hasArrived)
        {
            // StopAll also reports false, but only after clearing _target, so EndQuestNavigation
            // then finds no quest and does nothing. A false that comes while the quest is still
            // the target begins the objective if ignoreSuccessEnding is set.
            if (hasArrived || ignoreSuccessEnding)
                EndQuestNavigation(checkAct: true, verbose: true, forcedKeepAuto: false);
        }
    }

    public bool QuestNextActToSameMap(TQuest quest, long mapID, string? targetAt, bool forceAutoMove, bool ignoreSuccessEnding) =>
        mapID == CurrentMap?.id
            ? StartQuestAct(quest, verbose: true)
            : QuestMoveToMap(quest, mapID, targetAt, forceAutoMove, ignoreSuccessEnding);

    /// <summary>Begins the hunt, or the search for the quest's objects, on this map.</summary>
    public bool StartQuestAct(TQuest? quest, bool verbose)
    {
        // Reads the stored objective, not the quest's, so it has to be set before this is called.
        if (QuestRule.GetData(quest) == null || quest.IsCompleted() || _targetQuestObjective is not { type: var type })
            return false;
        if (type is QUESTOBJECT_AREA_POINT_SEQUENCE or ALIVE_TIME)
            return LeaveToPlayer();
        if (!QuestRule.IsConnectActType(type))
            return false;

        bool isHunt = QuestRule.IsAutoHuntingObjectiveType(type);
        // Automatic play that is already on keeps its mode.
        if (isHunt && !Scene_Game.IsAutoOn)
        {
            Scene_Game.SetAuto(AutoMode.FULL_AUTO, verbose: false, oneself: false);
            MyPlayerUnitManager.SetManualTarget(null);
        }
        SetTargetQuest(quest);
        if (isHunt && MyPlayer.Get() is { } player)
        {
            player.quest.RefreshQuestEnemies();
            player.quest.RefreshCheckQuestEnemies(verbose);
        }
        return true;
    }

    /// <param name="checkAct">If the objective can be begun here, the quest stays the target.</param>
    public void EndQuestNavigation(bool checkAct, bool verbose, bool forcedKeepAuto)
    {
        // StopAll calls this too; the missing target makes a repeated call harmless to automatic
        // play.
        if (GetTargetQuest() is not { } quest || (checkAct && StartQuestAct(quest, verbose)))
            return;
        if (!forcedKeepAuto)
            Scene_Game.StopAuto();
        SetTargetQuest(null);
        MyPlayer.Get()?.quest.RefreshCheckQuestEnemies(verbose: false);
    }

    /// <summary>A quest has changed. If that ends the objective that is being followed, the next one is begun.</summary>
    public void DoNextQuestObjective(TQuest quest)
    {
        // The first test also ensures that _target.ID is a quest's ID and not that of a map or
        // person.
        if (!HasTargetQuestAndObjective() || _target.ID != quest.data_id || !QuestRule.IsCompleted(quest, _targetQuestObjective))
            return;

        MyUnit?.StopMoveTo();
        if (QuestRule.GetCanDoObjective(QuestRule.GetData(quest)) is not { } next)
        {
            EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: false);
            return;
        }

        _targetQuestObjective = next;
        // Such an objective is only remembered: the unit stays where it stopped, with the quest
        // still its target.
        if (!QuestRule.IsConnectActType(next.type) || next.param4 < 1)
            return;

        // Runs after the objective is replaced, since the callback may begin it through
        // StartQuestAct. Taking it also keeps the next walk's StopAll from reporting false to it.
        TakeCallback()?.Invoke(true);
        bool isHere = next.param4 == CurrentMap?.id;
        // Automatic play prefers any monster to a place, and would never get there.
        if (!isHere || !QuestRule.IsAutoHuntingObjectiveType(next.type))
            Scene_Game.StopAuto();
        // A walk started here finds the quest still the target, so its StopAll ends that and
        // clears the objective, which is why it is set again afterwards.
        if (isHere)
            StartQuestAct(quest, verbose: true);
        else if (QuestMoveToMap(quest, next.param4, Home, forceAutoMove: false, ignoreSuccessEnding: true))
            _targetQuestObjective = next;
    }

    /// <summary>Opens the hand-in, if that is what the walk was for.</summary>
    public bool CheckShowTargetQuestPopup()
    {
        if (_targetQuestObjective?.type != GIVE_ITEM_TO_NPC || QuestRule.GetData(GetTargetQuest()) is not { } data)
            return false;
        Popup_NPC_GiveQuestBagItem.Show(data);
        return true;
    }

    /// <summary>Where a quest goes on; -1 for what it does not name. Asking changes nothing.</summary>
    public (long MapID, long NpcID) GetTargetMapAndNPC(TQuest? quest)
    {
        if (quest == null || QuestRule.GetData(quest) is not { } data)
            return (-1, -1);
        if (!IsUnderWay(quest))
            return AtPerson(PersonFor(quest, data));

        // Follows the choices of StartObjective without walking or opening anything, so keep the
        // two in step. With no objective and mapID 7, a player on map 3 gets (7, -1), while one
        // already on 7 gets the person at completeNpcID. OnMap falls back from the objective's map
        // to the giver's map in the same castle, then to that person.
        return QuestRule.GetCanDoObjective(data) switch
        {
            { type: QUESTOBJECT_AREA_POINT or QUESTOBJECT_AREA_POINT_SEQUENCE } =>
                OnMap(UnmarkedObjectsOf(quest).FirstOrDefault()?.mapID ?? data.mapID),
            { } goal when QuestRule.IsConnectActType(goal.type) => OnMap(QuestRule.GetObjectiveMapID(data, goal)),
            { type: MOVE_TO_MAP } goal => (goal.id, -1),
            { type: UPGRADE_JOB } => AtPerson(data.npcID),
            { type: TALK_NPC } goal => AtPerson(goal.id),
            null when data.mapID > 0 && data.mapID != CurrentMap?.id => (data.mapID, -1),
            _ => AtPerson(data.completeNpcID),
        };

        (long, long) AtPerson(long npcID) => (GetMapIDFromNPCID(npcID, data.castleID, -1), npcID);

        (long, long) OnMap(long mapID) =>
            mapID > 0 ? (mapID, -1)
            : ResourceManager.Get().GetMapsByNPCID(data.npcID).FirstOrDefault(map => map.castleID == data.castleID) is { } home
                && home.id != CurrentMap?.id ? (home.id, -1)
            : AtPerson(data.completeNpcID);
    }

    /// <summary>
    /// A quest can still be DOING with its objectives met, so both tests are needed.
    /// </summary>
    static bool IsUnderWay(TQuest quest) => quest.state == QuestState.DOING && !quest.IsCompleted();

    /// <summary>
    /// Asked only for quests that are not under way: a state above zero leads to completeNpcID, any
    /// other to npcID.
    /// </summary>
    static int PersonFor(TQuest quest, ResourceQuest data) => quest.state > 0 ? data.completeNpcID : data.npcID;

    static string PlaceOf(ResourceQuest data) => string.IsNullOrEmpty(data.moveAt) ? Home : data.moveAt;

    /// <summary>
    /// The result is false in both cases, so callers can return it directly as "nothing was
    /// started".
    /// </summary>
    static bool LeaveToPlayer(bool isRefusal = true)
    {
        string text = "CenterLabel_CanNotQuestAutoAct".L();
        if (isRefusal)
            Shell.ShowRefusal(text);
        else
            Shell.ShowCenterLabel(text);
        return false;
    }

    bool StartObjective(TQuest quest, ResourceQuest data, QuestObjective? goal, bool forceAutoMove)
    {
        if (goal != null && QuestScreens.OpenFor(goal))
            return false;

        long mapID = goal == null ? data.mapID : QuestRule.GetObjectiveMapID(data, goal);
        bool hasMap = ResourceMap.Get(mapID) != null;
        // Arm order matters: the last two take the remaining types and a null goal. With no goal,
        // mapID 5 and an empty moveAt, the walk goes to completeNpcID; with moveAt set, it goes to
        // that place on map 5.
        return goal?.type switch
        {
            COLLECT_ITEM or HUNTING or GET_FIELD_DROP_ITEM =>
                hasMap ? ActOn(mapID, data.mapID > 0 ? PlaceOf(data) : Home) : ActOn(GiversMap(), PlaceOf(data)),
            QUESTOBJECT_CLICKED or QUESTOBJECT_CAPTURE or QUESTOBJECT_AREA_POINT or QUESTOBJECT_AREA_USE_ITEM =>
                ActOn(hasMap ? mapID : GiversMap(), GetFirstClosestQuestObject(data.id, mapID)?.at ?? Home),
            MOVE_TO_MAP => QuestMoveToMap(quest, goal.id, null, forceAutoMove, ignoreSuccessEnding: true),
            LEVEL_UP => LeaveToPlayer(isRefusal: false),
            QUESTOBJECT_AREA_POINT_SEQUENCE => LeaveToPlayer(),
            UPGRADE_JOB => WalkTo(data.npcID),
            TALK_NPC => WalkTo(goal.id),
            GIVE_ITEM_TO_NPC => WalkTo(data.completeNpcID),
            _ when data.mapID < 1 || (goal == null && string.IsNullOrEmpty(data.moveAt)) => WalkTo(data.completeNpcID),
            _ => ActOn(data.mapID, PlaceOf(data)),
        };

        long GiversMap() => GetMapIDFromNPCID(data.npcID, data.castleID, -1);
        bool WalkTo(long npcID) => QuestMoveToNPC(quest, npcID, data.castleID, forceAutoMove);
        bool ActOn(long map, string place) => QuestNextActToSameMap(quest, map, place, forceAutoMove, ignoreSuccessEnding: true);
    }
}
