namespace Orvane;

/// <summary>The ways to the party's screens, which the HUD and the menus share.</summary>
public static class PartyScreens
{
    /// <summary>The player's own party, or the finder for one who has none, where the room allows it.</summary>
    public static void Show()
    {
        if (MyPlayer.Get()?.HasParty() != true)
            ShowFinder();
        else if (Room.Get() is { mode: var mode } && Room.CanOpenPartyUI(mode))
            ShowOwn();
    }

    /// <summary>Nothing without a party.</summary>
    public static void ShowOwn()
    {
        if (MyPlayer.Get()?.gs_tparty is not { } party)
            return;
        if (party.party_mode == Room.Mode.CLAN_BATTLE)
            Shell.ShowPopup<Popup_ClanBattle_Waiting>().Initialize(party);
        else
            Shell.ShowPopup<Popup_PartyInfo>().Initialize(party);
    }

    /// <returns>False where the room does not allow it, which the player is then told.</returns>
    public static bool ShowFinder()
    {
        if (Room.Get() is not { mode: var mode } || !Room.CanOpenPartyUI(mode) || !Room.CanOpenPartyJoin(mode))
            return false;
        Shell.ShowPopup<Popup_JoinParty>();
        return true;
    }

    public static void ShowCreation()
    {
        if (PartyRule.CheckNotMatching("Center_DoingMatching_CanNotCreateParty"))
            Shell.ShowPopup<Popup_CreateParty>();
    }

    public static void ShowAdvertisement() =>
        Shell.ShowPopup<Popup_InputColor>().InitPartyAd(isSpecial: false, ItemManager.Get().BuyAdvertiseParty);

    /// <summary>Opens the objective window, or closes it if it is open.</summary>
    public static void ToggleObjective(TParty? party, Popup_PartyObjective.CallbackSelectMap callback)
    {
        if (Shell.GetPopup<Popup_PartyObjective>() != null)
            Shell.HideAllPopupByType<Popup_PartyObjective>();
        else
            Shell.ShowPopup<Popup_PartyObjective>().Initialize(party, callback);
    }

    /// <summary>Asks for a name, and invites that player.</summary>
    public static void AskWhomToInvite() =>
        Popup_Input.AskForName("Popup_InviteParty", static name => MyPlayer.Get()?.PartyInvite(name));
}
