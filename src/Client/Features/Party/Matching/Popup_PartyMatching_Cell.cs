namespace Orvane;

/// <summary>One of the four places of a party that is being matched.</summary>
public sealed class Popup_PartyMatching_Cell : Widget
{
    readonly Thumb thumbJob = null!;
    readonly Label txtName = null!, txtState = null!, txtTotalAttackValue = null!;
    readonly SceneObject imgSearching = null!, objTotalAttackPower = null!;

    /// <param name="state">A <see cref="PartyState"/>.</param>
    /// <param name="tplayer">Null for a free place.</param>
    public void RefreshCell(int state, TPlayer? tplayer)
    {
        var member = tplayer?.@public;
        bool isSearching = member == null && state == PartyState.MATCHING;
        imgSearching.SetActive(isSearching);
        txtState.SetActive(isSearching);
        thumbJob.SetActive(member != null);
        objTotalAttackPower.SetActive(member != null);
        txtName.SetActive(member != null);
        if (member == null)
            return;

        thumbJob.ShowJobAndLevel(member.job, member.jobLevel, member.level);
        txtName.Text = member.name;
        txtTotalAttackValue.Text = member.totalAttackPower.ToMoneyNum();
    }
}
