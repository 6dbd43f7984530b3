/*
 * Controls what appears in a photograph: layers, zoom, light and weather. Show records the weather
 * and begins a settings preview, the controls then change the scene directly, and OnDeactivate
 * puts things back. The hidden layers are kept in one shared set, which SetMode edits and
 * GetModeValue answers from for other code. Taking a picture makes the panel transparent until the
 * scene reports that it is done.
 */
namespace Orvane;

/// <summary>Lets the player choose what a photograph shows, and takes it. Closing it undoes all that it has changed.</summary>
public sealed class Popup_PhotoOption : UIPopupMovable
{
    public enum MODE { UI, MY_CHARACTER, PET, OTHER_CHARACTER, NPC, NAME, MAX }

    /// <summary>The values are <see cref="WeatherEvent"/> bits.</summary>
    public enum WEATHER { CLEAN, RAIN, SNOW, BLIZZARD }

    const string PlaceKey = "PhotoOption";
    /// <summary>
    /// Seconds of the day: 12 × 3600 = 43200 is noon. The -1 is no time of day; OnDeactivate passes
    /// it to end the chosen light.
    /// </summary>
    const double Noon = 43200, Midnight = 0, ByTheClock = -1;
    const float ShutterRestSeconds = 0.5f;

    readonly Slider zoom = null!;
    readonly Button btnCapture = null!;

    /// <summary>One for each <see cref="MODE"/>; on means hidden.</summary>
    readonly List<Toggle> uiToggles = [];

    /// <summary>
    /// The weather to return to on closing: read in Show and kept current by RememberWeather, but
    /// untouched by the player's own choice.
    /// </summary>
    int default_weather;

    public override PopupKind Kind => PopupKind.LeavesControl;

    static HashSet<MODE> Hidden => Stage.Local<HashSet<MODE>>();

    /// <summary>Whether that layer is shown, as all are while the panel is closed.</summary>
    public static bool GetModeValue(MODE mode) => !Hidden.Contains(mode);

    public static void Open() => Shell.ShowPopup<Popup_PhotoOption>().Show();

    public void Show()
    {
        SetPrevPositionByKey(PlaceKey);
        Initialize();
        default_weather = Scene_Game.Get()?.GetWeather() ?? 0;
        // Has to precede the settings changes below and those of the zoom slider, so that they
        // fall within the preview that OnDeactivate ends.
        GameSettingsWithPlayer.BeginPreview();
        GameSettingsWithPlayer.Get().enableWeather = true;
    }

    public void Initialize() => Hidden.Clear();

    public void OnValueChanged(float value) => GameSettingsWithPlayer.Get().zoom = value;

    public void OnClickPhotoShotBtn()
    {
        // Opacity is 0 while a picture is being taken, so this also turns away a second shot.
        if (canvasGroup.Opacity < 1 || Scene_Game.Get() is not { } scene)
            return;
        canvasGroup.Opacity = 0;
        btnCapture.Interactable = false;
        scene.OnTakeScreenshot(() =>
        {
            // The panel may have been closed before the picture was finished.
            if (!IsOpen)
                return;
            canvasGroup.Opacity = 1;
            // The panel returns at once, but the button rests for another half second.
            After(ShutterRestSeconds, () => btnCapture.Interactable = true);
        });
    }

    public override void Hide()
    {
        // Saved while still open and before the base hides it; a repeated Hide on a closed panel
        // does not overwrite the stored place.
        if (IsOpen)
            SavePrevPositionByKey(PlaceKey);
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The position in the list is cast to MODE, so the toggles must stand in the order of the
        // enum. On means hidden, hence the negation.
        foreach (var (index, toggle) in uiToggles.Index())
            toggle.Changed = isHidden => SetMode((MODE)index, !isHidden);
    }

    // The wheel zooms too.
    protected override void OnFrame() => zoom.SetSilently(GameSettingsWithPlayer.Get().zoom);

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        // Cleared before the refreshes, so that GetModeValue already reports all layers as shown
        // while they run.
        Initialize();
        var scene = Scene_Game.Get();
        scene?.RefreshHudVisible();
        // Goes over the units of all kinds, whereas SetMode touches those of one kind.
        scene?.ForEachUnit(static unit => unit.SetChangeLayerForPhotoOption(isShow: true, isForced: true));
        DayNightCycle.Get()?.SetSeconds(ByTheClock);
        scene?.SetWeather(default_weather, isRefresh: false);
        GameSettingsWithPlayer.EndPreview();
    }

    // The weather or the map may change while the panel is open.
    [OnPacket]
    void RememberWeather(WeatherUpdated update) => default_weather = update.weather?.events ?? 0;

    void SetMode(MODE mode, bool isShown)
    {
        PlayClick();
        // The set is changed before the scene is refreshed, so that GetModeValue gives the new
        // answer during the refresh.
        if (isShown)
            Hidden.Remove(mode);
        else
            Hidden.Add(mode);

        var scene = Scene_Game.Get();
        // UI and NAME are not kinds of unit: one redraws the HUD, the other all units. The
        // remaining modes change the layer of the units whose PhotoKind matches.
        if (mode == MODE.UI)
            scene?.RefreshHudVisible();
        else if (mode == MODE.NAME)
            scene?.RefreshAllUnits();
        else
            scene?.ForEachUnit(Apply);

        void Apply(MovableUnit unit)
        {
            if (unit.PhotoKind == mode)
                unit.SetChangeLayerForPhotoOption(isShown, isForced: false);
        }
    }

    void OnLightChosen(int index)
    {
        PlayClick();
        // Index 0 is noon, and any other index is midnight.
        DayNightCycle.Get()?.SetSeconds(index == 0 ? Noon : Midnight);
    }

    /// <param name="weather">A <see cref="WEATHER"/>.</param>
    void OnWeatherChosen(int weather)
    {
        PlayClick();
        // default_weather is left alone, so closing the panel brings back the weather from before.
        Scene_Game.Get()?.SetWeather(weather, isRefresh: true);
    }
}
