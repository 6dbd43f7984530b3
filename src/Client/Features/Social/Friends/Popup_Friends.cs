namespace Orvane;

/// <summary>The friends window: the list, the open requests and the search. This part loads and switches them.</summary>
public sealed partial class Popup_Friends : UIPopup
{
    public enum TAB_TYPE { TAB_FRIENDS, TAB_FOLLOWERS, TAB_ADD }

    public enum UI_TYPE { TYPE_NORMAL, TYPE_SELECT_DELETE, TYPE_SELECT_INVITE }

    readonly UITabManager tab = null!;
    readonly SceneObject innerContent = null!, foot = null!, shop = null!;
    Action<TPlayer>? _callback;
    UI_TYPE _type;

    static PlayerFriendManager Friends => MyPlayer.Get()!.friend;

    /// <summary>Somebody has asked or accepted since the requests were last looked at.</summary>
    static bool HasNews => MyPlayer.Get()?.gs_loginResult.badgeFriends == true;

    TAB_TYPE CurrentTab => (TAB_TYPE)tab.CurrentIndex;

    /// <summary>Opens it in its normal mode, in place of any that is open.</summary>
    public static Popup_Friends Show() => Shell.Reopen<Popup_Friends>();

    /// <param name="showInvites">Whether friends may be invited to the party from here.</param>
    /// <param name="callback">Gets the friend who is picked in select mode.</param>
    public void Initialize(bool showInvites, UI_TYPE type, Action<TPlayer>? callback)
    {
        this.showInvites = showInvites;
        _type = type;
        _callback = callback;
        tab.SetActive(type == UI_TYPE.TYPE_NORMAL);
        _resItems = ListShopItems();
        Refresh();
    }

    public override void Refresh()
    {
        if (!IsOpen || MyPlayer.Get() is not { } player)
            return;
        // Each form of the window has a margin of its own, which leaves room for the tabs.
        if (!tab.Object.ActiveSelf)
            innerContent.Box.Margin = default;
        foot.SetActive(_type != UI_TYPE.TYPE_SELECT_INVITE);
        shop.SetActive(tab.Object.ActiveSelf && CurrentTab != TAB_TYPE.TAB_FRIENDS);
        tab.BadgeActive((int)TAB_TYPE.TAB_FOLLOWERS, player.HasNewFriend());
        RefreshList();
        RefreshRequests();
        RefreshSearch();
        RefreshFriendship();
    }

    /// <summary>Without a new list, the last one is shown.</summary>
    public void SendGetFriends(Action? onUpdate = null) =>
        MyPlayer.Get()?.friend.SendGetFriends(() => this.WaitForRelease(() => Reveal(onUpdate)), onFailed: () => Reveal(null));

    public void SendGetRequestFriends(Action? onUpdate = null) => MyPlayer.Get()?.friend.SendGetRequestFriends(() =>
    {
        if (Friends.GetRequestsToMe().Count == 0 && MyPlayer.Get()!.gs_loginResult is { badgeFriends: true } login)
        {
            login.badgeFriends = false;
            Shell.DispatchEvent(GameEventType.MY_BADGE_UPDATED);
        }

        // Others come and go in this list by themselves, and a click on it answers one of them at once.
        this.WaitForRelease(() => Reveal(onUpdate));
    }, onFailed: () => Reveal(null));

    protected override void OnCreated()
    {
        base.OnCreated();
        SetUpSort();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        if (!tab.IsActive)
            tab.Initialize(isTabCallback: false);
        Load();
    }

    /// <summary>Fills what the rows of all three lists share.</summary>
    static void Fill(TPlayer player, SceneObject cell)
    {
        var row = cell.Get<PlayerRow>()!;
        row.Show(player);
        row.SetOnClick(() => Popup_PlayerInfo.Show(player.id));
        if (player.friend?.friend_type == Constants.FriendType.BEST_FRIEND)
            row.SetTag("BEST_FRIEND".L());
    }

    static void Bind(SceneObject cell, string name, Action action) => cell.Get<Button>(name)!.Click = action;

    /// <summary>The manager answers also after the window has closed.</summary>
    void Reveal(Action? then)
    {
        if (!IsOpen)
            return;
        innerContent.SetActive(true);
        Refresh();
        then?.Invoke();
    }

    void OnTabChanged()
    {
        if (_type == UI_TYPE.TYPE_SELECT_DELETE)
            _type = UI_TYPE.TYPE_NORMAL;
        innerContent.SetActive(false);
        if (CurrentTab == TAB_TYPE.TAB_FRIENDS)
        {
            SendGetFriends(() => tableFriends.ScrollsToTop());
        }
        else if (CurrentTab == TAB_TYPE.TAB_FOLLOWERS)
        {
            SendGetRequestFriends(() => tableIncomings.ScrollsToTop());
        }
        else
        {
            inputKeyword.Text = "";
            _searchPlayers = null;
            Reveal(null);
        }
    }

    /// <summary>Also when the connection has come back, for friends may have come and gone meanwhile.</summary>
    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void Load()
    {
        SendGetFriends();
        if (HasNews || CurrentTab != TAB_TYPE.TAB_FRIENDS)
            SendGetRequestFriends();
    }

    [OnEvent(GameEventType.MY_BADGE_UPDATED)]
    void FollowBadge()
    {
        if (HasNews)
            Load();
        else
            Refresh();
    }
}
