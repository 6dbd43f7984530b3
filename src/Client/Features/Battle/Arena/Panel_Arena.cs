namespace Orvane;

/// <summary>The arena's part of the HUD.</summary>
public sealed partial class Panel_Arena : EventBehaviour
{
    // Not built yet: the arena.
    public static Panel_Arena? Get() => null;

    public void ShowRespawnTimer(int seconds) { }

    public void ShowKillEffect(string firstLine, string secondLine) { }
}
