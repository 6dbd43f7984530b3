/*
 * Shows the main menu for a low-level character, and the button panel in two states: with one
 * event added to the login result, and with nearly all its buttons switched on.
 */
namespace Orvane;

/// <summary>A young character, to whom some entries are still closed.</summary>
sealed class Panel_MainMenuSample : Sample<Panel_MainMenu>
{
    public override void Prepare() => SamplePlayer.LogIn(static login =>
    {
        // Entries that need level 3 or more stay locked.
        login.player!.@public!.level = 2;
        login.badgeFriends = true;
    });
}

sealed class Panel_Menu_ButtonsSample : SceneSample<Panel_Menu_Buttons>, IHudSample
{
    protected override void Fill(Panel_Menu_Buttons buttons)
    {
        var player = MyPlayer.Get()!;
        // Added before RefreshEvents is called, with the largest int as its end.
        player.gs_loginResult.events.Add(new() { is_enabled = true, show_badge = true, display_end_at = int.MaxValue });
        buttons.RefreshEvents();
        buttons.RefreshPremium();
        buttons.RefreshNpcsInfo();
        buttons.SetNew_BtnMenu(true);
    }
}

/// <summary>All that can show at once.</summary>
sealed class Panel_Menu_ButtonsFullSample : SceneSample<Panel_Menu_Buttons>
{
    protected override void Fill(Panel_Menu_Buttons buttons)
    {
        // Goes by object name: the three named here are switched off and the others on, whatever
        // their state was.
        foreach (var button in buttons.Object.GetAllInChildren<Button>())
            button.SetActive(button.Object.Name is not ("btnShowHousing" or "btnAdminHousing" or "btnRaidDebuff"));
        buttons.RefreshShortDurabilityNoti(true);
    }
}
