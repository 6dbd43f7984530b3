namespace Orvane;

/// <summary>What a fallen player can do.</summary>
public sealed partial class Popup_Dead : UIPopup
{
    // Not built yet: the screen, which replaces any open one of its class.
    public static void Show(ShowUnitDead death) { }
}
