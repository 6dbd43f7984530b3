namespace Orvane;

/// <summary>How a daily dungeon ended.</summary>
public sealed partial class Popup_DailyDungeonResult : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long mapID, DungeonResult result) { }
}
