/*
 * Fills the screen of the player's arena record: a cell for the current season, one for each other
 * season with a rating row, and a total. Initialize stores the season and calls Refresh, which
 * draws the current season, then the others, then the total. RefreshCell does more than draw: it
 * also raises the best rating of each match size in _top1x1 and _top3x3. The total cell reads
 * those two fields, so it has to be drawn after the seasons.
 */
namespace Orvane;

/// <summary>The player's own record in the arena: this season, those before it, and all together.</summary>
public sealed class Popup_InfiniteArenaMyTier : ArenaScreen
{
    const string Nothing = "-";

    readonly MultiPurposeCell cell_NowTier = null!, cell_Total = null!;
    readonly ObjectPoolManager pooler = null!;

    int _tempCurrentSeasonID, _tempTier1vs1, _tempTier3vs3;
    (int Score, int Tier) _top1x1 = (-1, -1), _top3x3 = (-1, -1);

    /// <summary>
    /// The null check is waived, so the screen can only be filled once the player exists.
    /// </summary>
    static MyPlayer Me => MyPlayer.Get()!;

    /// <summary>The tiers are only kept for the way back.</summary>
    public void Initialize(int currentSeasonID, int tier1vs1, int tier3vs3)
    {
        _tempCurrentSeasonID = currentSeasonID;
        _tempTier1vs1 = tier1vs1;
        _tempTier3vs3 = tier3vs3;
        Refresh();
    }

    public override void Refresh()
    {
        RefreshNowTier();
        RefreshTierHistories();
    }

    public void RefreshNowTier() => RefreshCell(cell_NowTier, _tempCurrentSeasonID);

    public void OnShowTierInfo()
    {
        PlayClick();
        Shell.ShowPopup<Popup_InfiniteArenaTierInfo>().Initialize(_tempCurrentSeasonID, _tempTier1vs1, _tempTier3vs3);
        Hide();
    }

    static string GradeText(int tier, int rating) => "ArenaMyTier_Grade_F".L(ArenaTiers.NameOf(tier), rating);

    static void Fill(MultiPurposeCell cell, string size, string? grade, int wins, int draws, int losses)
    {
        // The losses passed in already include escapes. With no games each label shows a dash,
        // which also keeps the rate from dividing zero by zero. 3 wins, 1 draw and 2 losses make 6
        // games and a rate of 50.
        int games = wins + draws + losses;
        cell.Get<Label>("Grade" + size)!.Text = games == 0 ? Nothing : grade!;
        cell.Get<Label>("Win" + size)!.Text = games == 0 ? Nothing : "ArenaMyTier_Win_F".L(wins);
        cell.Get<Label>("Draw" + size)!.Text = games == 0 ? Nothing : "ArenaMyTier_Draw_F".L(draws);
        cell.Get<Label>("Lose" + size)!.Text = games == 0 ? Nothing : "ArenaMyTier_Lose_F".L(losses);
        cell.Get<Label>("Rate" + size)!.Text = games == 0 ? Nothing : "ArenaMyTier_Rate_F".L(wins * 100.0 / games);
    }

    /// <summary>
    /// A null noEntry means that there is a record, so the tier's image is shown beside the grade.
    /// Otherwise it is the key of the text that replaces the grade, and the image is hidden.
    /// </summary>
    static void ShowBest(MultiPurposeCell cell, int tier, int rating, string? noEntry)
    {
        cell.Get<Image>("Grade")!.SetActive(noEntry == null);
        cell.Get<Image>("Grade")!.ShowTier(tier);
        cell.Get<Label>("TopScore")!.Text = noEntry?.L() ?? GradeText(tier, rating);
    }

    /// <summary>The higher rating; if they are equal, the higher win rate, then more wins.</summary>
    static TPlayerRating BestOf(TPlayerRating solo, TPlayerRating team)
    {
        if (team.rating != solo.rating)
            return team.rating > solo.rating ? team : solo;
        // At equal ratings, 6 wins in 10 games and 3 wins in 5 both give 0.6, so the 6 wins
        // decide. If the wins are equal too, solo is returned.
        double soloRate = Rate(solo);
        double teamRate = Rate(team);
        return teamRate > soloRate || (teamRate == soloRate && team.wins > solo.wins) ? team : solo;

        // Counting at least one game gives a row without games the rate 0 instead of NaN, with
        // which the comparisons above would fail.
        static double Rate(TPlayerRating row) => (double)row.wins / Math.Max(1, ArenaTiers.GamesOf(row));
    }

