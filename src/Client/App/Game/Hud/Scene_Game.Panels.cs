namespace Orvane;

// The panels and buttons of the HUD.
public sealed partial class Scene_Game
{
    // Not built yet: the buttons of potions, events and profiles, and the screens behind them.
    public void OnClickToggleHP() { }

    public void OnClickToggleMP() { }

    public void OnClickPotionHP() { }

    public void OnClickPotionMP() { }

    public void OnShowPlayerInfo() { }

    public void OnShowProfile() { }

    public void OnPartyMemberProfile(int index) { }

    public void OnShowPartyProfile() { }

    public void OnEvents()
    {
        Shell.PlayClick();
        Popup_Events.Show(UIPopup.ORDER.UI_NORMAL);
    }

    // Not built yet: the menu buttons, tips and area selector; nor the shop's catalogue, its sales and the chat's macros.
    void StartPanels() { }

    // Not built yet: the player's frame, the tower's board, the panel for the dead, and the tutorial's, which a cut scene hides.
    void RefreshPanels() { }

    // Not built yet: the main menu, the chat and the bag, which the back key closes in this order.
    bool CloseHudPanel() => false;

    // Not built yet: the side menu.
    void RefreshSkipCutsceneButton() { }

    // Not built yet: housing.
    void ShowHousingTools(bool isShown) { }

    // Not built yet: the screen saver.
    void UpdateScreenSaver() { }

    // Not built yet: the exchange.
    void UpdateExchangeBargainSaleNotice() { }
}
