namespace Orvane;

/// <summary>What anybody may know about a clan.</summary>
public sealed partial class Popup_ClanInfo : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long clanID) => NotYet.Say();
}
