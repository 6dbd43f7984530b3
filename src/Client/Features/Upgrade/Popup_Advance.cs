namespace Orvane;

/// <summary>Upgrades, enchants, promotes and repairs items.</summary>
public sealed partial class Popup_Advance : UIPopup
{
    // Not built yet: the screen, on the tab of that index and without its change callback.
    public static void Show(int tab) => NotYet.Say();

    // Not built yet: the marks on items that can be promoted.
    public static void ClearCanPromoteItem() { }

    public static void AddCanPromoteItem(long itemID) { }

    public static void RemoveCanPromoteItem(long itemID) { }

    /// <summary>Marks all of the game bag that can be promoted.</summary>
    public static void MarkPromotableItems() { }
}
