namespace Orvane;

/// <summary>A walk to the smithy or inn of the region, or else to the one that the region's own map recommends.</summary>
/// <param name="Tags">Of the maps that serve, the best kind first.</param>
/// <param name="Failure">The status that is shown when there is none.</param>
/// <param name="StopsAutoPlay">Also for a goal within the region; one outside it always does.</param>
public sealed record ServiceTrip(
    ResourceTag[] Tags, MoveMap.Type Recommended, int Failure, string ArrivedKey, string UnderWayKey, bool StopsAutoPlay)
{
    public static readonly ServiceTrip Smithy = new(
        [ResourceTag.SMITHY], MoveMap.Type.SMITHY, StatusCode.NOT_ENOUGH_EQUIPPED_DURABILLITY, "Arrive_Smithy_Message",
        "Move_Smithy_Message", StopsAutoPlay: true);

    public static readonly ServiceTrip Inn = new(
        [ResourceTag.INN_MAIN, ResourceTag.INN], MoveMap.Type.TAVERN, StatusCode.NOT_ENOUGH_SLOT_POTION, "Arrive_Inn_Message",
        "Move_Inn_Message", StopsAutoPlay: false);

    public void Start()
    {
        if (MyPlayerUnitManager.GetTUnit() is not { dead: false })
        {
            Shell.ShowCenterLabel(StatusCode.UNIT_DEAD);
            return;
        }

        var here = MapTrips.Here;
        var local = Tags.SelectMany(ResourceManager.Get().GetMapsByTag).FirstOrDefault(map => map.castleID == here?.castleID);
        long? goal = local?.id ?? (here == null ? null : ResourceMap.Get(here.castleID)?.GetAutoMoveMapID(Recommended));
        if (goal is not >= 0)
        {
            Shell.HandleCommonStatus(Failure);
            return;
        }

        if (StopsAutoPlay || local == null)
            StopAutoPlay();
        if (goal == here!.id)
            Shell.ShowCenterLabel(ArrivedKey.L());
        else
            WalkTo(goal.Value);
    }

    static void StopAutoPlay()
    {
        Scene_Game.StopAuto();
        if (Scene_Game.GetFollow() == FollowMode.ENABLED)
            Scene_Game.SetFollow(FollowMode.DISABLED, verbose: true, forced: false);
    }

    // A walk that does not start has said why.
    void WalkTo(long mapID)
    {
        var navigation = NavigationManager.Get();
        if (!navigation.StartNavigationToMap(mapID, NavigationManager.StartType.MAP, null, null, forceAutoMove: false))
            return;
        navigation.CalculateAutoMovingDistance(mapID, 0);
        Shell.ShowCenterLabel(UnderWayKey.L());
    }
}
