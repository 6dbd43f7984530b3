using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The running events and the player's packages: a tab for each, and the page of the chosen one.</summary>
public sealed partial class Popup_Events : UIPopup
{
    /// <summary>The kinds of page.</summary>
    public enum EventType
    {
        UNKNOWN, ACHIEVEMENTS, PACKAGE, ADVERTISE, POINT_SHOP, SPAWN_PET_MILEAGE, ACHIEVEMENTS_SIMPLE, TICKET_GACHA,
        ACHIEVEMENTS_LINEAR, SEASONPASS_0, FIXED_TABLE_COLOR, LINEAR_DYNAMIC, GRID, SEQUENCE_ACHIEVEMENT, MONTHLY_ATTENDANCE,
        CROSS_PROMOTION,
    }

    public enum SelectType { EVENT, PACKAGE }

    readonly List<TEvent> _eventList = [];
    readonly List<TPackage> _packageList = [];
    bool needRefreshByEventAchievement, hasList;
    long _outsideOpenedID = -1;

    /// <summary>The connection-time event whose seconds are counted on, and since when.</summary>
    (TEvent? Event, double Since) connectTime;

    static LoginResult Login => MyPlayer.Get()?.gs_loginResult ?? new();

    /// <summary>Opens the window, or turns the open one to the event.</summary>
    public static Popup_Events Show(ORDER order = ORDER.UI_NORMAL, long? eventID = null)
    {
        var window = Shell.GetPopup<Popup_Events>() ?? Shell.ShowPopup<Popup_Events>(order: order);
        if (eventID is { } id)
            window.SelectEventByID(id, needRefresh: true);
        return window;
    }

    /// <summary>False for the kinds that have no tab.</summary>
    public static bool MayList(TEvent e) => ResourceEvent.Get(e.param_1) is
    {
        type: not (PlayEventType.UNKNOWN_TYPE or (>= PlayEventType.ITEM_UPGRADE_FESTIVAL and <= PlayEventType.SEASON_AVATAR_SET)),
    };

    public void SetOutsideOpenedEventID(long eventId) => _outsideOpenedID = eventId;

    public void SetNeedRefreshByEventAchievement(bool need) => needRefreshByEventAchievement = need;

    public void RequestUpdate() => Ask(new GetEvents(), ReceiveList, AskOptions.AnyStatus, onFailed: Hide);

    public long GetCurrentConnectingTimeEventTimer(long event_id) => connectTime.Event?.id == event_id
        ? connectTime.Event.play_counter / 1000 + 1 + (long)(Time.Unscaled - connectTime.Since)
        : 0;

    public override void Refresh()
    {
        if (!hasList)
            return;
        _packageList.Clear();
        _packageList.AddRange(Login.packages.OrderBy(static package => package.id));
        _eventList.Clear();
        _eventList.AddRange(Login.events.Where(IsListed).OrderBy(PlaceOf).ThenBy(static e => e.id));
        if (_eventList.Count + _packageList.Count == 0)
        {
            Hide();
            return;
        }

        var timed = _eventList.Find(static e => e.type == (int)PlayEventType.CONNECTING_TIME);
        if (timed != connectTime.Event)
            connectTime = (timed, Time.Unscaled);
        FillTabs();
        if (SelectedEvent == null && SelectedPackage == null)
            selection = _eventList.Count > 0 ? (SelectType.EVENT, _eventList[0].id) : (SelectType.PACKAGE, _packageList[0].id);
        RefreshPage();
    }

    public override void Hide()
    {
        base.Hide();
        Panel_MainMenu.Get()?.Refresh();
        Panel_Menu_Buttons.Get()?.Refresh();
    }

    /// <summary>A page's request for the list, after a claim: a failure leaves the window as it is.</summary>
    internal void Reload() => Ask(new GetEvents(), reply =>
    {
        Store(reply.events);
        Refresh();
    }, AskOptions.Silent);

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        RequestUpdate();
    }

    /// <summary>Also when the player is back, who may have bought something without a reply.</summary>
    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void LoadReceipts()
    {
        if (Login.events.Exists(static e => (PlayEventType)e.type is PlayEventType.ADVERTISE_ITEM or PlayEventType.POINT_SHOP))
            ItemManager.Get().RequestTShopReceipts(Refresh, enableAutoReset: false);
    }

    static void Store(List<TEvent> events)
    {
        Login.events.Clear();
        Login.events.AddRange(events);
    }

    /// <summary>An event whose record has no order comes last.</summary>
    static long PlaceOf(TEvent e) => ResourceEvent.Get(e.param_1) is { order: not -1 } data ? data.order : long.MaxValue;

    /// <summary>Runs after every reply to <see cref="RequestUpdate"/>, unless that has closed the window.</summary>
    partial void RequestCrossPromotionEvents();

    bool IsListed(TEvent e) => MayList(e) && ResourceEvent.Get(e.param_1) switch
    {
        { type: PlayEventType.ADVERTISE_ITEM } advert => advert.itemIDs.Count == 0 || CheckEnableAdvertise(e),
        ResourceEventWelcomeback gifts =>
            gifts.welcomeBackRewards.Any(step => step.Key <= e.day_counter) || e.badge_key >= 0 || e.show_badge,
        _ => true,
    };

    void ReceiveList(GetEvents.Result reply)
    {
        if (StatusCode.IsSuccess(reply.status))
        {
            Store(reply.events);
            ShowContents();
        }
        else if (!hasList)
        {
            Hide();
            Shell.HandleCommonStatus(reply.status);
        }
        needRefreshByEventAchievement = true;
        if (IsOpen)
            RequestCrossPromotionEvents();
    }

    void ShowContents()
    {
        bool isFirst = !hasList;
        hasList = true;
        contents!.SetActive(true);
        if (_outsideOpenedID >= 1)
            selection = (SelectType.EVENT, _outsideOpenedID);
        _outsideOpenedID = -1;
        _isShowEventTab = true;
        _isShowPackageTab = true;
        Refresh();
        LoadReceipts();
        if (isFirst && IsOpen)
            RevealSelectedTab();
    }

    // The window outlasts a lost connection, and the return brings new records.
    [OnEvent(MY_EVENT_UPDATED, MY_EVENT_CURRENCY_UPDATED, MY_PACKAGE_UPDATED, MY_PLAYER_LOGGED_IN)]
    void FollowEvents() => Refresh();

    [OnEvent(KIVO_ACCOUNT_LINKED)]
    void FollowAccount() => RequestUpdate();

    [OnEvent(MY_EVENT_ACHIEVEMENT_UPDATED)]
    void FollowMissions()
    {
        if (needRefreshByEventAchievement)
            Refresh();
        else
            FillTabs();
        needRefreshByEventAchievement = false;
        _selectedPage?.RefreshByUpdatedAchievement();
    }
}
