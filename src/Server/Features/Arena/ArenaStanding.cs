namespace Orvane.Practice;

/// <summary>A character's record in the arena: a rating for each season and size, and totals over all seasons.</summary>
sealed class ArenaStanding() : CharacterState("arena")
{
    public const int FirstRating = 1000;

    const int HighestTier = 7;

    /// <summary>A lead of so many points makes a win ten times as likely as a defeat.</summary>
    const double TenfoldLead = 400;

    public List<TPlayerRating> Ratings { get; init; } = [];

    public List<TPlayerTotalRecord> Totals { get; init; } = [];

    public TPlayerRating? Find(int season, ArenaSubType size) =>
        Ratings.Find(row => row.season_ID == season && row.type == (int)size);

    public TPlayerRating RatingIn(int season, ArenaSubType size)
    {
        if (Find(season, size) is { } known)
            return known;

        var row = new TPlayerRating { season_ID = season, type = (int)size, rating = FirstRating };
        Ratings.Add(row);
        return row;
    }

    public TPlayerTotalRecord TotalOf(ArenaSubType size)
    {
        if (Totals.Find(row => row.type == (int)size) is { } known)
            return known;

        var row = new TPlayerTotalRecord { type = (int)size };
        Totals.Add(row);
        return row;
    }

    /// <summary>Counts a ranked match, and moves rating and tier.</summary>
    /// <param name="lead">By how many points the own side was the stronger.</param>
    /// <returns>The change of the rating.</returns>
    public int Count(ResourceArenaSeason season, ArenaSubType size, MatchOutcome outcome, double lead)
    {
        var row = RatingIn(season.Key, size);
        var total = TotalOf(size);
        row.count++;
        total.count++;
        switch (outcome)
        {
            case MatchOutcome.Won:
                row.wins++;
                total.wins++;
                break;
            case MatchOutcome.Drawn:
                row.draws++;
                total.draws++;
                break;
            case MatchOutcome.Lost:
                row.loses++;
                total.loses++;
                break;
            case MatchOutcome.Left:
                row.escapes++;
                row.daily_escapes++;
                total.escapes++;
                break;
        }

        double share = outcome switch { MatchOutcome.Won => 1, MatchOutcome.Drawn => 0.5, _ => 0 };
        double expected = 1 / (1 + Math.Pow(10, -lead / TenfoldLead));
        int change = (int)Math.Round(season.GetTierKFactor(row.tier) * (share - expected), MidpointRounding.AwayFromZero);
        change = Math.Max(change, -row.rating);
        row.rating += change;
        while (row.tier < HighestTier && row.rating >= season.GetTierUpgradeRating(row.tier + 1))
            row.tier++;
        while (row.tier > 0 && row.rating < season.GetTierDegradeRating(row.tier))
            row.tier--;
        return change;
    }
}

enum MatchOutcome { Lost, Drawn, Won, Left }
