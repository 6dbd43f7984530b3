namespace Orvane;

/// <summary>Lets the player pick an ally for a skill.</summary>
public sealed partial class Popup_AllySelector : UIPopup
{
    // Not built yet: the screen.
    public static void GetInstance(long skillDataID) { }
}
