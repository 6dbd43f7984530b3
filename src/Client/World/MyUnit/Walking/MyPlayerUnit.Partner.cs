namespace Orvane;

// The trip to the marriage partner: to their server, into their room, and on foot to their side.
public sealed partial class MyPlayerUnit
{
    const float PartnerCheckSeconds = 0.5f, PartnerWaitSeconds = 5;

    bool _isMoveToPartner;
    Routine? waitForPartner;

    /// <summary>Begins the trip, once the server has allowed it.</summary>
    public void StartMoveToPartner()
    {
        _isMoveToPartner = true;
        if (TakeUpTrip() is not var (partner, map))
            return;
        MyPlayer.Get()!.GoToServer(partner.server_id, player =>
        {
            if (Room.Get()?.troom is { } room && room.id == partner.room_id)
                ResumeTrip();
            else if (map.ContainsTag(ResourceTag.CANT_AUTO_TELEPORT_HERE))
                player.JoinRoomByMapID(map.ingressMap, ResumeTripInNextRoom(), forced: true);
            else
                player.JoinRoomByRoomID(partner.room_id, map.id, ResumeTripInNextRoom());
        });
    }

    /// <summary>Takes the next stage from where the player and the partner are now.</summary>
    [OnEvent(GameEventType.MY_MARRIAGE_UPDATED)]
    public void MoveToPartner()
    {
        if (TakeUpTrip() is not var (partner, map) || Room.Get()?.troom is not { } room)
            return;
        if (room.mapID != map.id)
        {
            _isMoveToPartner = NavigationManager.Get().StartNavigationToMap(
                map.id, NavigationManager.StartType.MAP, null, ResumeIfArrived, forceAutoMove: false);
        }
        else if (room.roomChannelID != partner.channel_id)
        {
            MyPlayer.Get()!.JoinRoomByRoomID(partner.room_id, map.id, ResumeTripInNextRoom());
        }
        else
        {
            _isMoveToPartner = true;
            long id = partner.partner!.id;
            waitForPartner = StartRoutine(CoroutineManager.CoDoIf(
                () => _scene?.GetUnitByPlayerID(id) != null, () => WalkToPartner(id), PartnerCheckSeconds, PartnerWaitSeconds));
        }

        static void ResumeIfArrived(bool hasArrived)
        {
            if (hasArrived)
                ResumeTrip();
        }
    }

    /// <summary>The unit is looked up each time: a change of server replaces it.</summary>
    static void ResumeTrip()
    {
        Get()?._isMoveToPartner = true;
        Get()?.MoveToPartner();
    }

    /// <summary>A join is confirmed before its room arrives, and a walk can begin only on the loaded map.</summary>
    static Action ResumeTripInNextRoom()
    {
        var left = Room.Get();
        return () => CoroutineManager.DoIf(
            () => Room.Get() != left && (Room.Get() == null || Scene_Game.Get() is { terrain.Loaded: true }), ResumeTrip,
            PartnerCheckSeconds, PartnerCheckSeconds);
    }

    /// <summary>Ends the stage under way. Null if there is no trip, or it cannot go on.</summary>
    (TMarriagePartner Partner, ResourceMap Map)? TakeUpTrip()
    {
        if (!_isMoveToPartner)
            return null;
        EndTripToPartner();
        if (Marriage?.partner is not { partner: not null } partner || ResourceMap.Get(partner.map_id) is not { } map)
            return null;
        if (MyPlayer.Get()!.GetPlayerLevel() < map.minLevel)
        {
            Shell.ShowRefusal(ValueGrammar.Print(StatusCode.LOW_LEVEL_TO_ENTER).L(map.minLevel));
            return null;
        }
        return partner is { server_id: >= 0, channel_id: >= 0, room_id: >= 1 } ? (partner, map) : null;
    }

    void WalkToPartner(long partnerID)
    {
        waitForPartner = null;
        var place = _scene!.GetUnitByPlayerID(partnerID)!.gs_position;
        _isMoveToPartner = NavigationManager.Get().StartNavigationToPosition(
            place, isContainFinalTile: true, _ => EndTripToPartner());
    }

    void EndTripToPartner()
    {
        _isMoveToPartner = false;
        waitForPartner?.Stop();
    }
}
