namespace Orvane;

/// <summary>The party's entries, the friends and the friendship store in one menu.</summary>
[Unused]
public sealed class Popup_SocialMenu : PartyEntriesMenu
{
    public void OnFriends() =>
        LeadTo(static () => Popup_Friends.Show().Initialize(showInvites: true, Popup_Friends.UI_TYPE.TYPE_NORMAL, null));

    public void OnFriendshipStore()
    {
        PlayClick();
        Popup_CashShop.ShowCategory(GameData.SHOP!.SHORTCUT_SHOP_FRIEND_MAIN_KEY);
    }
}
