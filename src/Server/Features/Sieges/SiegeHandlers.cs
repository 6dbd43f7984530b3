/*
 * Lets players into the siege of their clan's castle and carries them through the portals at its
 * gates. Join finds or opens the Siege, checks the player, takes the payment, and only then
 * enlists them and lets SiegeBots fill the sides. Travel keeps the same order: checks, payment,
 * move. Both charge through Pay, where the client's use_index picks one pair of item and price.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The ways to a siege, and through its portals. Each is paid with either of two things.</summary>
static class SiegeHandlers
{
    /// <summary>
    /// The client's directions, used as indexes into Siege.Gates; they must match the order in
    /// which the siege adds its gates.
    /// </summary>
    const int North = 0, South = 1;

    static GameDataCastleBattle Settings => GameData.CASTLEBATTLE;

    [Handles]
    static JoinCastleBattle.Result Join(Player player, JoinCastleBattle request)
    {
        var server = player.Server;
        if (player.Clan is not { } clan)
            return new() { status = NOT_JOINED_CLAN };
        if (server.Castles.Of(clan) is not { } castle || castle.ID != request.castle_id || !CastleRule.IsBattle(castle.State))
            return new() { status = SiegeStatus.NotNow };

        // Opened before the entry check, because that check counts the people already on the side.
        var siege = Siege.Of(server, castle) ?? Siege.Open(server, castle);
        int side = siege.SideOf(clan);
        int status = CheckEntry(player, siege, side);
        if (status == SUCCESS)
            status = Pay(player, Settings.ENTRANCE_ITEMS, Settings.ENTRANCE_PRICES, request.use_index);
        if (status != SUCCESS)
            return new() { status = status };

        siege.Enlist(player, side);
        // Must follow Enlist: the number of bots on the other side is worked out from the person's
        // side, this player included.
        SiegeBots.Answer(siege, player);
        return new();
    }

    [Handles]
    static CastleBattlePortal.Result Travel(Player player, CastleBattlePortal request)
    {
        if (player.Field.Mode is not Siege { IsUnderWay: true } siege || siege.Castle.ID != request.castle_id)
            return new() { status = SiegeStatus.NotNow };
        if (player.IsDead)
            return new() { status = UNIT_DEAD };
        if (request.direction is not (North or South))
            return new() { status = BAD_REQUEST };

        int status = Pay(player, Settings.PORTAL_ITEMS, Settings.PORTAL_PRICES, request.use_index);
        // The team decides the end of the portal: direction 1 takes a red player to SOUTH_OUTSIDE
        // and a blue one to SOUTH_INSIDE. The map must have these spots, or the player has paid
        // and the move throws.
        if (status == SUCCESS)
            player.Place(player.Field.Land.SpotAt(siege.Gates[request.direction].PlaceFor(player.Team))!.Value);
        return new() { status = status };
    }

    /// <summary>
    /// The first reason that applies is the one reported. Bots don't count towards a full side:
    /// with a capacity of 20, a tenth person still gets in and an eleventh does not.
    /// </summary>
    static int CheckEntry(Player player, Siege siege, int side) =>
        player.IsDead ? UNIT_DEAD
        : player.Field.IsInstance || !player.Field.Land.Has(ResourceTag.SAFETY_AREA) ? CANNOT_START_CASTLE_BATTLE_MUST_IN_PLAZA
        : player.Level < Settings.LEVEL_LIMIT ? CANNOT_START_LEVEL
        : player.Record.@private!.wait_matching ? CANNOT_START_CASTLE_BATTLE_MATCHING
        : siege.TeamOf(side).Count(fighter => !fighter.Character.IsBot) < siege.Capacity / 2 ? SUCCESS
        : side == TeamCode.RED ? CANNOT_START_CASTLE_BATTLE_ATTACK_FULL
        : CANNOT_START_CASTLE_BATTLE_DEFENCE_FULL;

    /// <summary>
    /// The choice must be valid in both lists; with two items but one price, only 0 is accepted.
    /// </summary>
    static int Pay(Player player, IReadOnlyList<long> items, IReadOnlyList<int> prices, int choice) =>
        choice < 0 || choice >= Math.Min(items.Count, prices.Count) ? BAD_REQUEST
        : new Exchange(player).Pay(items[choice], prices[choice]).Commit();
}

/// <summary>Refusals about sieges that only this server gives. A client needs no more than their texts.</summary>
static class SiegeStatus
{
    public const int NotNow = -92101;
}
