/*
 * Caches the arena totals that the server reports and answers questions about them.
 * RequestTPlayerArenaInfoTotal replaces the whole cache; UpdateTArenaInfoTotal changes the season
 * and swaps in single records after a match. Until one of them has run, the lookups give null, an
 * empty list or NoSeason, and callers must be ready for that.
 */
namespace Orvane;

// The player's arena records, by season and kind of match.
public sealed partial class MyPlayer
{
    const int NoSeason = -1;

    /// <summary>Null until the server has been asked.</summary>
    public TPlayerArenaInfoTotal? tArenaInfoTotal { get; private set; }

    /// <param name="onFailed">Is told of a failure; the player is not.</param>
    public void RequestTPlayerArenaInfoTotal(Action? onRecieve, bool withLoading, Action? onFailed = null) =>
        Ask(new RequestTPlayerArenaInfoTotal(), reply =>
        {
            // Stored before the callback runs, so the callback can already use the lookups below.
            tArenaInfoTotal = reply.arena_info_total;
            onRecieve?.Invoke();
        }, withLoading ? AskOptions.Silent : AskOptions.Background, onFailed);

    public int GetCurrentSeasonID() => tArenaInfoTotal?.current_season_id ?? NoSeason;

    /// <summary>
    /// In season 5 this gives 4. In season 1, or before any data has arrived, there is no previous
    /// season and it gives -1.
    /// </summary>
    public int GetPreviousSeasonID() => GetCurrentSeasonID() > 1 ? GetCurrentSeasonID() - 1 : NoSeason;

    public List<TPlayerRating> GetTPlayerRatingsByType(ArenaSubType type) =>
        tArenaInfoTotal?.ratings.FindAll(rating => rating.type == (int)type) ?? [];

    public TPlayerRating? GetTPlayerRating(int seasonID, ArenaSubType type) =>
        tArenaInfoTotal?.ratings.Find(rating => rating.season_ID == seasonID && rating.type == (int)type);

    public TPlayerTotalRecord? GetTPlayerTotalRecord(ArenaSubType type) =>
        tArenaInfoTotal?.total_records.FindBy((int)type, static record => record.type);

    /// <summary>Takes the result of a match.</summary>
    public void UpdateTArenaInfoTotal(int seasonID, TPlayerRating? rating, TPlayerTotalRecord? totalRecord)
    {
        (tArenaInfoTotal ??= new()).current_season_id = seasonID;
        UpdateTPlayerRating(rating);
        UpdateTPlayerTotalRecord(totalRecord);
    }

    /// <summary>Replaces a rating, and adds none.</summary>
    public void UpdateTPlayerRating(TPlayerRating? rating)
    {
        // A rating is identified by season and type together. For an unknown one FindIndex gives
        // -1, which SetSafe has to tolerate.
        if (rating != null && tArenaInfoTotal?.ratings is { } ratings)
            ratings.SetSafe(ratings.FindIndex(held => held.season_ID == rating.season_ID && held.type == rating.type), rating);
    }

    /// <summary>Replaces a total, and adds none.</summary>
    public void UpdateTPlayerTotalRecord(TPlayerTotalRecord? totalRecord)
    {
        if (totalRecord != null)
            tArenaInfoTotal?.total_records.ReplaceKnown([totalRecord], static record => record.type);
    }

    /// <summary>
    /// There must be a rating with a count above 0 whose reward flag is still false; a season
    /// without a rating has no reward.
    /// </summary>
    public bool HasArenaReward(int previousSeasonID, ArenaSubType type) =>
        GetTPlayerRating(previousSeasonID, type) is { reward: false, count: > 0 };

    public bool HasPreviousArenaReward()
    {
        int season = GetPreviousSeasonID();
        // The season must also exist in the game's resources; then one unclaimed reward in either
        // match size is enough.
        return ResourceManager.Get().GetArenaSeason(season) != null
            && (HasArenaReward(season, ArenaSubType.ONE_VS_ONE) || HasArenaReward(season, ArenaSubType.THREE_VS_THREE));
    }
}
