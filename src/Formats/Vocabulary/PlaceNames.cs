namespace Orvane.Formats;

/// <summary>The names that give an object on a map its meaning. A prefix is followed by an id.</summary>
public static class PlaceNames
{
    /// <summary>An object whose name begins with this notices who steps on it.</summary>
    public const string AreaPrefix = "@";

    public const string WallPrefix = "WALL_", AreaWallPrefix = AreaPrefix + WallPrefix;

    /// <summary>The portal to a map, and the place where one arrives from a map.</summary>
    public const string WarpPrefix = AreaPrefix + "WARP_", ArrivalPrefix = "FROM_";

    /// <summary>Where a person stands, and where a kind of monster lives.</summary>
    public const string PersonPrefix = "NPC_", SpawnPrefix = "SPAWN_";

    /// <summary>Where one stands when nothing else says where.</summary>
    public const string Home = "HOME";

    /// <summary>The sides of a match, where its teams start and get up again.</summary>
    public const string RedTeam = "TEAM_RED", BlueTeam = "TEAM_BLUE";

    /// <summary>Land so cold that what falls there is snow.</summary>
    public const string Snow = "SNOW";

    /// <summary>The signpost that opens the world map.</summary>
    public const string WorldSign = AreaPrefix + "WORLD";
}
