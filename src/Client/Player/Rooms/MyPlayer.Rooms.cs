/*
 * Takes the player into another room and tidies up after arriving. The JoinRoomBy methods put
 * their questions first, about a premium dungeon, a running search or a teleport ticket, and then
 * meet in JoinRoom, which sends the request. Where a question is asked, the method stops and the
 * journey continues from the alert's callback, so a caller learns of success only through
 * onSuccess. Zodiac battles have a request of their own, and a way back to the former server after
 * a refusal. Once MY_ROOM_JOINED arrives, the handlers at the end cancel searches, hide the follow
 * button and remember the map.
 */
using System.Globalization;

namespace Orvane;

// Asking the server for another room.
public sealed partial class MyPlayer
{
    const string WarpSound = "fx_warp";

    public void JoinRoom(
        long id, Action? onSuccess, int mapID = 0, int mode = 0, long npcID = 0, long targetPlayerID = 0,
        bool usePremiumTicket = false, bool isRestart = false, bool useTeleportTicket = false, string? tag = null,
        string secret = "", Action? onRoomFull = null)
    {
        var navigation = NavigationManager.Get();
        var goal = navigation.GetTargetMapAndNPC();
        // Navigation stops only when both map and NPC differ from its goal. With a goal of map 5
        // and NPC 7, a join to map 5 without an NPC keeps it going, while one to map 6 with NPC 8
        // stops it.
        if (goal.MapID != mapID && goal.NpcID != npcID)
            navigation.StopAll(verbose: false, forceKeepAuto: mode == Room.Mode.ABYSS_TOWER);
        MyPlayerUnit.Get()?.StopMoveTo();

        var request = new RequestJoinRoom
        {
            id = id,
            map_id = mapID,
            mode = mode,
            npc_id = npcID,
            target_player_id = targetPlayerID,
            use_premium_ticket = usePremiumTicket,
            is_restart = isRestart,
            use_teleport_ticket = useTeleportTicket,
            tag = tag ?? "",
            secret = secret,
        };
        // A refusal arrives in OnReply and a failed request in onFailed; both resume the
        // navigation, so that a journey which did not happen does not end it.
        Ask(request, OnReply, AskOptions.AnyStatus | AskOptions.TipOverlay, onFailed: navigation.ResumeNavigationTarget);

        void OnReply(RequestJoinRoom.Result result)
        {
            if (StatusCode.IsSuccess(result.status))
            {
                Shell.PlaySE(WarpSound);
                onSuccess?.Invoke();
                return;
            }
            ExplainRefusedJoin(result.status, onRoomFull);
            navigation.ResumeNavigationTarget();
        }
    }

    public void JoinRoomByRoomID(
        long roomId, long mapID, Action? onSuccess, bool useTeleportTicket = false, long targetPlayerID = 0, string secret = "",
        Action? onRoomFull = null)
    {
        // Join runs once at most: from the alert's OK if the player is asked, or directly if not.
        // The map serves only this check; the request names the room and leaves map_id at 0.
        if (!CheckMatchingByJoinRoom(mapID, Join))
            Join();

        void Join() => JoinRoom(
            roomId, onSuccess, targetPlayerID: targetPlayerID, useTeleportTicket: useTeleportTicket, secret: secret,
            onRoomFull: onRoomFull);
    }

    /// <summary>Goes to the map that carries a tag, as the fallen do.</summary>
    /// <param name="forced">Leaves a premium dungeon without asking.</param>
    public void JoinRoomByTag(ResourceTag tag, Action? onSuccess, bool forced = false)
    {
        // The order matters: CheckLeavePremiumDungeon opens the alert itself, so a forced journey
        // or one to the field must be sorted out before it is called.
        if (forced || tag == ResourceTag.FIELD || !CheckLeavePremiumDungeon(Join))
            Join();

        void Join() => JoinRoom(0, onSuccess, useTeleportTicket: true, tag: $"{tag}");
    }

    /// <param name="forced">The player has agreed already: to leaving a premium dungeon, and to spending the ticket.</param>
    public void JoinRoomByMapID(
        long mapID, Action? onSuccess = null, bool forced = false, bool useTeleportTicket = false, bool usePremiumTicket = false,
        int mode = 0, long npcID = 0, bool isRestart = false)
    {
        // For an unknown map nothing is shown and onSuccess is not called.
        if (ResourceMap.Get(mapID) is not { } map)
            return;
        // This is checked again when an agreed journey re-enters with forced set, so agreement
        // does not override the map's conditions.
        if (!MapRule.CheckMapConditions(map, showCenterLabel: false))
        {
            SayNoTeleport();
            return;
        }
        // GoAgreed starts this method over with forced set, which skips this question and the one
        // about the ticket.
        if (!forced && AsksToLeavePremiumDungeonFor(mapID, () => GoAgreed(mapID)))
            return;

        // An unforced ticket journey is confirmed first and comes back here forced, where it takes
        // the second branch. The question about a running search therefore follows the one about
        // the ticket.
        if (useTeleportTicket && !forced)
            ConfirmTeleport(map, Teleport, toEntrance: GoAgreed);
        else if (!CheckMatchingByJoinRoom(mapID, Join))
            Join();

        void Join() => JoinRoom(0, onSuccess, map.id, mode, npcID, 0, usePremiumTicket, isRestart, useTeleportTicket);

        void Teleport() => JoinRoomByMapID(mapID, onSuccess, forced: true, useTeleportTicket: true, npcID: npcID);

        // The map is a parameter because ConfirmTeleport may offer the entrance instead of the map
        // that was asked for.
        void GoAgreed(long toMapID) =>
            JoinRoomByMapID(toMapID, onSuccess, forced: true, useTeleportTicket, usePremiumTicket, mode, npcID, isRestart);
    }

