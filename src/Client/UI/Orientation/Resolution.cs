namespace Orvane;

/// <summary>The size of the screen.</summary>
[Unused]
public static class Resolution
{
    /// <summary>In pixels.</summary>
    public static Vector2 GetScreenWidthAndHeight() => Stage.Current.Window.Size;
}
