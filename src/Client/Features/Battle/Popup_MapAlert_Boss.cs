namespace Orvane;

/// <summary>Announces a boss.</summary>
public sealed partial class Popup_MapAlert_Boss : UIPopup
{
    // Not built yet: the screen.
    public static void Show(Room? room, float seconds) { }
}
