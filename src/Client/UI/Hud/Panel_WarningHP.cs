namespace Orvane;

/// <summary>The red rim of the screen while the player is close to death.</summary>
public sealed partial class Panel_WarningHP : Component
{
    // Not built yet: the rim.
    public static Panel_WarningHP? Get() => null;
}
