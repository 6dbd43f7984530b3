using System.Globalization;

namespace Orvane;

// Asking the server for another room.
public sealed partial class MyPlayer
{
    // Not built yet: routes between maps, which a join that is not on them has to stop.
    public void JoinRoom(
        long id, Action? onSuccess, int mapID = 0, int mode = 0, long npcID = 0, long targetPlayerID = 0,
        bool usePremiumTicket = false, bool isRestart = false, bool useTeleportTicket = false, string? tag = null,
        string secret = "", Action? onRoomFull = null)
    {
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
        Ask(request, OnReply, AskOptions.AnyStatus | AskOptions.TipOverlay);

        void OnReply(RequestJoinRoom.Result result)
        {
            if (StatusCode.IsSuccess(result.status))
            {
                RememberMap(mode, mapID);
                Shell.PlaySE("fx_warp");
                onSuccess?.Invoke();
                return;
            }
            if (result.status != StatusCode.FAILED)
                Shell.HandleCommonStatus(result.status);
            if (result.status == StatusCode.ROOM_FULL)
                onRoomFull?.Invoke();
        }
    }

    public void JoinRoomByRoomID(
        long roomId, long mapID, Action? onSuccess, bool useTeleportTicket = false, long targetPlayerID = 0, string secret = "",
        Action? onRoomFull = null)
    {
        if (!CheckMatchingByJoinRoom(mapID, Join))
            Join();

        void Join() => JoinRoom(
            roomId, onSuccess, targetPlayerID: targetPlayerID, useTeleportTicket: useTeleportTicket, secret: secret,
            onRoomFull: onRoomFull);
    }

    // Not built yet: tickets, and the checks before a teleport.
    public void JoinRoomByMapID(long mapID) => JoinRoom(0, null, (int)mapID);

    // The screens of raids and dungeons open on the map that was entered last.
    void RememberMap(int mode, int mapID)
    {
        var key = mode switch
        {
            Room.Mode.PARTY_RAID => Constants.Key.LAST_MAP_ID_RAID,
            Room.Mode.CLAN_RAID => Constants.Key.LAST_MAP_ID_CLAN_RAID,
            Room.Mode.DAILY_DUNGEON => Constants.Key.LAST_MAP_ID_DAILY_DUNGEON,
            _ => null,
        };
        if (key != null)
            Preferences.Current.Set(string.Format(CultureInfo.InvariantCulture, key, gs_id), mapID);
    }
}
