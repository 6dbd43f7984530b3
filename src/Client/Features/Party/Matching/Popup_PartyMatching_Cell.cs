/*
 * Draws one place of the matching popup, which calls RefreshCell on each redraw with the state and
 * the member for that place, or null.
 */
namespace Orvane;

/// <summary>One of the four places of a party that is being matched.</summary>
public sealed class Popup_PartyMatching_Cell : Widget
{
    readonly PlayerBust preview = null!;
    readonly Image imgJobIcon = null!;
    readonly Label txtName = null!, txtLevel = null!, txtState = null!, txtTotalAttackValue = null!;
    readonly SceneObject face = null!, imgSearching = null!, objTotalAttackPower = null!;

    /// <param name="state">A <see cref="PartyState"/>.</param>
    /// <param name="tplayer">Null for a free place.</param>
    public void RefreshCell(int state, TPlayer? tplayer)
    {
        var member = tplayer?.@public;
        // A player without public data is treated as a free place. Such a place shows the
        // searching sign only in MATCHING; in other states it stays bare.
        bool isSearching = member == null && state == PartyState.MATCHING;
        imgSearching.SetActive(isSearching);
        txtState.SetActive(isSearching);
        face.SetActive(member != null);
        preview.Show(tplayer);
        objTotalAttackPower.SetActive(member != null);
        txtName.SetActive(member != null);
        // Nothing is written for a free place, so the texts keep their last member's values until
        // the next one comes.
        if (member == null)
            return;

        imgJobIcon.Sprite = GlobalData.Get().GetJobIcon(member.job, member.jobLevel);
        txtLevel.Text = "PlayerLevel_F".L(member.level);
        txtName.Text = member.name;
        txtTotalAttackValue.Text = member.totalAttackPower.ToMoneyNum();
    }
}
