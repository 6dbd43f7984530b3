namespace Orvane;

/// <summary>How a party raid ended.</summary>
public sealed partial class Popup_RaidResult : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long mapID, DungeonResult result) { }
}
