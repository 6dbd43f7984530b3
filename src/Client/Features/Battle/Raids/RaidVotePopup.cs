namespace Orvane;

/// <summary>A party's vote on a raid. Whoever does not answer in time disagrees.</summary>
public abstract class RaidVotePopup : UIPopup
{
    protected readonly RaidVoteView view = null!;

    /// <summary>Seconds to answer.</summary>
    protected float allowed, left;

    protected bool isVoted, isAccept, isCounting;

    bool isReady;

    public override PopupKind Kind => isVoted ? PopupKind.Unsolicited | PopupKind.LeavesControl : PopupKind.Question;

    protected ResourceMap? Map { get; private set; }

    protected static TParty? Party => MyPlayer.Get()?.gs_tparty;

    /// <summary>The text of the time that is left, by whole seconds.</summary>
    protected abstract string TimerKey { get; }

    public void OnAgree() => Answer(agrees: true);

    public void OnDisagree() => Answer(agrees: false);

    public void StopWaitTimer() => isCounting = false;

    public override void Refresh()
    {
        if (Map is not { } map || MyPlayer.Get() == null)
            return;
        ReadOwnVote();
        bool isRefusedByOther = Party?.players.Exists(static member =>
            member.id != MyPlayer.Get()!.gs_id && member.party?.vote == PartyVoteState.VOTE_DISAGREE) == true;
        view.Show(map, Party, isVoted, isAccept);
        int agreed = Party?.players.Count(static member => member.party?.vote == PartyVoteState.VOTE_AGREE) ?? 0;
        isReady = !isRefusedByOther && Party != null && agreed >= Party.max_player_count;
        ShowTime();
        ShowProgress(isRefusedByOther, isReady);
    }

    protected void Begin(long mapID, float seconds)
    {
        Map = ResourceMap.Get(mapID);
        view.agree = OnAgree;
        view.disagree = OnDisagree;
        view.close = OnCancel;
        allowed = left = Math.Max(0, seconds);
        isCounting = true;
        ReadOwnVote();
        Refresh();
        // Without a record of the map there is nothing to show, and the raid could not be entered.
        if (Map == null)
            OnCancel();
    }

    /// <summary>Sends the answer, once.</summary>
    protected abstract void Answer(bool agrees);

    protected abstract void OnTimeUp();

    protected virtual void ShowProgress(bool isRefusedByOther, bool isReady) { }

    protected override void OnFrame()
    {
        if (!isCounting)
            return;
        int shown = (int)left;
        left = Math.Max(0, left - Time.Delta);
        if ((int)left != shown)
            ShowTime();
        if (left > 0)
            return;
        isCounting = false;
        OnTimeUp();
    }

    /// <summary>It is the whole party's, and so goes on for those who have answered.</summary>
    void ShowTime()
    {
        if (isReady)
            view.ShowReady();
        else
            view.ShowTime(TimerKey.L((int)left), allowed > 0 ? left / allowed : 0);
    }

    // The server may already have a vote that was not given here: one from before a change of map, or a default.
    void ReadOwnVote()
    {
        int known = Party?.players.Find(static member => member.id == MyPlayer.Get()?.gs_id)?.party?.vote ?? PartyVoteState.VOTE_WAIT;
        if (isVoted || known == PartyVoteState.VOTE_WAIT)
            return;
        isVoted = true;
        isAccept = known == PartyVoteState.VOTE_AGREE;
    }
}
