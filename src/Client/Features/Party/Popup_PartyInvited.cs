namespace Orvane;

/// <summary>An invitation to a party.</summary>
public sealed partial class Popup_PartyInvited : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long partyID, string text, int seconds) { }
}
