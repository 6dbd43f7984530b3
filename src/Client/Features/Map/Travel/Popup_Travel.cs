namespace Orvane;

/// <summary>Where the player can travel to.</summary>
public sealed partial class Popup_Travel : UIPopup
{
    // Not built yet: the screen.
    public static void Show() => NotYet.Say(NotYet.Feature.Other);
}
