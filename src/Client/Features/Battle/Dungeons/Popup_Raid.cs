namespace Orvane;

/// <summary>The raids, and the way into one.</summary>
public sealed partial class Popup_Raid : UIPopup
{
    // Not built yet: the screen.
    public static void Show(bool isClanRaid, long mapID, bool isHard, Action? opened) { }
}
