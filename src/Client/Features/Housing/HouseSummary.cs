/*
 * Writes one house's figures into the labels and passes its owner to the preview; popups and
 * samples call Show again whenever the info changes.
 */
namespace Orvane;

/// <summary>A house's owner, beside its scores, its rank and how many are inside.</summary>
public sealed class HouseSummary : Widget
{
    readonly PlayerBust preview = null!;
    readonly Label txtWeekScore = null!, txtTotalScore = null!, txtMyRank = null!, txtPlayerCount = null!;

    public void Show(THousingInfo info, TPlayer? owner)
    {
        preview.Show(owner);
        txtWeekScore.Text = info.week_score.ToMoneyNum();
        txtTotalScore.Text = info.total_score.ToMoneyNum();
        // Ranks start at 1: 4 is shown as a rank, 0 as unranked.
        txtMyRank.Text = info.rank < 1 ? "Popup_Housing_NonRank".L() : "Housing_Rank_F".L(info.rank);
        // The info holds only a level; the game data turns it into seats, or 0 without that data.
        int seats = GameData.HOUSING?.GetMaxPlayerCount(info.max_player_count_level) ?? 0;
        txtPlayerCount.Text = "Housing_PlayerCount_F".L(info.current_player_count, seats);
    }
}
