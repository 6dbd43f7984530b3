using static Orvane.CoroutineManager;

namespace Orvane;

// Walks to somebody: a person of the world, who is then spoken to, or the party's leader.
public sealed partial class NavigationManager
{
    const float ApproachRadius = 3 * Tile;
    const float SecondsBeforeLookingAgain = 1, SecondsBetweenLooks = 0.5f, LongestWaitForLeader = 15;

    /// <summary>Who admits to the zodiac temple's battle ground.</summary>
    const long TempleGatekeeperID = 366;

    public static bool IsWithinApproach(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < ApproachRadius * ApproachRadius;

    /// <summary>The map on which to find a person, preferring a region; -1 when there is none.</summary>
    /// <param name="filterCastleID">Below 0, the region that the player is in.</param>
    /// <param name="filterMapID">From 1, this map and no other.</param>
    public static long GetMapIDFromNPCID(long npcID, long filterCastleID, long filterMapID)
    {
        if (filterMapID >= 1)
            return ResourceMap.Get(filterMapID)?.id ?? -1;

        var maps = ResourceManager.Get().GetMapsByNPCID(npcID);
        long? region = filterCastleID < 0 ? CurrentMap?.castleID : filterCastleID;
        return (maps.FirstOrDefault(map => map.castleID == region) ?? maps.FirstOrDefault())?.id ?? -1;
    }

    /// <returns>False also while the person is not yet on the field; the walk then starts when they appear.</returns>
    /// <inheritdoc cref="GetMapIDFromNPCID" path="/param"/>
    public bool StartNavigationToNPC(long npcID, long filterCastleID = -1, long filterMapID = -1, bool forceAutoMove = false)
    {
        if (!checkValidAndSendAlert())
            return false;
        Abandon();

        long mapID = GetMapIDFromNPCID(npcID, filterCastleID, filterMapID);
        if (mapID != CurrentMap!.id)
            return StartNavigationToMap(mapID, StartType.NPC, null, GoOn, forceAutoMove);
        if (Person() is { } person)
            return MoveToNavigatedNpcUnit(npcID, person);

        Defer(CoDoIf(() => Person() != null, Approach, SecondsBetweenLooks, SecondsBeforeLookingAgain));
        return false;

        MovableUnit? Person() => Scene_Game.Get()?.GetNPCByDataID(npcID);

        void Approach() => MoveToNavigatedNpcUnit(npcID, Person()!);

        void GoOn(bool isOnTheirMap)
        {
            if (isOnTheirMap)
                StartNavigationToNPC(npcID, filterCastleID, filterMapID);
        }
    }

    public bool MoveToNavigatedNpcUnit(long npcID, MovableUnit npcUnit)
    {
        if (IsNear(npcUnit))
        {
            Defer(CoWaitForFrame(() => EndMoveToNPC(npcUnit)));
            return true;
        }

        _target = (TargetType.NPC_ID, npcID);
        return StartNavigationToPosition(npcUnit.gs_position, isContainFinalTile: false, hasArrived =>
        {
            if (hasArrived && !IsNear(npcUnit))
            {
                StartNavigationToNPC(npcID);
                return;
            }
            EndMoveToNPC(npcUnit);
            EndQuestNavigation(checkAct: true, verbose: true, forcedKeepAuto: false);
        });
    }

    /// <summary>Speaks to the person, as a click would.</summary>
    public void EndMoveToNPC(MovableUnit npcUnit)
    {
        if (CheckShowTargetQuestPopup())
            return;
        if (GetTargetQuest() is { state: QuestState.COMPLETED } quest)
            Shell.DispatchEvent(GameEventType.AUTO_QUEST_STATE_CHANGED, quest.data_id, 0);
        if (_target.Type == TargetType.NPC_ID && _target.ID == npcUnit.gs_resUnit?.id)
            _target = NoTarget;
        if (npcUnit.Exists() && UnitRule.IsNPC(npcUnit))
            npcUnit.HandleClicked();
    }

    public bool StartNavigationToTempleZodiaPVPNPC()
    {
        const long Region = Constants.MapIDs.TEMPLE_ZODIAC;
        if (!StartNavigationToNPC(TempleGatekeeperID, Region))
            return false;
        CalculateAutoMovingDistance(GetMapIDFromNPCID(TempleGatekeeperID, Region, -1), TempleGatekeeperID);
        return true;
    }

    /// <summary>Makes the leader the target, and keeps walking after them until something else is.</summary>
    public bool BeginNavigationToPartyMaster()
    {
        if (MyPlayer.Get()?.gs_tparty is not { } party || !checkValidAndSendAlert())
            return false;
        StopAll(verbose: false, forceKeepAuto: Scene_Game.IsAutoOn, forceKeepFollow: true);
        _target = (TargetType.PARTY_ID, party.id);
        return StartNavigationToPartyMaster();
    }

    /// <summary>The next leg after the leader, if they are still the target.</summary>
    public bool StartNavigationToPartyMaster()
    {
        if (!checkValidAndSendAlert() || _target.Type != TargetType.PARTY_ID)
            return false;
        StopAll(verbose: false, forceKeepAuto: Scene_Game.IsAutoOn, forceKeepFollow: true);
        if (MyPlayer.Get() is not { gs_tparty: { } party } player || player.IsPartyMaster()
            || player.GetPartyMaster() is not { party: { } whereabouts } master)
            return false;

        bool isUnderWay = whereabouts.map_id == CurrentMap!.id
            ? WalkToLeader(master.id)
            : StartNavigationToMap(whereabouts.map_id, StartType.MAP, null, null, forceAutoMove: false);
        if (isUnderWay)
            _target = (TargetType.PARTY_ID, party.id);
        return isUnderWay;
    }

    static bool IsNear(MovableUnit? unit) => unit.Exists() && MyUnit is { } me && IsWithinApproach(me.gs_position, unit.gs_position);

    bool WalkToLeader(long playerID)
    {
        if (Leader() is not { } leader)
        {
            AwaitLeader();
            return true;
        }
        if (!StartNavigationToPosition(leader.gs_position, isContainFinalTile: false, GoOn))
            LookAgainSoon();
        return true;

        MovableUnit? Leader() => Scene_Game.Get()?.GetUnitByPlayerID(playerID);

        // On a new field units appear one after the other, and the leader may be the last. On another channel they never do.
        void AwaitLeader()
        {
            double givesUpAt = Time.Unscaled + LongestWaitForLeader;
            Defer(CoDoIf(
                () => Leader() != null || HasLeft() || Time.Unscaled >= givesUpAt,
                () =>
                {
                    if (Leader() != null || HasLeft())
                    {
                        StartNavigationToPartyMaster();
                        return;
                    }
                    Shell.ShowRefusal("Center_Cannot_Follow_Master_Unseen".L());
                    StopAll(verbose: false, forceKeepAuto: Scene_Game.IsAutoOn, forceKeepFollow: true);
                },
                SecondsBetweenLooks, SecondsBeforeLookingAgain));
        }

        bool HasLeft() => MyPlayer.Get()?.GetPartyMaster()?.party?.map_id != CurrentMap?.id;

        void LookAgainSoon() => Defer(CoWaitForSeconds(() => StartNavigationToPartyMaster(), SecondsBeforeLookingAgain));

        void GoOn(bool _)
        {
            if (IsNear(Leader()))
                LookAgainSoon();
            else
                StartNavigationToPartyMaster();
        }
    }
}
