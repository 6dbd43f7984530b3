/*
 * Sends friendship points to one friend or to those who have had none today, and leads to the shop
 * that takes them. Both ways end in SendPoints, which puts the ids into one request and, on the
 * reply, fetches the friends again before it runs the caller's next step. RefreshFriendship and
 * FillSendButton set the buttons from the same counts and marks that the click handlers check.
 */
namespace Orvane;

// Friendship points, and the shop that takes them.
public sealed partial class Popup_Friends
{
    const string SendSound = "sfx_ui_friend_send";

    readonly Button btSendFriendshipToAll = null!, btShop = null!;
    readonly Label txtCanSend = null!;

    /// <summary>What friendship points can buy outside the premium shop.</summary>
    public IReadOnlyList<ResourceItem> _resItems { get; private set; } = [];

    /// <summary>In the order shown.</summary>
    static IEnumerable<TPlayer> NotSentTo =>
        Friends.GetFriends().Where(static player => player.friend is { already_send_friendship_point_today: false });

    public void OnSendFriendshipPoint(TPlayer tplayer)
    {
        PlayClick();
        if (RefusesGuest())
            return;
        if (tplayer.friend?.already_send_friendship_point_today == true)
            Explain("Alert_SendFriendship_AlreadySent");
        else
            SendPoints([tplayer], null);
    }

    public void OnSendFriendshipToAll()
    {
        PlayClick();
        // The order decides which message appears: a guest with no sends left is told about the
        // count, not about linking an account.
        if (Friends.gs_remainedSendCount < 1)
            Explain("Alert_SendFriendshipToAll_NoRemainedSendCount");
        else if (!NotSentTo.Any())
            Explain("Alert_SendFriendshipToAll_NoAvailableCount");
        else if (!RefusesGuest())
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "UI_SendAll".L(), "Popup_Friends_SendToAll_Desc".L(), SendToAll)
                .SetDeed("UI_Send");

        void SendToAll()
        {
            // The targets are chosen on confirmation, not when the question appears. They are
            // fixed in an array because NotSentTo is worked out anew at each read, and the message
            // needs the number sent. With 3 sends left and 5 friends waiting, the first 3 in the
            // list get points and the message says 3.
            TPlayer[] targets = [.. NotSentTo.Take(Friends.gs_remainedSendCount)];
            SendPoints(targets, () =>
                Shell.ShowAlert(Popup_Alert.Type.OK, "UI_SendAll".L(), "Popup_Friends_SendToAll_Success_F".L(targets.Length)));
        }
    }

    public void OnFriendshipShop()
    {
        PlayClick();
        Popup_CashShop.ShowCategory(GameData.SHOP?.SHORTCUT_SHOP_FRIEND_MAIN_KEY);
    }

    /// <summary>
    /// A visible item stays listed unless it may be owned only once and the bag holds it. Sets are
    /// the exception: with a maxCount of 3, one stays while 2 are held and goes at 3. Without a
    /// player nothing counts as held.
    /// </summary>
    static List<ResourceItem> ListShopItems() => ResourceManager.Get().GetItemsByTag(ResourceTag.TAB_FRIENDSHIP_ITEM).FindAll(
        static item => item.visible
            && (!item.onlyOne || MyPlayer.Get()?.GetBagItem(ItemIDs.CABINET_BAG, item.id) is not { } held
                || (item.type == ResourceItemType.SET && held.count < item.maxCount)));

    static void Explain(string key) => Shell.ShowAlert(Popup_Alert.Type.OK, key.L());

    /// <summary>A guest may not send points, and is shown the way to link an account.</summary>
    static bool RefusesGuest()
    {
        // True means that the alert is already up, so the caller has to stop without sending or
        // showing anything more.
        if (!PlatformManager.Get().IsGuestLoginKivo())
            return false;
        Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_Cannot_SendFriendship_Guest".L(), OpenSettings)
            .SetDeed("Alert_OK_KivoLogin");
        return true;

        static void OpenSettings()
        {
            // The popups are closed first, as the settings would otherwise be closed with them.
            Shell.HideAllPopups();
            Popup_Settings.Show();
        }
    }

    void SendPoints(TPlayer[] targets, Action? then)
    {
        var request = new SendFriendship();
        request.targetIDs.AddRange(targets.Select(static target => target.id));
        Ask(request, _ =>
        {
            SendGetFriends();
            Shell.PlaySE(SendSound);
            then?.Invoke();
        });
    }

    void RefreshFriendship()
    {
        bool isNormal = _type == UI_TYPE.TYPE_NORMAL;
        btShop.SetActive(isNormal);
        btSendFriendshipToAll.SetActive(isNormal);
        // Mirrors the first two checks in OnSendFriendshipToAll, so a change to one belongs in the
        // other as well.
        btSendFriendshipToAll.Interactable = Friends.gs_remainedSendCount > 0 && NotSentTo.Any();
        txtCanSend.SetActive(isNormal);
        txtCanSend.Text =
            "Popup_Friends_Reset_Info".L(Friends.gs_remainedSendCount, GameData.PLAYER.MAX_FRIENDSHIP_POINT_SENDING_COUNT);
    }

    void FillSendButton(TPlayer friend, Button button)
    {
        // A player without a friend record counts as not sent to here, while NotSentTo leaves such
        // a player out.
        bool isSent = friend.friend?.already_send_friendship_point_today == true;
        button.Interactable = !isSent;
        button.Text = (isSent ? "UI_SendComplete" : "UI_Send").L();
        button.Click = () => OnSendFriendshipPoint(friend);
    }
}
