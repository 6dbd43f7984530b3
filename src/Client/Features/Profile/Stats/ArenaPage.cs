/*
 * Refresh empties both columns of the page, then AddRows writes one row per arena for wins, last
 * season, current rating and best rank. Missing data shows as a dash.
 */
namespace Orvane;

/// <summary>Fills the page of a player's wins, ratings and ranks in the two arenas.</summary>
public sealed class ArenaPage(MultiPurposeCell page)
{
    const string None = "-";

    /// <summary>By the type of a rating or record.</summary>
    static readonly string[] Arenas = ["1vs1", "3vs3"];

    public void Refresh(TPlayerArenaInfoTotal? tPlayerArenaInfoTotal)
    {
        // A player without arena data gets an empty record, so the rows still appear.
        var info = tPlayerArenaInfoTotal ?? new();
        int season = info.current_season_id;
        var left = StatPage.ClearColumn(page, "Left")!;
        var right = StatPage.ClearColumn(page, "Right")!;
        AddRows(left, "ArenaPage_Win", type => TotalOf(type)?.wins.ToMoneyNum() ?? None);
        // In season 5 this reads season 4; season 1 has none before it.
        AddRows(left, "ArenaPage_LastSeason", type => RankText(season > 1 ? RatingOf(type, season - 1)?.rank : null));
        AddRows(right, "UI_Arena", type => RatingText(RatingOf(type, season)));
        AddRows(right, "ArenaPage_Record", type => RankText(TotalOf(type)?.best_rank));

        TPlayerTotalRecord? TotalOf(int type) => info.total_records.FindLast(total => total.type == type);

        TPlayerRating? RatingOf(int type, int seasonID) =>
            info.ratings.FindLast(rating => rating.type == type && rating.season_ID == seasonID);
    }

    static void AddRows(ObjectPoolManager column, string key, Func<int, string> valueOf)
    {
        // The position is the type: 0 reads "ArenaPage_Win_1vs1", 1 the 3vs3 text.
        foreach (var (type, arena) in Arenas.Index())
            StatPage.AddRow(column, $"{key}_{arena}".L(), valueOf(type)).Focusable = false;
    }

    /// <summary>
    /// Null &gt; 0 is false, so a missing rank and 0 both give the dash.
    /// </summary>
    static string RankText(int? rank) => rank > 0 ? "Clan_Rank_F".L(rank) : None;

    static string RatingText(TPlayerRating? rating) =>
        $"{$"LadderRank_{rating?.tier ?? 0}".L()} ({rating?.rating.ToMoneyNum() ?? None})";
}
