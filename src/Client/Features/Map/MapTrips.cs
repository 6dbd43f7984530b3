namespace Orvane;

/// <summary>The steps that the walk and teleport buttons of the map screens share.</summary>
static class MapTrips
{
    /// <summary>The map that the player is on.</summary>
    public static ResourceMap? Here => Scene_Game.Get()?.terrain.resMap;

    /// <summary>Labels and alerts go too, so this comes before a walk whose refusal is to be seen.</summary>
    public static void CloseScreens() => Shell.HideAllPopups();

    /// <summary>A dead player is told so instead.</summary>
    public static void IfAlive(Action go)
    {
        if (MyPlayerUnitManager.GetTUnit() is { dead: false })
            go();
        else
            Shell.ShowCenterLabel(StatusCode.UNIT_DEAD);
    }

    /// <summary>A player who waits for a match is first asked to give it up.</summary>
    public static void AfterMatching(long mapID, Action go)
    {
        if (MyPlayer.Get()?.CheckMatchingByJoinRoom(mapID, go) != true)
            go();
    }

    /// <returns>Whether the walk has begun.</returns>
    public static bool Walk(long mapID, bool forceAutoMove = false)
    {
        if (mapID == Here?.id)
        {
            Shell.ShowCenterLabel("Alert_Move_To_Same_Location".L());
            return false;
        }
        var navigation = NavigationManager.Get();
        bool hasStarted = navigation.StartNavigationToMap(mapID, NavigationManager.StartType.MAP, null, null, forceAutoMove);
        if (hasStarted)
            navigation.CalculateAutoMovingDistance(mapID, 0);
        return hasStarted;
    }

    /// <summary>Walks there and starts a talk.</summary>
    public static void WalkToPerson(long mapID, long personID)
    {
        var navigation = NavigationManager.Get();
        if (navigation.StartNavigationToNPC(personID, filterMapID: mapID))
            navigation.CalculateAutoMovingDistance(mapID, personID);
    }

    /// <summary>For a ticket, after a question. On arrival all screens close, unless the caller has another plan.</summary>
    public static void Teleport(long mapID, Action? onSuccess = null) =>
        MyPlayer.Get()?.JoinRoomByMapID(mapID, onSuccess ?? CloseScreens, useTeleportTicket: true);
}
