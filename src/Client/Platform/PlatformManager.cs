namespace Orvane;

/// <summary>The bridge to the publisher's platform.</summary>
public sealed partial class PlatformManager
{
    public static PlatformManager Get() => Stage.Local<PlatformManager>();

    // Not built yet: the platform, so nothing below answers or calls back.
    public bool IsGuestLoginKivo() => false;

    public string GetKivoLoginTypeString() => "";

    public string GetCountry() => "";

    public string GetLocale() => "";

    public string GetMarketURL() => "";

    public void GetAdvertisingID(Action<string?> callback) { }

    public void ResetKivo() { }

    public void LogoutKivo(Action<bool>? callback) { }

    public void SetVarkelAnalyticsUserInfo() { }

    public void ShowServerMaintenance() { }

    public void ShowPlacement(string name, string? h = null, string? v = null, Action? end = null) { }

    public void ShowPlacementArray(string[] names, string? h = null, string? v = null, Action? end = null) { }
}
