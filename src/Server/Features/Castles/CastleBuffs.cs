namespace Orvane.Practice;

/// <summary>The members of a castle's owner enjoy its buffs wherever they are.</summary>
static class CastleBuffs
{
    /// <summary>Puts on the player what the clan's castle gives in this week, and takes off what it does not.</summary>
    [OnLogin]
    [Every(10)]
    static void Share(Player player)
    {
        var castle = player.Server.Castles.HeldBy(player.Clan);
        var due = castle?.Record.GetAddBuff(castle.Week) ?? [];
        player.RemoveBuffs(buff => buff.Kind.ContainsTag(ResourceTag.SIEGE_CASTLE)
            && !due.Any(one => one.id == buff.Kind.id && one.level == buff.Level));
        foreach (var buff in due)
        {
            if (!player.Buffs.Any(running => running.Kind.id == buff.id))
                player.AddBuff(buff.id, buff.level, seconds: castle!.EndOfWeek - player.Server.Now);
        }
    }

    [OnCastleOwner]
    static void Share(PracticeServer server) => server.World.Players.ToList().ForEach(Share);

    [OnClanJoined]
    [OnClanLeft]
    static void ShareIfOnline(Character member)
    {
        if (member.Player is { } player)
            Share(player);
    }
}
