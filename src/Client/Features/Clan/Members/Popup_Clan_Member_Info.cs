/*
 * Shows one member's name and level with the actions open to the player: befriend, follow, view or
 * expel. Initialize stores the member and RefreshUI sets the buttons; expelling asks first, then
 * reloads the parent window if it is still open.
 */
namespace Orvane;

/// <summary>A card with what one can do about one member.</summary>
[Unused]
public sealed class Popup_Clan_Member_Info : ClanPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Button btAddFriend = null!, btBan = null!;
    TPlayer tplayer = new();
    bool isMaster;
    Popup_Clan? parent;

    /// <summary>
    /// Escaped because the name goes into rich text, where its characters could be read as markup.
    /// </summary>
    string MemberName => RichText.Escape(tplayer.@public?.name ?? "");

    public void Initialize(TPlayer tplayer, bool isMaster, Popup_Clan? parent)
    {
        this.tplayer = tplayer;
        this.isMaster = isMaster;
        this.parent = parent;
        RefreshUI();
    }

    public void RefreshUI()
    {
        // Also the callback of a friend request, which may come back after the popup has closed.
        if (!IsOpen)
            return;
        header.SetHeaderText($"Lv.{tplayer.@public?.level} {MemberName}");
        // Without a player the lookup gives null, which equals neither false nor true, so the
        // button is hidden here and disabled below.
        btAddFriend.SetActive(MyPlayer.Get()?.friend.IsFriend(tplayer.id) == false);
        btAddFriend.Interactable = MyPlayer.Get()?.friend.CanRequestFriend(tplayer.id) == true;
        btBan.SetActive(isMaster);
    }

    public void OnAddFriend()
    {
        PlayClick();
        MyPlayer.Get()?.friend.SendRequestFriend(tplayer, RefreshUI);
    }

    public void OnFollow()
    {
        PlayClick();
        Ask(new FollowFriend { playerID = tplayer.id }, options: AskOptions.Alert | AskOptions.ShowSuccess);
    }

    public void OnPlayerInfo()
    {
        PlayClick();
        Popup_PlayerInfo.Show(tplayer.id);
    }

    public void OnBanClanMember()
    {
        PlayClick();
        Shell.ShowQuestionOnTop("Alert_BanMember".L(MemberName), () => Ask(new BanClanMember { playerID = tplayer.id }, _ =>
        {
            if (parent is { IsOpen: true })
                parent.RequestUpdate();
            Shell.ShowAlert(Popup_Alert.Type.OK, "Clan_Member_Expelled_F".L(MemberName));
        }, AskOptions.Alert)).SetDeed("Clan_Member_Expel");
    }
}
