/*
 * Matches the main menu's entries to the player's party: create without one, leave within one, and
 * settings, invitation and advertisement for its master. Refresh repeats this on each party
 * update, and the base class handles the presses.
 */
namespace Orvane;

/// <summary>The party's main menu, with the entries that the player can use now.</summary>
[Unused]
public sealed class Popup_PartyMenuMain : PartyEntriesMenu
{
    readonly Button btCreate = null!, btSettings = null!, btInviteParty = null!, btAdvertiseParty = null!, btLeave = null!;

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    public override void Refresh()
    {
        var me = MyPlayer.Get()!;
        btCreate.SetActive(!me.HasParty());
        btLeave.SetActive(me.HasParty());
        Array.ForEach([btSettings, btInviteParty, btAdvertiseParty], entry => entry.SetActive(me.IsPartyMaster()));
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_PARTY_MAIN_MENU);
    }
}
