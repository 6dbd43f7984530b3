using static Orvane.Formats.ResourceTag;

namespace Orvane.Practice;

/// <summary>A journey for a ticket: to a map's home, or to the side of one of its people.</summary>
static class Teleport
{
    /// <summary>Maps that are entered in their own ways only.</summary>
    static readonly ResourceTag[] Closed =
    [
        CANT_AUTO_TELEPORT_HERE, QUEST_FIELD, PARTY_RAID, CLAN_RAID, DAILY_DUNGEON, ABYSS_TOWER, CASTLE_BATTLE, ZODIACBATTLE,
        HOUSE,
    ];

    static readonly Vector2[] Sides = [-Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX, Vector2.UnitY];

    /// <returns>The status. The ticket is taken only for a journey that is made.</returns>
    public static int To(Player player, Land land, long npcID, bool isFree = false)
    {
        if (player.Field.Land.Has(NOT_USE_TELEPORT) || Closed.Any(land.Has))
            return StatusCode.CANNOT_USE_HERE;

        var world = player.Server.World;
        int status = world.CheckTravel(player, land);
        if (StatusCode.IsSuccess(status) && !isFree)
            status = new Exchange(player).Pay(ItemIDs.TELEPORT_TICKET, 1).Commit();
        return StatusCode.IsSuccess(status) ? world.Travel(player, land, SpotBeside(land, npcID) ?? land.Home) : status;
    }

    /// <summary>Only a spot from which one can walk away, and so none behind a counter.</summary>
    static Vector2? SpotBeside(Land land, long npcID) => land.SpotAt($"{PlaceNames.PersonPrefix}{npcID}") is { } person
        ? Sides.Select(side => (Vector2?)(person + side * Land.Tile))
            .FirstOrDefault(spot => land.CanStandAt(spot!.Value) && land.FindPath(spot.Value, land.Home) != null)
        : null;
}
