namespace Orvane;

/// <summary>The map of the world, and of each place in it.</summary>
public sealed partial class Popup_WorldMap : UIPopup
{
    // Not built yet: the screen.
    public static void ShowDetail() => NotYet.Say(NotYet.Feature.WorldMap);

    public static void ShowWorld() => NotYet.Say(NotYet.Feature.WorldMap);
}
