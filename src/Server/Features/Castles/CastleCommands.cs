/*
 * Two tester commands act on the castles of the caller's server: one jumps to a phase of the
 * sieges, the other switches the ownership of a castle. Both answer with text on how things stand
 * afterwards.
 */
namespace Orvane.Practice;

/// <summary>Sets the scene for sieges.</summary>
static class CastleCommands
{
    /// <summary>
    /// Each value equals the CastleBattleState it stands for, because Jump casts one straight to
    /// the other.
    /// </summary>
    public enum Phase
    {
        Bid = CastleBattleState.BID, Extended = CastleBattleState.BID_EXTENDED, Ready = CastleBattleState.READY,
        Begin = CastleBattleState.BEGIN, Battle = CastleBattleState.BATTLE, End = CastleBattleState.END,
    }

    [TesterCommand("siege", "Goes on to a phase of the sieges: bid, extended, ready, begin, battle or end.")]
    static string Jump(Player player, Phase phase)
    {
        var castles = player.Server.Castles;
        castles.JumpTo((CastleBattleState)phase);
        return string.Join('\n', castles.All.Select(castle =>
        {
            string state = player.Translate($"CastleBattle_State_{ValueGrammar.Print((int)castle.State)}");
            return $"{castle.Record.NameIn(player.Language)}, held by {castle.Owner?.Name ?? "nobody"}: {state}";
        }));
    }

    [TesterCommand("castle", "Gives your clan the castle, or takes it away.")]
    static string Give(Player player)
    {
        if (player.Clan is not { } clan)
            return player.Translate(StatusCode.NOT_JOINED_CLAN);
        var castles = player.Server.Castles;
        // A clan that holds a castle gets that one back here, so the next line takes it away.
        // Otherwise the first castle with a battle goes to the clan, even if another clan owns it.
        var castle = castles.HeldBy(clan) ?? castles.All.First(one => one.HasBattle);
        castle.GiveTo(castle.Owner == clan ? null : clan);
        return $"{castle.Record.NameIn(player.Language)} belongs to {castle.Owner?.Name ?? "nobody"}.";
    }
}
