/*
 * Shows a player's place with either a single value or HP and MP. Show fills the columns common to
 * the player rankings and returns the cell, so that the caller can go on with ShowValue or
 * ShowVitals.
 */
namespace Orvane;

/// <summary>A player's place in a ranking.</summary>
public sealed class RankingPlayerCell : Button
{
    readonly RankBadge badge = null!;
    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtClanName = null!, txtValue = null!, txtHP = null!, txtMP = null!;
    readonly SceneObject vitals = null!;

    public RankingPlayerCell Show(TPlayerRanking player)
    {
        badge.Show(player.rank);
        thumb.ShowJobAndLevel(player.job, player.job_level, player.level);
        txtName.Text = player.player_name ?? "";
        txtClanName.ShowUnlessEmpty(player.clan_name);
        return this;
    }

    public void ShowValue(int value)
    {
        txtValue.Text = value.ToMoneyNum();
        ShowVitals(false);
    }

    public void ShowVitals(long hp, long mp)
    {
        txtHP.Text = hp.ToMoneyNum();
        txtMP.Text = mp.ToMoneyNum();
        ShowVitals(true);
    }

    /// <summary>
    /// Value and vitals exclude each other. Both are set on each call, since a cell may have shown
    /// the other kind before.
    /// </summary>
    void ShowVitals(bool isShown)
    {
        vitals.SetActive(isShown);
        txtValue.SetActive(!isShown);
    }
}
