namespace Orvane;

/// <summary>A member of the party with their answer; empty for a free place.</summary>
public sealed class Popup_PartyVoteRaid_Cell : Widget
{
    readonly Image imgIcon = null!;
    readonly Label txtState = null!, txtLevel = null!, txtName = null!, txtTotalAttackValue = null!;
    readonly SceneObject power = null!;

    /// <param name="vote">A <see cref="PartyVoteState"/>; any other leaves the answer as it was.</param>
    public void Initialize(TPlayer? tplayer, int vote)
    {
        var known = tplayer?.@public;
        if (!Object.SetActiveReturn(known != null))
            return;

        imgIcon.Sprite = GlobalData.Get().GetJobIcon(known!.job, known.jobLevel);
        txtLevel.Text = "PlayerLevel_F".L(known.level);
        txtName.Text = known.name;
        power.SetActive(known.totalAttackPower > 0);
        txtTotalAttackValue.Text = known.totalAttackPower.ToMoneyNum();
        (string Key, string Ink)? state = vote switch
        {
            PartyVoteState.VOTE_WAIT => ("Popup_PartyVoteRaid_Wait", "quiet"),
            PartyVoteState.VOTE_DISAGREE => ("Popup_PartyVoteRaid_Disagree", "bad"),
            PartyVoteState.VOTE_AGREE => ("Popup_PartyVoteRaid_Agree", "good"),
            _ => null,
        };
        if (state is not var (key, ink))
            return;
        txtState.Text = key.L();
        txtState.Ink = ink;
    }
}
