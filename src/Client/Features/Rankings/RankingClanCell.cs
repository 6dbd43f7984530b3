/*
 * Fills one clan row from a TClanRanking. The list rows and the cell for the player's own clan
 * both go through Show, which sets each part anew, so nothing of a clan shown before remains.
 */
namespace Orvane;

/// <summary>A clan's place in the ranking.</summary>
public sealed class RankingClanCell : Button
{
    readonly RankBadge badge = null!;
    readonly ClanFlag flag = null!;
    readonly Label txtName = null!, txtLevel = null!, txtExp = null!, txtPlayers = null!;

    public void Show(TClanRanking clan)
    {
        badge.Show(clan.rank);
        flag.SetFlag(clan.emblem_id, clan.emblem_color, clan.flag_id, clan.flag_color);
        txtName.Text = clan.name ?? "";
        txtLevel.Text = "PlayerLevel_F".L(clan.level);
        txtExp.Text = clan.exp.ToMoneyNum();
        txtPlayers.Text = FormattableString.Invariant($"{clan.member_count}/{clan.max_member_count}");
    }
}
