/*
 * Gives housing popups the logged-in player's housing manager, and opens guest books as a tab of
 * the player info popup.
 */
namespace Orvane;

/// <summary>A screen about houses.</summary>
public abstract class HousingPopup : UIPopup
{
    protected static PlayerHousingManager Housing => PlayerHousingManager.Get();

    protected static void ShowGuestBook(long ownerID) =>
        Popup_PlayerInfo.Show(ownerID, contentsTab: Popup_PlayerInfo.Tab.GUESTBOOK);
}
