namespace Orvane;

/// <summary>Celebrates an accepted proposal.</summary>
public sealed partial class Popup_Engagement : UIPopup
{
    // Not built yet: the screen.
    public static void Show(string proposer, string partner) { }
}
