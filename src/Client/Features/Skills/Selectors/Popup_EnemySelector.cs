namespace Orvane;

/// <summary>Lets the player pick an enemy for a skill.</summary>
public sealed partial class Popup_EnemySelector : UIPopup
{
    // Not built yet: the screen.
    public static void GetInstance(long skillDataID) { }
}
