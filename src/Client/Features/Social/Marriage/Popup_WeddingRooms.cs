namespace Orvane;

/// <summary>The weddings that can be visited.</summary>
public sealed partial class Popup_WeddingRooms : UIPopup
{
    // Not built yet: the screen.
    public static void Show() => NotYet.Say(NotYet.Feature.Other);
}
