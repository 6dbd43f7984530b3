namespace Orvane;

/// <summary>Asks how many of a stack are meant.</summary>
public sealed partial class Popup_ItemCount2 : UIPopup
{
    // Not built yet: the screen.
    public static void Show(string title, ResourceItem item, string text, int count, int maxCount, Action<int> onChosen) { }
}
