namespace Orvane;

/// <summary>The dungeons of the day.</summary>
public sealed class Popup_DailyDungeon : UIPopup
{
    // Not built yet: the screen.
    public static void Show(Action? onOpened) => NotYet.Say();
}
