namespace Orvane;

/// <summary>Sells entry tickets.</summary>
public sealed partial class Popup_BuyTicket : UIPopup
{
    // Not built yet: the screen.
    public static void Show(long ticketID, long productID, bool stepPrice, Action<int>? callback) => NotYet.Say();
}
