namespace Orvane;

/// <summary>An invitation to a party, which declines itself when its time has run out.</summary>
public sealed class Popup_PartyInvited : UIPopup
{
    readonly TimedTitle title = null!;
    readonly Label txt = null!;
    long _targetPartyID;

    public static void Show(long partyID, string text, int seconds) =>
        Shell.ShowPopup<Popup_PartyInvited>().Initialize(partyID, text, seconds);

    public void Initialize(long partyID, string strDesc, int time)
    {
        _targetPartyID = partyID;
        txt.Text = strDesc;
        title.Start(time, "Popup_PartyInvited_Timer_F", OnCancel);
    }

    public override void OnOK()
    {
        PlayClick();
        title.Stop();
        if (PartyRule.CheckJob())
            CloseAfter(() => Shell.Ask(new PartyJoin { partyID = _targetPartyID, invited = true }, options: AskOptions.Alert));
    }

    public override void OnCancel()
    {
        title.Stop();
        CloseAfter(PlayClick, () => WorldClient.Get().SendPacket(new DenyInvitedParty { party_id = _targetPartyID }));
    }
}
