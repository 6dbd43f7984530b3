/*
 * Shows the options for sound, camera and screen, and stores each change as it is made. The
 * sliders work in shares, which are stored as they come and multiplied by 100 only for showing, so
 * 0.35 becomes 35 percent. Volumes and orientation belong to GameSettings, the others to Stored.
 */
using static Orvane.Popup_Settings.OptionKey;

namespace Orvane;

// The page for sound, camera and window.
public sealed partial class Popup_Settings
{
    readonly Slider bgmSlider = null!, fxSlider = null!, zoom = null!;
    readonly Label txtBGM = null!, txtFX = null!, txtZoom = null!;
    readonly ToggleGroup tabFrameRate = null!, tabScreenSaverMode = null!;
    readonly Toggle tabOrientation = null!;

    void FillGame()
    {
        FillShare(BGM, bgmSlider, txtBGM, GameSettings.bgmVolume);
        FillShare(SFX, fxSlider, txtFX, GameSettings.sfxVolume);
        FillShare(ZOOM, zoom, txtZoom, Stored.zoom);
        Fill(FRAME_RATE, tabFrameRate, Stored.frameRate);
        Fill(SCREEN_SAVER, tabScreenSaverMode, Stored.screenSaverMode);
        // Only AutoRotation counts as on; a fixed orientation fills the switch as off.
        Fill(AUTO_ORIENTATION, tabOrientation, GameSettings.orientation == ScreenOrientation.AutoRotation);
    }

    void FillShare(string key, Slider slider, Label label, float share)
    {
        slider.SetSilently(share);
        ShowPercent(key, label, share * 100);
    }

    void OnBGMSliderUpdated(float share)
    {
        GameSettings.bgmVolume = share;
        ShowPercent(BGM, txtBGM, share * 100);
    }

    void OnSFXSliderUpdated(float share)
    {
        GameSettings.sfxVolume = share;
        ShowPercent(SFX, txtFX, share * 100);
    }

    void OnZoomSliderUpdated(float share)
    {
        Stored.zoom = share;
        ShowPercent(ZOOM, txtZoom, share * 100);
    }

    void OnFrameRateChanged(int index) => Change(FRAME_RATE, index, static rate => Stored.frameRate = rate);

    /// <summary>
    /// Here mode is an index into SCREEN_SAVER_WAIT_TIME, not a time.
    /// </summary>
    void OnScreenSaverChanged(int index) => Change(SCREEN_SAVER, index, static mode => Stored.screenSaverMode = mode);

    void OnAutoOrientationChanged(bool isOn)
    {
        PlayClick();
        GameSettings.Get().SetAutoOrientation(isOn);
        // Recorded here because this handler does not go through Change. IndexOf turns the bool
        // into the index that SetVKLog takes, 0 for on.
        SetVKLog(AUTO_ORIENTATION, IndexOf(isOn));
    }
}
