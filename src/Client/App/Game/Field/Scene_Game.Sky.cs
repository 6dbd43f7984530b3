namespace Orvane;

// The light and the weather over the field.
public sealed partial class Scene_Game
{
    const string RainSound = "fx_rain", SunnyIcon = "sun";
    const float RainFadeSeconds = 1;

    static readonly Dictionary<int, string> WeatherIcons = new()
    {
        [WeatherEvent.RAIN] = "rain",
        [WeatherEvent.SNOW] = "snow",
        [WeatherEvent.THUNDERSTORM] = "bolt",
        [WeatherEvent.FOG] = "fog",
        [WeatherEvent.HAIL] = "hail",
    };

    readonly EasyParticle fxRain = null!;
    readonly EasyParticle fxSnow = null!;
    readonly EasyParticle fxFog = null!;
    readonly Image imgWeather = null!;

    TWeather? _tweather;
    bool isRainHeard;

    /// <summary>What still falls must not die down slowly on the new map, which may have a roof.</summary>
    bool isWeatherOfLastMap;

    /// <summary>
    /// The setting for weather governs day and night too. A house is furnished by daylight, or its colours could not be told.
    /// </summary>
    bool ShowsSky =>
        !toggleScreenSaver && !gs_isEditing && GameSettingsWithPlayer.Get().enableWeather && terrain.resMap != null;

    bool HasWeatherInView => fxRain.Object.ActiveSelf || fxSnow.Object.ActiveSelf || fxFog.Object.ActiveSelf;

    [OnEvent(GameEventType.GAME_DAY_NIGHT_UPDATED, GameEventType.WEATHER_UPDATED)]
    public void RefreshWeatherAndDayNight()
    {
        RefreshDayNight();
        RefreshWeather();
    }

    public void RefreshDayNight() => ShowDayNight(ShowsSky && !terrain.interior);

    /// <summary>Rain and snow follow the server, fog follows the map. The other events only have their icon.</summary>
    public void RefreshWeather()
    {
        int events = GetWeather(), lowest = events & -events;
        imgWeather.Icon = Theme.Current.Symbols[WeatherIcons.GetValueOrDefault(lowest, SunnyIcon)];
        bool isFoggy = terrain.resMap?.ContainsTag(ResourceTag.EFFECT_FOG) == true;
        if (!ShowsSky || _tweather == null || (terrain.interior && !isFoggy))
        {
            ForceClearWeather(withAudio: true);
            return;
        }

        bool isRaining = (events & WeatherEvent.RAIN) != 0;
        Switch(fxRain, isRaining);
        Switch(fxSnow, (events & WeatherEvent.SNOW) != 0);
        if (isFoggy)
            fxFog.Play();
        else
            Remove(fxFog);
        SoundRain(isRaining, RainFadeSeconds);
        cameraManager.SetEnableWeatherCamera(HasWeatherInView);

        static void Switch(EasyParticle effect, bool isOn)
        {
            if (isOn)
                effect.Play();
            else
                effect.Stop();
        }
    }

    public void ForceClearWeather(bool withAudio)
    {
        cameraManager.SetEnableWeatherCamera(false);
        Remove(fxRain);
        Remove(fxSnow);
        Remove(fxFog);
        if (withAudio)
            SoundRain(false, fadeSeconds: 0);
    }

    public void TurnOffWeather(bool withAudio) => ForceClearWeather(withAudio);

    public void TurnOffDayNight() => ShowDayNight(false);

    /// <summary>Tries other <see cref="WeatherEvent"/> bits out, until the server sends its own again.</summary>
    public void SetWeather(int weather, bool isRefresh)
    {
        _tweather?.events = weather;
        if (isRefresh)
            RefreshWeather();
    }

    public int GetWeather() => _tweather?.events ?? 0;

    public void RefreshAllUnitNightGlowAndLight() => ForEachUnit(static unit =>
    {
        unit.UpdateNightGlow();
        unit.UpdateLightScale(false);
    });

    static void Remove(EasyParticle effect)
    {
        effect.Stop();
        effect.SetActive(false);
    }

    [OnPacket]
    void TakeWeather(WeatherUpdated update)
    {
        if (isWeatherOfLastMap)
        {
            Remove(fxRain);
            Remove(fxSnow);
        }
        isWeatherOfLastMap = false;
        _tweather = update.weather;
        RefreshCameraVisible();
    }

    // Its picture is as large as the window, too costly to draw for a clear sky.
    void RestWeatherCamera()
    {
        if (!HasWeatherInView)
            cameraManager.SetEnableWeatherCamera(false);
    }

    void SoundRain(bool isOn, float fadeSeconds)
    {
        if (isOn && !isRainHeard)
            Shell.PlaySE(RainSound);
        else if (!isOn && isRainHeard)
            Shell.StopSE(RainSound, fadeSeconds);
        isRainHeard = isOn;
    }

    void ShowDayNight(bool isOn)
    {
        cameraManager.SetActiveDayNightCamera(isOn);
        RefreshAllUnitNightGlowAndLight();
    }
}
