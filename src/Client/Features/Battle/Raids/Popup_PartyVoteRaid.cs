/*
 * Collects the player's answer to a party vote on entering a raid and shows how the vote stands.
 * Initialize fills the view, starts the base class's part through Begin, and runs a routine that
 * closes the window once everyone has voted or the time is over. All answers go through DoVote,
 * which sends nothing after an accepted vote. Closing by OnCancel therefore refuses only for a
 * player who has not voted yet.
 */
using System.Collections;

namespace Orvane;

/// <summary>The party's vote on entering a raid.</summary>
public sealed class Popup_PartyVoteRaid : RaidVotePopup
{
    protected override string TimerKey => "Popup_PartyVoteRaid_Timer";

    public static void Show(int mode, long mapID, int seconds) =>
        Shell.ShowPopup<Popup_PartyVoteRaid>().Initialize(mode, mapID, seconds);

    public void Initialize(int mode, long mapID, float waitTime)
    {
        // The mode number picks the text, so mode 3 reads the key Popup_Travel_Dungeon_Name_3.
        view.Header = $"Popup_Travel_Dungeon_Name_{mode}".L();
        view.State = "Popup_PartyVoteRaid_CompleteAdvertise".L();
        Begin(mapID, waitTime);
        StartRoutine(CloseWhenDecided(waitTime));
    }

    /// <summary>The vote is final once the server has accepted it. Nothing is sent while a request is under way.</summary>
    public void DoVote(bool isAgree)
    {
        if (isVoted)
            return;
        Shell.Ask(new ReplyPartyVote { voteType = Constants.PartyVoteType.ENTER_RAID, agree = isAgree }, _ =>
        {
            // Set only in the reply, so a request that fails leaves the player free to vote again.
            isVoted = true;
            isAccept = isAgree;
            if (IsOpen)
                Refresh();
        }, AskOptions.Alert | AskOptions.OneAtATime);
    }

    public override void OnCancel()
    {
        StopWaitTimer();
        base.OnCancel();
        // After an accepted vote this does nothing, so closing the window cannot turn an agreement
        // into a refusal.
        DoVote(false);
    }

    protected override void Answer(bool agrees)
    {
        PlayClick();
        DoVote(agrees);
    }

    /// <summary>Nothing to do: the window closes by itself a moment later, which counts as a refusal.</summary>
    protected override void OnTimeUp() { }

    protected override void ShowProgress(bool isRefusedByOther, bool isReady)
    {
        // The order matters: a refusal by another member hides the player's own, and either hides
        // the ready text. If none applies, the earlier text stays.
        if (isRefusedByOther)
            view.State = "Popup_PartyVoteRaid_Disagree_Other".L();
        else if (isVoted && !isAccept)
            view.State = "Popup_PartyVoteRaid_Disagree_Me".L();
        else if (isReady)
            view.State = "Popup_PartyVoteRaid_EnterRaid_Agree_All".L();
    }

    IEnumerator CloseWhenDecided(float waitTime)
    {
        // The votes are checked once a second. A wait of 10 runs from 10 through 0, which is
        // eleven pauses, so an undecided vote closes about a second after the time is up.
        for (float t = waitTime; t >= 0 && !IsDecided(); t--)
            yield return Wait.Seconds(1);
        OnCancel();

        static bool IsDecided() => Party is { is_voting: true } party && party.players.TrueForAll(static member => member.party?.vote > 0);
    }

    [OnEvent(GameEventType.FIELD_JOINED)]
    void CloseOnEntry(TField field)
    {
        // Entering any other field leaves the vote open.
        if (field.map_data_id == Map?.id)
            OnCancel();
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowVotes() => Refresh();
}
