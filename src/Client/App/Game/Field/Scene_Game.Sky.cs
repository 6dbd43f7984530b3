namespace Orvane;

// The light and the weather over the field.
public sealed partial class Scene_Game
{
    [OnEvent(GameEventType.GAME_DAY_NIGHT_UPDATED, GameEventType.WEATHER_UPDATED)]
    public void RefreshWeatherAndDayNight() => RefreshDayNight();

    /// <summary>The setting for weather governs day and night too.</summary>
    public void RefreshDayNight() =>
        ShowDayNight(GameSettingsWithPlayer.Get().enableWeather && terrain is { resMap: not null, interior: false });

    public void TurnOffDayNight() => ShowDayNight(false);

    // Not built yet: the weather.
    public void SetWeather(int weatherID, bool refresh) { }

    public void TurnOffWeather(bool withAudio) { }

    public void RefreshAllUnitNightGlowAndLight() => ForEachUnit(static unit =>
    {
        unit.UpdateNightGlow();
        unit.UpdateLightScale(false);
    });

    void ShowDayNight(bool isOn)
    {
        cameraManager.SetActiveDayNightCamera(isOn);
        RefreshAllUnitNightGlowAndLight();
    }
}
