namespace Orvane;

/// <summary>A member of the party with their answer. A free place takes no room.</summary>
public sealed class Popup_PartyVoteRaid_Cell : Widget
{
    readonly Image imgIcon = null!, imgState = null!;
    readonly Label txtName = null!;

    /// <param name="vote">A <see cref="PartyVoteState"/>; any other leaves the answer as it was.</param>
    public void Initialize(TPlayer? tplayer, int vote)
    {
        var known = tplayer?.@public;
        if (!Object.SetActiveReturn(known != null))
            return;

        imgIcon.Sprite = GlobalData.Get().GetJobIcon(known!.job, known.jobLevel);
        txtName.Text = known.name;
        (string Icon, string Ink)? state = vote switch
        {
            PartyVoteState.VOTE_WAIT => ("more", "quiet"),
            PartyVoteState.VOTE_DISAGREE => ("close", "bad"),
            PartyVoteState.VOTE_AGREE => ("check", "good"),
            _ => null,
        };
        if (state is not var (icon, ink))
            return;
        imgState.Icon = Symbol.Parse(icon);
        imgState.Ink = txtName.Ink = ink;
    }
}
