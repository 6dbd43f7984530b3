namespace Orvane;

/// <summary>Where the settings say that something has changed, without knowing the shell and the camera that listen.</summary>
public sealed class SettingChanges
{
    /// <summary>For the event bus.</summary>
    public event Action<GameEventType>? Announced;

    public event Action? Zoomed;

    public static SettingChanges Get() => Stage.Local<SettingChanges>();

    internal void Announce(GameEventType type) => Announced?.Invoke(type);

    internal void Zoom() => Zoomed?.Invoke();
}
