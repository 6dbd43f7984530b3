namespace Orvane;

/// <summary>An invitation to somebody's house, which declines itself when its time has run out.</summary>
public sealed class Popup_HousingInvited : HousingPopup
{
    readonly TimedTitle title = null!;
    readonly Label txtDesc = null!;
    long _inviterId;

    public override PopupKind Kind => PopupKind.Question;

    public static void Show(long inviterID, string text, int seconds) =>
        (Shell.GetPopup<Popup_HousingInvited>() ?? Shell.ShowPopup<Popup_HousingInvited>()).Initialize(inviterID, text, seconds);

    public void Initialize(long inviterId, string text, int time)
    {
        _inviterId = inviterId;
        txtDesc.Text = text;
        BecomeNew();

        // Counts a little fast, so that the refusal is sent a second before the time runs out.
        title.Start(time, "Popup_HousingInvited_Timer_F", OnCancel, secondsPerCount: 0.9f);
    }

    public override void OnOK()
    {
        PlayClick();
        title.Stop();
        if (PartyRule.CheckJob())
            CloseAfter(() => Housing.JoinHousingField(_inviterId, isInvited: true));
    }

    public override void OnCancel()
    {
        title.Stop();
        CloseAfter(PlayClick,
            () => Shell.Ask(new DenyInvitedHousingField { player_id = _inviterId }, options: AskOptions.NoOverlay));
    }
}
