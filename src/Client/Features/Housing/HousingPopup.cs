namespace Orvane;

/// <summary>A screen about houses.</summary>
public abstract class HousingPopup : UIPopup
{
    protected static PlayerHousingManager Housing => PlayerHousingManager.Get();

    protected static void ShowGuestBook(long ownerID) =>
        Popup_PlayerInfo.Show(ownerID, contentsTab: Popup_PlayerInfo.Tab.GUESTBOOK);

    /// <summary>Asks for a short name. The prefix leads to the keys of the dialog's three texts.</summary>
    protected static void AskForName(string keyPrefix, Action<string> then)
    {
        const int Longest = 8;
        Shell.ShowPopup<Popup_Input>()
            .Initialize($"{keyPrefix}_Title".L(), (_, name) =>
            {
                then(name);
                return true;
            })
            .SetLimit(Longest)
            .SetDesc($"{keyPrefix}_PlaceHolder".L())
            .SetOKText($"{keyPrefix}_OK".L());
    }

    protected void Click(Action action)
    {
        PlayClick();
        action();
    }
}