    /// <summary>The rating that one begins with is no record yet.</summary>
    static TPlayerRating RecordOf(int seasonID, ArenaSubType size) =>
        Me.GetTPlayerRating(seasonID, size) is { } row && ArenaTiers.GamesOf(row) > 0 ? row : new();

    /// <summary>
    /// The tier travels with its score, so the total cell can name both. A top starts at -1, so
    /// even a rating of 0 replaces it; an equal rating does not, and drawing the same season again
    /// leaves the top as it is.
    /// </summary>
    static void Raise(ref (int Score, int Tier) top, TPlayerRating row)
    {
        if (row.rating > top.Score)
            top = (row.rating, row.tier);
    }

    void RefreshCell(MultiPurposeCell cell, int seasonID)
    {
        string title = ResourceManager.Get().GetArenaSeason(seasonID)?.GetTitle() ?? "";
        cell.Get<Label>("ArenaTitle")!.Text =
            (seasonID == _tempCurrentSeasonID ? "ArenaMyTier_NowSeason_F" : "ArenaMyTier_LastSeason_F").L(title);
        var solo = RecordOf(seasonID, ArenaSubType.ONE_VS_ONE);
        var team = RecordOf(seasonID, ArenaSubType.THREE_VS_THREE);
        Fill(cell, "1x1", GradeText(solo.tier, solo.rating), solo.wins, solo.draws, solo.loses + solo.escapes);
        Fill(cell, "3x3", GradeText(team.tier, team.rating), team.wins, team.draws, team.loses + team.escapes);
        Raise(ref _top1x1, solo);
        Raise(ref _top3x3, team);

        var best = BestOf(solo, team);
        // A tier below 0 counts as no entry even if games were played.
        ShowBest(cell, best.tier, best.rating, ArenaTiers.GamesOf(best) == 0 || best.tier < 0 ? "ArenaMyTier_No_Entry" : null);
    }

    void RefreshTierHistories()
    {
        // A season played in both sizes gets one cell, and so does one played in a single size.
        // With solo rows for seasons 3, 4 and 5, team rows for 4 and 5, and 5 as the current one,
        // the cells are 4 and then 3.
        var earlier = Me.GetTPlayerRatingsByType(ArenaSubType.ONE_VS_ONE)
            .Concat(Me.GetTPlayerRatingsByType(ArenaSubType.THREE_VS_THREE))
            .Select(row => row.season_ID).Where(season => season != _tempCurrentSeasonID).Distinct().OrderDescending();
        pooler.Show(earlier, (season, cell) => RefreshCell(cell.Get<MultiPurposeCell>()!, season));
        RefreshTotalCell();
    }

    void RefreshTotalCell()
    {
        cell_Total.Get<Label>("ArenaTitle")!.Text = "ArenaMyTier_Total".L();
        Fill(ArenaSubType.ONE_VS_ONE, "1x1", _top1x1);
        Fill(ArenaSubType.THREE_VS_THREE, "3x3", _top3x3);
        // Equal scores take the 3x3 entry. A score below 1, which includes the starting -1, is
        // shown as no entry.
        var (score, tier) = _top1x1.Score > _top3x3.Score ? _top1x1 : _top3x3;
        ShowBest(cell_Total, tier, score, score < 1 ? "ArenaMyTier_No_Entry_All" : null);

        // This hides the static method of the same name, which is why the call inside names the
        // class. The counts come from the total record, but the grade from the best season.
        void Fill(ArenaSubType size, string name, (int Score, int Tier) top)
        {
            var total = Me.GetTPlayerTotalRecord(size) ?? new();
            Popup_InfiniteArenaMyTier.Fill(
                cell_Total, name, GradeText(top.Tier, top.Score), total.wins, total.draws, total.loses + total.escapes);
        }
    }
}