    /// <summary>Whoever is turned away leaves the battle's server again.</summary>
    public void JoinZodiacBattleRoom(long roomID, long mapID, Action? onSuccess, Action? onRoomFull)
    {
        // With no callback, OK only gives up the search; the player has to ask for the battle
        // again.
        if (CheckMatchingByJoinRoom(mapID, null))
            return;
        Ask(new RequestJoinZodiacBattleRoom { room_id = roomID }, reply =>
        {
            if (StatusCode.IsSuccess(reply.status))
            {
                Shell.PlaySE(WarpSound);
                onSuccess?.Invoke();
                return;
            }
            ExplainRefusedJoin(reply.status, onRoomFull);
            Ask(new LeaveZodiacBattle(), ReturnFromZodiacServer, AskOptions.AnyStatus);
        }, AskOptions.AnyStatus | AskOptions.NoOverlay);
    }

    /// <returns>True when the player is asked first; the caller then stops, and goes on in <paramref name="onOK"/>.</returns>
    public bool CheckLeavePremiumDungeon(Action? onOK)
    {
        // Without a living premium room there is nothing to lose, so the caller goes on at once.
        if (Room.Get() is not { IsPremium: true, IsAlive: true })
            return false;
        Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_Premium_Dungeon_Out".L(), onOK).SetDeed("UI_Leave");
        return true;
    }

    /// <summary>The same, for a map outside the dungeon.</summary>
    internal bool AsksToLeavePremiumDungeonFor(long mapID, Action onOK) =>
        Room.Get()?.IsSameGroup(mapID) != true && CheckLeavePremiumDungeon(onOK);

    /// <summary>The raid or daily dungeon that was entered last, by the mode of its room; 0 for none.</summary>
    internal int LastMapID(int mode) => Preferences.Current.GetInt(LastMapKey(mode));

    static void ExplainRefusedJoin(int status, Action? onRoomFull)
    {
        // A plain FAILED is passed over in silence. ROOM_FULL is handled as a status and also
        // reported to onRoomFull.
        if (status != StatusCode.FAILED)
            Shell.HandleCommonStatus(status);
        if (status == StatusCode.ROOM_FULL)
            onRoomFull?.Invoke();
    }

    static void ReturnFromZodiacServer(LeaveZodiacBattle.Result reply)
    {
        if (StatusCode.IsSuccess(reply.status))
        {
            // The reply names the host to go back to; when leaving is refused there is none to
            // use, and the login scene takes over.
            Shell.LogoutAndChangeServer(reply.host);
            return;
        }
        Shell.HandleCommonStatus(reply.status);
        MyGameManager.GotoLoginScene();
    }

    [OnEvent(GameEventType.MY_ROOM_JOINED)]
    void LeaveBehindWhatTheRoomForbids()
    {
        if (Room.Get() is not { } room)
            return;
        if (room.ResMap is { } map)
            CheckCancelMatching(map.id);
        // The scene may not exist yet when the room is joined, so the button waits for it.
        // Disposal ends the wait too, which is why HideFollowButton checks isDisposed again before
        // touching the scene.
        if (HasParty() && !Room.Mode.CanUsePartyFollow(room.mode))
            CoroutineManager.DoIf(() => isDisposed || Scene_Game.Get() != null, HideFollowButton);

        void HideFollowButton()
        {
            if (!isDisposed)
                Scene_Game.SetFollow(FollowMode.BUTTON_OFF, verbose: false, forced: true);
        }
    }

    // The screens of raids and dungeons open on the map that was entered last, also when a party's vote led there.
    [OnEvent(GameEventType.MY_ROOM_JOINED)]
    void RememberMap()
    {
        if (Room.Get() is { ResMap: { } map } room && LastMapKey(room.mode) is { Length: > 0 } key)
            Preferences.Current.Set(key, map.id);
    }

    /// <summary>Empty for the other modes, whose maps are not remembered.</summary>
    string LastMapKey(int mode)
    {
        string format = mode switch
        {
            Room.Mode.PARTY_RAID => Constants.Key.LAST_MAP_ID_RAID,
            Room.Mode.CLAN_RAID => Constants.Key.LAST_MAP_ID_CLAN_RAID,
            Room.Mode.DAILY_DUNGEON => Constants.Key.LAST_MAP_ID_DAILY_DUNGEON,
            _ => "",
        };
        // An empty format stays empty here, and RememberMap takes that as the sign to store
        // nothing. The invariant culture keeps the key the same whatever the device's language.
        return string.Format(CultureInfo.InvariantCulture, format, gs_id);
    }
}
