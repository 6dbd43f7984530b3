namespace Orvane;

/// <summary>The part of the screen that notches and rounded corners leave free, in pixels from the lower left.</summary>
public static class SafeArea
{
    static Vector2 Screen => Stage.Current.Window.Size;

    /// <summary>In landscape only the left and right insets count.</summary>
    public static Rect Pixels
    {
        get
        {
            var reported = Stage.Current.Window.SafeArea;
            return Stage.Current.IsLandscape ? new(reported.X, 0, reported.Width, Screen.Y) : reported;
        }
    }

    /// <summary>As fractions of the screen.</summary>
    public static Rect Normalized => new(Pixels.Min / Screen, Pixels.Size / Screen);
}
