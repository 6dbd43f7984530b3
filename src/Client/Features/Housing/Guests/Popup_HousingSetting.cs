namespace Orvane;

/// <summary>Who may come to the own house, and how many.</summary>
public sealed class Popup_HousingSetting : HousingPopup
{
    public void OnSetIsOpened() => Shell.Click(static () => Shell.ShowPopup<Popup_SetHousingOpened>());

    public void OnUpgradeMaxPlayerCount() =>
        Shell.Click(static () => Shell.ShowPopup<Popup_Upgrade_HousingMaxPlayer>().Initialize(Housing.gs_maxPlayerCountLevel));
}
