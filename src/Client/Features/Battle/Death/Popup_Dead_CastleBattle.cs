namespace Orvane;

/// <summary>What a player who fell in a castle battle can do.</summary>
public sealed partial class Popup_Dead_CastleBattle : UIPopup
{
    // Not built yet: the screen, which replaces any open one of its class.
    public static void Show(ShowUnitDead death) { }
}
