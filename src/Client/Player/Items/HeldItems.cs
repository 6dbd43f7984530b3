namespace Orvane;

/// <summary>Counts what the player has to use.</summary>
static class HeldItems
{
    /// <summary>Worn items count, and those whose time has run out do not. Without a player there are none.</summary>
    public static int CountHeld(this MyPlayer? player, long dataID, int bagID = ItemIDs.GAME_BAG) =>
        player?.GetCountBagItemsByDataID(bagID, dataID, withEquiped: true, checkUntilAt: true) ?? 0;
}
