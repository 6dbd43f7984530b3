/*
 * Shows the display switches and keeps them in step with the performance preset. Choosing a preset
 * stores it and fills the page again, while changing a single switch goes through Customize, which
 * stores it and then marks the preset as custom. Hat and pet transform take another way, through
 * ChangeLooks: they are kept with the player and the login options instead of in Stored, and are
 * sent to the server, so they need a player.
 */
using static Orvane.GameSettingsWithPlayer;
using static Orvane.Popup_Settings.OptionKey;

namespace Orvane;

// The page for what the world shows: the presets and the switches that they set.
public sealed partial class Popup_Settings
{
    readonly ToggleGroup tabGamePerformance = null!;
    readonly Toggle tabWeather = null!, tabUnitShadow = null!, tabUnitOptimize = null!, tabEnvironment = null!;
    readonly Toggle tabShowName = null!, tabShowClanName = null!, tabShowTitleName = null!;
    readonly Toggle tabShowItemName = null!, tabShowPetName = null!;
    readonly Toggle tabViewHat = null!, tabViewTransform = null!;

    public void SetCustomGamePerformance()
    {
        // The stored preset and the tab are set together, so that the page does not go on showing
        // a preset that no longer holds.
        Stored.gamePerformance = CustomPerformance;
        Fill(PERFORMANCE, tabGamePerformance, CustomPerformance);
    }

    void FillDisplay()
    {
        Fill(PERFORMANCE, tabGamePerformance, Stored.gamePerformance);
        Fill(WEATHER, tabWeather, Stored.enableWeather);
        Fill(SHOW_NAME, tabShowName, Stored.showName);
        Fill(SHOW_CLAN, tabShowClanName, Stored.showClanName);
        Fill(SHOW_TITLE, tabShowTitleName, Stored.showTitleName);
        Fill(SHOW_ITEM_NAME, tabShowItemName, Stored.showItemName);
        Fill(SHOW_PET_NAME, tabShowPetName, Stored.showPetName);
        Fill(SHOW_SHADOW, tabUnitShadow, Stored.unitShadow);
        Fill(IMPOSTER, tabUnitOptimize, Stored.unitOptimize);
        Fill(ENVIRONMENT, tabEnvironment, Stored.environment);
        if (MyPlayer.Get() is not { } player)
            return;
        // The flag hides while the switch shows, hence the negation. Missing options count as not
        // hidden, since null != true holds, and leave the switch on.
        Fill(SHOW_PET_TRANSFORM, tabViewTransform, LoginOptions?.hide_transform_pet != true);
        Fill(SHOW_HAT, tabViewHat, !player.gs_hideHat);
    }

    void OnGamePerformance(int index) => Change(PERFORMANCE, index, preset =>
    {
        Stored.gamePerformance = preset;
        // Comes after the preset is stored, so that the page is filled from the settings as they
        // stand under it.
        FillDisplay();
        if (preset == CustomPerformance)
            return;
        // The custom choice has returned by now and leaves these two as they were; another preset
        // takes their values from the game data.
        tabViewHat.On = GameData.PLAYER.IsSettingOn("Show_Hat", preset);
        tabViewTransform.On = GameData.PLAYER.IsSettingOn("Show_PetTransform", preset);
    });

    void OnWeatherUpdated(bool isOn) => Customize(WEATHER, isOn, static on => Stored.enableWeather = on);

    void OnShowNameChanged(bool isOn) => Customize(SHOW_NAME, isOn, static on => Stored.showName = on);

    void OnShowClanNameChanged(bool isOn) => Customize(SHOW_CLAN, isOn, static on => Stored.showClanName = on);

    void OnShowTitleChanged(bool isOn) => Customize(SHOW_TITLE, isOn, static on => Stored.showTitleName = on);

    void OnShowItemNameChanged(bool isOn) => Customize(SHOW_ITEM_NAME, isOn, static on => Stored.showItemName = on);

    void OnShowPetNameChanged(bool isOn) => Customize(SHOW_PET_NAME, isOn, static on => Stored.showPetName = on);

    void OnUnitShadow(bool isOn) => Customize(SHOW_SHADOW, isOn, static on => Stored.unitShadow = on);

    void OnUnitOptimize(bool isOn) => Customize(IMPOSTER, isOn, static on => Stored.unitOptimize = on);

    void OnEnvironment(bool isOn) => Customize(ENVIRONMENT, isOn, static on => Stored.environment = on);

    void OnShowHat(bool isOn) => ChangeLooks(SHOW_HAT, isOn, static on =>
    {
        // The local copy is changed along with sending the packet, without waiting for a reply.
        // Switching on means that hide_hat becomes false.
        MyPlayer.Get()?.gs_tplayer?.@private?.hide_hat = !on;
        WorldClient.Get().SendPacket(new ChangeHideHat { hide_hat = !on });
    });

    void OnShowTransformPet(bool isOn) => ChangeLooks(SHOW_PET_TRANSFORM, isOn, static on =>
    {
        LoginOptions?.hide_transform_pet = !on;
        WorldClient.Get().SendPacket(new ChangeHideTransformPet { hide_transform_pet = !on });
    });

    void Customize(string key, bool isOn, Action<bool> store)
    {
        Change(key, isOn, store);
        // Follows a switch turned on as well as off, even if that brings it back to the preset's
        // own value.
        SetCustomGamePerformance();
    }

    /// <summary>For the switches that other players see too. Only switching one off turns a preset into the custom one.</summary>
    void ChangeLooks(string key, bool isOn, Action<bool> store)
    {
        // Without a player nothing is stored or sent, and the preset stays.
        if (MyPlayer.Get() == null)
            return;
        Change(key, isOn, store);
        if (!isOn)
            SetCustomGamePerformance();
    }
}
