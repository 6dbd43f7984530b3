namespace Orvane;

/// <summary>How a clan raid ended.</summary>
public sealed partial class Popup_RaidResult_Clan : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long mapID, DungeonResult result) { }
}
