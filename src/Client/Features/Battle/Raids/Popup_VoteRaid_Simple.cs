/*
 * Puts a short question about entering or retrying to the party member and sends back one answer.
 * Initialize picks the texts by alert type and party mode, then Begin in the base class starts the
 * countdown. The buttons, cancelling and the end of the time all go through ReplyVoteRetryRaid,
 * which lets just the first answer out. The window closes shortly after the time is up or
 * everybody has voted.
 */
namespace Orvane;

/// <summary>Asks in passing whether to enter a raid, or to try it again.</summary>
public sealed class Popup_VoteRaid_Simple : RaidVotePopup
{
    const float SecondsToAnswer = 30, SecondsToRead = 1;

    int _alertType;
    /// <summary>
    /// Keeps further party updates from scheduling the closing again.
    /// </summary>
    bool isEnding;

    protected override string TimerKey => "Popup_RetryGame_Vote_Timer_F";

    public static void Show(int alertType, int mode, long mapID) =>
        Shell.ShowPopup<Popup_VoteRaid_Simple>().Initialize(alertType, mode, mapID);

    /// <param name="mode">Not used: the party knows its own.</param>
    public void Initialize(int alertType, int mode, long mapID)
    {
        _alertType = alertType;
        string? act = alertType switch
        {
            Constants.Alert.VOTE_PARTY_RETRY_GAME => "Retry",
            Constants.Alert.VOTE_PARTY_ENTER_GAME => "Enter",
            _ => null,
        };
        string? kind = Party?.party_mode switch
        {
            Room.Mode.CLAN_RAID => "ClanRaid",
            Room.Mode.PARTY_RAID => "PartyRaid",
            _ => null,
        };
        view.Header = act == null ? "" : $"Popup_{act}_Raid".L();
        // A retry in a party raid reads "Popup_Retry_PartyRaid_Desc". An unknown alert type or
        // party mode leaves the text blank.
        view.State = act == null || kind == null ? "" : $"Popup_{act}_{kind}_Desc".L();
        // Comes after _alertType is set, because Begin cancels at once when the map has no record,
        // and cancelling sends a vote of that type.
        Begin(mapID, SecondsToAnswer);
    }

    /// <summary>The vote counts as given once the button is pressed, even if the server refuses it.</summary>
    public void ReplyVoteRetryRaid(bool isAgree, Action? callback)
    {
        if (isVoted)
            return;
        isVoted = true;
        isAccept = isAgree;
        int voteType = _alertType switch
        {
            Constants.Alert.VOTE_PARTY_RETRY_GAME => Constants.PartyVoteType.RETRY_GAME,
            Constants.Alert.VOTE_PARTY_ENTER_GAME => Constants.PartyVoteType.ENTER_RAID,
            _ => Constants.PartyVoteType.NORMAL,
        };
        Shell.Ask(new ReplyPartyVote { voteType = voteType, agree = isAgree }, _ => callback?.Invoke(), AskOptions.Alert);
    }

    public override void OnCancel()
    {
        // Stopped first, so that the countdown cannot run out on a window that is closing.
        StopWaitTimer();
        // Closing without an answer counts as a no; after an answer this does nothing.
        ReplyVoteRetryRaid(isAgree: false, callback: null);
        base.OnCancel();
    }

    protected override void Answer(bool agrees)
    {
        PlayClick();
        ReplyVoteRetryRaid(agrees, RefreshIfOpen);
        // Shows the vote at once; RefreshIfOpen draws again when the reply arrives, by which time
        // the window may be gone.
        Refresh();
    }

    protected override void OnTimeUp()
    {
        ReplyVoteRetryRaid(isAgree: false, RefreshIfOpen);
        Refresh();
        After(SecondsToRead, Hide);
    }

    void RefreshIfOpen()
    {
        if (IsOpen)
            Refresh();
    }

    [OnEvent(GameEventType.FIELD_JOINED)]
    void CloseOnEntry(TField field)
    {
        // Joining any other map leaves the question open.
        if (field.map_data_id == Party?.matching_map_id)
            OnCancel();
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowVotes()
    {
        // The count is checked because TrueForAll is true for an empty list, which would close the
        // window before anybody had voted.
        if (!isEnding && Party is { players: { Count: > 0 } members }
            && members.TrueForAll(static member => member.party?.vote > 0))
        {
            isEnding = true;
            StopWaitTimer();
            After(SecondsToRead, Hide);
        }
        Refresh();
    }
}
