namespace Orvane;

/// <summary>The settings that are stored for each character.</summary>
public static partial class GameSettingsWithPlayer
{
    // Not built yet: stored settings.
    public static void SetPlayerID(long playerID) { }
}
