namespace Orvane;

/// <summary>The banner that names who has won a fight in the arena.</summary>
public sealed partial class Popup_InfiniteArenaKills : UIPopup
{
    // Not built yet: the screen.
    public static void Show(string name) { }
}
