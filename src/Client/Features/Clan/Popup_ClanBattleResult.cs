namespace Orvane;

/// <summary>How a clan battle ended.</summary>
public sealed partial class Popup_ClanBattleResult : UIPopup
{
    // Not built yet: the screen.
    public static void Show(TRoom room) { }
}
