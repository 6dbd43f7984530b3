namespace Orvane;

/// <summary>Looks for a party for a map.</summary>
public sealed class Popup_PartyMatching : UIPopup
{
    // Not built yet: the screen.
    public static void Show(int mode, long mapID) => NotYet.Say();
}
