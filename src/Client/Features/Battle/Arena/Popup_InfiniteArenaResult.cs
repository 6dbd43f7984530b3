namespace Orvane;

/// <summary>How an arena match ended.</summary>
public sealed partial class Popup_InfiniteArenaResult : UIPopup
{
    // Not built yet: the screen.
    public static void Show(ArenaResultOpen result) { }
}
