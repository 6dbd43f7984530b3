namespace Orvane.Practice;

/// <summary>Who stands where in the arena, by season and size.</summary>
static class ArenaLadder
{
    public static readonly ArenaSubType[] Sizes = [ArenaSubType.ONE_VS_ONE, ArenaSubType.THREE_VS_THREE];

    extension(PracticeServer server)
    {
        /// <summary>The number of the season that runs; below 1 before the first.</summary>
        public int ArenaSeason => server.Calendar.Season?.Key ?? -1;

        /// <summary>Everybody who has fought in that season, the best first.</summary>
        public IEnumerable<Character> RankedInArena(int season, ArenaSubType size) =>
            from character in server.Characters.All
            let row = character.State<ArenaStanding>().Find(season, size)
            where row?.count > 0
            orderby row.rating descending, row.wins descending, character.ID
            select character;
    }

    /// <summary>The character's record as clients get it, with the ranks of this moment.</summary>
    public static TPlayerArenaInfoTotal ArenaRecordOf(Character character)
    {
        var standing = character.State<ArenaStanding>();
        int season = character.Server.ArenaSeason;
        if (season > 0)
            Array.ForEach(Sizes, size => standing.RatingIn(season, size));
        Array.ForEach(Sizes, size => standing.TotalOf(size));
        standing.Ratings.ForEach(row => Rank(character, row));

        var record = new TPlayerArenaInfoTotal { current_season_id = season };
        record.ratings.AddRange(standing.Ratings);
        record.total_records.AddRange(standing.Totals);
        return record;
    }

    /// <summary>Brings the rank in a row up to date, and the best rank ever; 0 is for somebody who has not fought.</summary>
    public static void Rank(Character character, TPlayerRating row)
    {
        var size = (ArenaSubType)row.type;
        row.rank = character.Server.RankedInArena(row.season_ID, size).ToList().IndexOf(character) + 1;
        var total = character.State<ArenaStanding>().TotalOf(size);
        if (row.rank > 0 && (total.best_rank == 0 || row.rank < total.best_rank))
            total.best_rank = row.rank;
    }
}
