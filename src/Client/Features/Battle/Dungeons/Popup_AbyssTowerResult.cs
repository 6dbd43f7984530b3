namespace Orvane;

/// <summary>How a floor of the abyss tower ended.</summary>
public sealed partial class Popup_AbyssTowerResult : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long mapID, DungeonResult result) { }
}
