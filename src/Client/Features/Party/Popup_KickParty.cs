namespace Orvane;

/// <summary>The vote on removing a member from the party.</summary>
public sealed partial class Popup_KickParty : UIPopup
{
    // Not built yet: the screen.
    public static void Show(string text, long playerID) { }
}
