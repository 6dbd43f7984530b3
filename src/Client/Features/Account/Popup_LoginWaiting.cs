namespace Orvane;

/// <summary>The queue in front of a full server.</summary>
public sealed partial class Popup_LoginWaiting : UIPopup
{
    // Not built yet: the queue, so there is never a ticket.
    public static string? ticketID { get => null; set { } }
}
