/*
 * Puts an invitation to the player and lets the countdown bar serve as its timer: when the bar is
 * empty, OnCancel declines. Any other end therefore has to stop the tween first, or a second
 * answer could follow. Joining or founding a party elsewhere also declines.
 */
namespace Orvane;

/// <summary>An invitation to a party, which declines itself when its time has run out.</summary>
public sealed class Popup_PartyInvited : UIPopup
{
    readonly Label txt = null!;
    readonly Gauge timeBar = null!;
    long _targetPartyID;

    public override PopupKind Kind => PopupKind.Question;

    public static void Show(long partyID, string text, int seconds) =>
        Shell.ShowPopup<Popup_PartyInvited>().Initialize(partyID, text, seconds);

    public void Initialize(long partyID, string strDesc, int time)
    {
        _targetPartyID = partyID;
        txt.Text = strDesc;
        // Runs evenly from 1 to 0 over the given seconds: of 20 seconds, 5 have passed when the
        // bar stands at 0.75.
        Tween.To(1f, 0f, time, left => timeBar.Value = left).Eased(Ease.Linear).OnComplete(OnCancel).On(timeBar);
    }

    public override void OnOK()
    {
        PlayClick();
        Tween.StopAll(timeBar);
        if (PartyRule.CheckJob())
            CloseAfter(() => Shell.Ask(
                new PartyJoin { partyID = _targetPartyID, invited = true }, static _ => ShowWaitingRoom(),
                AskOptions.Alert | AskOptions.ShowSuccess));
    }

    public override void OnCancel()
    {
        Tween.StopAll(timeBar);
        CloseAfter(PlayClick, () => WorldClient.Get().SendPacket(new DenyInvitedParty { party_id = _targetPartyID }));
    }

    /// <summary>One party is enough.</summary>
    [OnPacket]
    void CloseOnceJoined(PartyJoined joined)
    {
        Tween.StopAll(timeBar);
        // Joining the inviting party needs no further answer, so the window just closes. Any other
        // party means that this invitation is declined.
        if (joined.party?.id == _targetPartyID)
            Hide();
        else
            OnCancel();
    }

    [OnPacket]
    void DeclineOnceFounded(PartyCreated created)
    {
        if (created.party != null)
            OnCancel();
    }

    /// <summary>A clan battle begins only when its newest fighter is ready too.</summary>
    static void ShowWaitingRoom()
    {
        if (MyPlayer.Get()?.gs_tparty?.party_mode == Room.Mode.CLAN_BATTLE)
            PartyScreens.ShowOwn();
    }
}
