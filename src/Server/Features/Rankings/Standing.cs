namespace Orvane.Practice;

/// <summary>How a character stands in all the rankings of players but the arena's.</summary>
sealed record Standing(TPlayerRanking Player, long Experience, int Power, long HP, long MP)
{
    public static Standing Of(Character character)
    {
        var known = character.Public;
        var stats = character.Record.stats?.stats ?? [];
        return new(DescribePlayer(character), TotalExperience(character), known.totalAttackPower,
            (long)stats.ElementAtOrDefault((int)Stat.HP), (long)stats.ElementAtOrDefault((int)Stat.MP));
    }

    /// <summary>With a record of its own, since a list writes the place into it.</summary>
    public static Standing Copy(Standing other) => other with { Player = WireCodec.Clone(other.Player) };

    public static TPlayerRanking DescribePlayer(Character character) => new()
    {
        player_id = character.ID,
        player_name = character.Name,
        clan_name = character.Public.clanName,
        job = character.Public.job,
        job_level = character.Public.jobLevel,
        level = character.Public.level,
    };

    /// <summary>With that of the levels that are done.</summary>
    static long TotalExperience(Character character) =>
        Enumerable.Range(1, character.Public.level - 1).Sum(level => (long)character.Server.Data.Start.ExpToLeave(level))
        + character.Record.@private!.exp;
}
