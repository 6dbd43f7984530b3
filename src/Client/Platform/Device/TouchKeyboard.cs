namespace Orvane;

/// <summary>The keyboard on the screen. A desktop has none: the ordinary text field serves, and nothing is covered.</summary>
public static class TouchKeyboard
{
    public static bool isSupported => false;

    public static bool visible => false;

    public static int height => 0;
}
