namespace Orvane;

/// <summary>The banner that opens a match or a battle.</summary>
public sealed partial class Popup_MapAlert_Start : UIPopup
{
    // Not built yet: the screen.
    public static void Show(int mode, ResourceMap? map, double startedAt, float delay, float seconds) { }
}
