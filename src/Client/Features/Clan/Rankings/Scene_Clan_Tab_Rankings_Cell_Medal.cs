namespace Orvane;

/// <summary>A player in the ranking by golden medals.</summary>
public sealed class Scene_Clan_Tab_Rankings_Cell_Medal : Button
{
    readonly RankBadge badge = null!;
    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtClanName = null!, txtCount = null!;

    /// <param name="rank">Below 1 for the entry's own.</param>
    public void RefreshCell(TPlayerStub data, int rank)
    {
        badge.Show(rank >= 1 ? rank : data.goldenMedalRank);
        thumb.ShowJobAndLevel(data.job, data.jobLevel, data.level);
        txtName.Text = data.name;
        txtClanName.Text = data.clanName;
        txtCount.Text = data.goldenMedalCount.ToMoneyNum();
    }
}
