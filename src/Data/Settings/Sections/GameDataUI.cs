namespace Orvane;

/// <summary>The section for screen settings. It has no values; that it exists tells that the settings are loaded.</summary>
public sealed class GameDataUI
{
    public static GameDataUI GetInstance() => new();
}
