namespace Orvane;

// The light around a unit, which breathes around the player's own.
public sealed partial class UnitStarter
{
    const float RestingLightScale = 1.8f, OwnLightScale = 5, BreathDepth = 0.3f;

    readonly SceneObject goLight = null!, goLightGlow = null!;

    public bool isShowLight => goLight.ActiveSelf;

    public void ShowLight(bool isShow) => goLight.SetActive(isShow);

    public void ShowLightGlow(bool isShow) => goLightGlow.SetActive(isShow);

    /// <param name="forced">The light takes its size at once instead of growing towards it.</param>
    public void UpdateLightScale(bool forced)
    {
        bool isOutdoors = Scene_Game.Get()?.terrain is { interior: false };
        ShowLight(unit is { transparency: > 0 } && isOutdoors && GameSettingsWithPlayer.Get().enableWeather);
        if (!isShowLight || unit is not { isLocalPlayer: true })
            return;
        float breath = (float)Math.Sin(Time.Now * (unit.HasState(UnitState.RUNNING) ? 3 : 1));
        UpdateLightScale(OwnLightScale + breath * BreathDepth, forced ? 1 : 2 * Time.Delta);
    }

    /// <summary>Goes a share of the way to a scale.</summary>
    public void UpdateLightScale(float ratio, float dist) =>
        goLight.LocalScale = Vector2.Lerp(goLight.LocalScale, new Vector2(ratio), Math.Clamp(dist, 0, 1));
}
