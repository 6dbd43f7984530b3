using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// Lays the light of the hour over the world. Its camera paints the sky's colour and every <see cref="Halo"/> into a small
/// texture, by which the world is multiplied.
/// </summary>
public sealed class DayNightCycle(FollowCamera mainCamera) : Component
{
    const float Sunrise = 6 * 3600, Sunset = 18 * 3600;
    const float Resolution = 0.25f;
    const double SecondsBetweenLooks = 1;

    /// <summary>Below 0, the clock's.</summary>
    double _secondsOfDay = -1;

    ScreenRenderTarget layer = null!;
    double _lastUpdated;
    bool wasDay = IsDay((float)ClockSeconds);

    /// <summary>From 0 in full day, and wherever there is no sky, to 1 in deep night.</summary>
    public float Darkness { get; private set; }

    static double ClockSeconds => GameTime.Get().NowLocal.TimeOfDay.TotalSeconds;

    Camera Camera => Get<Camera>()!;

    public static DayNightCycle? Get() => Stage.Local<StrongBox<DayNightCycle>>().Value.OrNull();

    public static bool IsDay(float seconds) => seconds is >= Sunrise and < Sunset;

    /// <summary>Holds the light at a second of the day; one below 0 lets it follow the clock again.</summary>
    public void SetSeconds(double secondsOfDay)
    {
        _secondsOfDay = secondsOfDay;
        ShowHour();
    }

    protected override void OnCreated()
    {
        Stage.Local<StrongBox<DayNightCycle>>().Value = this;
        layer = Object.Add(new ScreenRenderTarget { resolution = Resolution });
        mainCamera.Object.Add(new LightVeil(mainCamera.Camera, Camera));
        mainCamera.Placed += Follow;
    }

    protected override void OnActivate() => ShowHour();

    protected override void OnDeactivate() => Paint(Color.White);

    void Follow()
    {
        Camera.OrthographicSize = mainCamera.Camera.OrthographicSize;
        if (IsActive && Time.Unscaled - _lastUpdated > SecondsBetweenLooks)
            ShowHour();
    }

    void ShowHour()
    {
        _lastUpdated = Time.Unscaled;
        double seconds = _secondsOfDay >= 0 ? _secondsOfDay : ClockSeconds;
        Paint(IsActive ? Daylight.At((float)(seconds / GameTime.DAY_AS_SECOND)) : Color.White);
        if (wasDay == IsDay((float)Math.Floor(seconds)))
            return;
        wasDay = !wasDay;
        Shell.DispatchEvent(GameEventType.GAME_DAY_NIGHT_UPDATED);
    }

    // White changes nothing, so full day costs nothing.
    void Paint(Color sky)
    {
        Darkness = Daylight.DarknessOf(sky);
        if (sky == Color.White)
        {
            layer.ReleaseRenderTexture();
            return;
        }
        Camera.Background = sky;
        layer.RefreshTargetTexture();
    }
}
