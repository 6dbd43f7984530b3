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
            CloseAfter(() => Shell.Ask(
                new PartyJoin { partyID = _targetPartyID, invited = true }, static _ => ShowWaitingRoom(), AskOptions.Alert));
    }

    public override void OnCancel()
    {
        title.Stop();
        CloseAfter(PlayClick, () => WorldClient.Get().SendPacket(new DenyInvitedParty { party_id = _targetPartyID }));
    }

    /// <summary>A clan battle begins only when its newest fighter is ready too.</summary>
    static void ShowWaitingRoom()
    {
        if (MyPlayer.Get()?.gs_tparty?.party_mode == Room.Mode.CLAN_BATTLE)
            PartyScreens.ShowOwn();
    }
}
