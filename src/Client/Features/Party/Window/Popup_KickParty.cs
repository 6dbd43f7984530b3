namespace Orvane;

/// <summary>The vote on removing a member from the party. It does not interrupt play, and no answer counts as no.</summary>
public sealed class Popup_KickParty : UIPopup
{
    const int SecondsToVote = 10;

    readonly TimedTitle title = null!;
    readonly Label txt = null!;
    long _playerID;

    /// <summary>The question may come before the party's record tells of the vote.</summary>
    bool wasSeenRunning;

    public override PopupKind Kind => PopupKind.Question;

    public static void Show(string text, long playerID) => Shell.ShowPopup<Popup_KickParty>().Initialize(text, playerID);

    public void Initialize(string text, long playerID)
    {
        txt.Text = text;
        _playerID = playerID;
        wasSeenRunning = false;
        CloseIfDecided();
        title.Start(SecondsToVote, "Popup_KickParty_Timer_F", OnCancel, lastShown: 0);
    }

    public override void OnOK() => Vote(accept: true);

    public override void OnCancel() => Vote(accept: false);

    void Vote(bool accept)
    {
        title.Stop();
        CloseAfter(PlayClick, () => WorldClient.Get().SendPacket(new ReplyKickParty { playerID = _playerID, accept = accept }));
    }

    /// <summary>The others' answers may have decided it.</summary>
    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void CloseIfDecided()
    {
        bool isRunning = MyPlayer.Get()?.gs_tparty is { is_voting: true };
        if (wasSeenRunning && !isRunning)
            Hide();
        wasSeenRunning |= isRunning;
    }
}
