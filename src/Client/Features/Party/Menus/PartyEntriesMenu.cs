/*
 * Gives menus their shared party entries and reports through one callback how the menu ended. Most
 * entries go through LeadTo, which confirms the menu before it acts; the search for a party acts
 * first, because it can be refused.
 */
namespace Orvane;

/// <summary>The entries that the party's main menu and the social menu share.</summary>
[Unused]
public abstract class PartyEntriesMenu : PointerMenu
{
    Callback<int>? _callback;

    /// <param name="callback">Gets 1 after an entry, 0 after a cancel.</param>
    public void Initialize(Callback<int>? callback) => _callback = callback;

    public override void OnOK()
    {
        base.OnOK();
        _callback?.Invoke(1);
    }

    public override void OnCancel()
    {
        base.OnCancel();
        _callback?.Invoke(0);
    }

    public void OnCreateParty() => LeadTo(PartyScreens.ShowCreation);

    public void OnPartySettings() => LeadTo(PartyScreens.ShowOwn);

    public void OnAdvertiseParty() => LeadTo(PartyScreens.ShowAdvertisement);

    public void OnLeaveParty() => LeadTo(static () => Shell.Ask(new PartyLeave(), options: AskOptions.NoOverlay));

    public void OnPartyInvite()
    {
        // Without a room, or in one that forbids invitations, the menu stays as it is and the
        // callback is not run.
        if (Room.Get()?.CanInvitePartyRoomMode() != true)
            return;
        string title = "Popup_SocialMenu_InviteParty".L();
        LeadTo(() => Shell.ShowPopup<Popup_SearchPlayers>()
            .Initialize(title, title, static (_, player) => MyPlayer.Get()?.PartyInvite(player.id, player.job)));
    }

    public void OnPartySearch()
    {
        // A refused finder returns false, and the menu is then not confirmed.
        if (PartyScreens.ShowFinder())
            OnOK();
    }

    protected void LeadTo(Action entry)
    {
        // The callback gets its 1 before the entry opens its own screen.
        OnOK();
        entry();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Relayout(Input.Current.MousePosition);
    }
}
