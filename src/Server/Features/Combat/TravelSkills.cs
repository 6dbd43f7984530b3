namespace Orvane.Practice;

/// <summary>The utility skills, which take their caster to one of the gates of the region's own map, or to its home.</summary>
static class TravelSkills
{
    /// <summary>The map's objects, by the client's number for a direction less one.</summary>
    static readonly string[] Gates = ["East", "West", "South", "North"];

    /// <summary>Null when the region has no such place.</summary>
    public static (Land Land, Vector2 Position)? DestinationOf(Player player, ResourceSkill skill, int direction)
    {
        if (player.Server.Data.LandOf((int)player.Field.Land.Record.castleID) is not { } land)
            return null;
        if (!skill.ContainsTag(ResourceTag.SHOW_POPUP_SELECT_GRID))
            return (land, land.Home);
        return direction >= 1 && direction <= Gates.Length && land.SpotAt(Gates[direction - 1]) is { } gate ? (land, gate) : null;
    }

    public static void Travel(Player player, ResourceSkill skill, int direction)
    {
        var (land, position) = DestinationOf(player, skill, direction)!.Value;
        if (land == player.Field.Land)
            player.Place(position);
        else
            player.Server.World.Travel(player, land, position);
    }
}
