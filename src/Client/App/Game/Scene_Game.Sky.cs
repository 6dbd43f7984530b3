namespace Orvane;

// The light and the weather over the field, and what the server tells the camera.
public sealed partial class Scene_Game
{
    [OnEvent(GameEventType.GAME_DAY_NIGHT_UPDATED, GameEventType.WEATHER_UPDATED)]
    public void RefreshWeatherAndDayNight() => RefreshDayNight();

    /// <summary>The setting for weather governs day and night too.</summary>
    public void RefreshDayNight() =>
        ShowDayNight(GameSettingsWithPlayer.Get().enableWeather && terrain is { resMap: not null, interior: false });

    public void TurnOffDayNight() => ShowDayNight(false);

    // Not built yet: the weather.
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

    [OnPacket]
    void Shake(ShakeCamera order) => followCamera.Shake(order.duration, order.strength, fadeOut: false, randomness: 0);

    [OnPacket]
    void Pin(SetFixCamera order) => followCamera.SetFixCamera(new Vector2(order.posX, order.posY), order.quick);

    [OnPacket]
    void Release(ClearFixCamera order) => followCamera.SetFixCamera(null, order.quick);
}
