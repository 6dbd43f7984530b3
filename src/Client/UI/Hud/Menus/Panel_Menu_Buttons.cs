/*
 * Shows, hides and colours the HUD buttons according to the player, the room, the map and the
 * running events. OnCreated sets a first state, often before there is a player, and keeps the
 * buttons from reacting until Redraw finds one. After that the Follow methods translate game
 * events into the refreshes they concern. Refresh is throttled and ends in Redraw, which covers
 * events and premium; the bag gauge, warnings, housing and NPC buttons are updated directly.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The HUD's buttons that open the menu and the main windows, and the small ones that show when they matter.</summary>
public sealed partial class Panel_Menu_Buttons : EventBehaviour
{
    const float SecondsBetweenRefreshes = 1;
    const float BagWarningFrom = 0.5f, BagAlarmFrom = 0.8f;

    public readonly Button btnMenu = null!;
    public readonly Button btnBag = null!;
    public readonly Button btnChannel = null!;

    readonly Button btnEvent = null!;
    readonly Button btnSeasonPass = null!;
    readonly Button btnPremium = null!;
    readonly Button btnOfferwall = null!;
    readonly Button btnCommunity = null!;
    readonly Button btnNpcInfo = null!;
    readonly Button btnZodiacBattleInfo = null!;
    readonly Button btnCastleBattle = null!;
    readonly Button btnShowHousing = null!;
    readonly Button btnAdminHousing = null!;
    readonly SceneObject btnMenuNew = null!;
    readonly SceneObject btnEventNew = null!;
    readonly SceneObject btnSeasonPassNew = null!;
    readonly Gauge Fill = null!;

    /// <summary>The menu button's symbol while the menu is closed, and while it is open.</summary>
    readonly Symbol[] menuSprites = [];

    /// <summary>
    /// Made on the first Refresh and then kept, because a new one for each call would not know when
    /// the last redraw was.
    /// </summary>
    Throttle? refresher;

    public static Panel_Menu_Buttons? Get() => Scene_Game.FindPanel<Panel_Menu_Buttons>();

    /// <summary>
    /// False without a map, and for a town whose map is tagged to hide the NPC button.
    /// </summary>
    public static bool IsTown() =>
        MapTrips.Here is { } map && map.ContainsTag(ResourceTag.TOWN) && !map.ContainsTag(ResourceTag.HIDE_NPC_UI);

    public void SetNew_BtnMenu(bool isOn) => btnMenuNew.SetActive(isOn);

    public void SetNew_BtnEvents(bool isOn) => btnEventNew.SetActive(isOn);

    public void SetNew_BtnSeasonPass(bool isOn) => btnSeasonPassNew.SetActive(isOn);

    public void SetBtnZodiacBattleInfo(bool isOn) => btnZodiacBattleInfo.SetActive(isOn);

    public void SetBtnCastleBattle(bool isOn) => btnCastleBattle.SetActive(isOn);

    /// <summary>At most once a second, since the player may change in every frame.</summary>
    [OnEvent(MY_EVENT_UPDATED, MY_EVENT_ACHIEVEMENT_UPDATED, MY_UNIT_TOUCHED_UNIT, MY_UNIT_TARGET_SELECTED, HIDE_POPUP)]
    public override void Refresh() => (refresher ??= new(this, SecondsBetweenRefreshes, Redraw)).Request();

    public void RefreshEvents()
    {
        // Before the login result is there, the buttons stay as they are.
        if (MyPlayer.Get()?.gs_loginResult is not { } login)
            return;
        bool hasPackageReward = login.packages.Exists(PackageRule.CanGetReward);
        // Still open means that its reward has not been taken yet.
        bool hasOpenPackage = login.packages.Exists(static package => package.state < AchievementState.GOT_REWARD);
        // An open package is enough to show the button but not its dot: with no events and one
        // package without a reward to collect, the button appears unmarked.
        btnEvent.SetActive(login.events.Exists(IsOnDisplay) || hasOpenPackage || hasPackageReward);
        btnSeasonPass.SetActive(login.events.Exists(static e => IsSeasonPass(e) && IsOnDisplay(e)));
        SetNew_BtnEvents(hasPackageReward || login.events.Exists(HasBadge));
        SetNew_BtnSeasonPass(login.events.Exists(static e => IsSeasonPass(e) && HasBadge(e)));
    }

    /// <summary>The player model calls it when the services arrive, which no event tells.</summary>
    public void RefreshPremium() => btnPremium.SetActive(MyPlayer.Get()?.HasPremiumService() == true);

    [OnEvent(MY_BAG_CAPACITY_UPDATED)]
    public void OnRefreshBagFill()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        Fill.Value = (float)player.GetBagItems(ItemIDs.GAME_BAG).Count / player.GetBagCapacity(ItemIDs.GAME_BAG);
        // Both limits are exclusive. With 50 places, 25 items are still good, 26 give the warning
        // and 41 the alarm.
        Fill.Get<Panel>()!.Ink = Fill.Value > BagAlarmFrom ? "bad" : Fill.Value > BagWarningFrom ? "warn" : "good";
    }

    [OnEvent(TERRAIN_MAP_OBJECT_COLLIDER_UPDATED)]
    public void RefreshNpcsInfo() => btnNpcInfo.SetActive(IsTown());

    protected override void OnCreated()
    {
        base.OnCreated();
        // Clicks are held back until Redraw finds a player.
        Object.GetOrAdd<CanvasGroup>().Interactable = false;
        btnOfferwall.SetActive(PlatformManager.Get().IsAvailableOfferwall());
        btnCommunity.SetActive(PlatformManager.Get().HasPages());
        // Set directly and not through RefreshShortDurability, so gear that is worn from the start
        // brings no notice yet; FollowField shows it on joining.
        btnShortDurability.SetActive(IsShortEquipmentsDurability());
        btnShortPotion.SetActive(IsShortPotionForAwake());
        btnNpcInfo.SetActive(false);
        RefreshHousingButtons();
        OnRefreshBagFill();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        MyPlayer.Get()?.CheckZodiacBattleState();
        MyPlayer.Get()?.castleBattle.RequestCastleOfClan(false);
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        // The display periods go by the clock, so which buttons belong on screen may have changed
        // while the window was away.
        if (hasFocus)
            Refresh();
    }

    /// <summary>
    /// Goes by the end of the display, not of the event itself. An event that began an hour ago and
    /// is displayed for another hour counts; one whose display has ended does not, even if still
    /// enabled.
    /// </summary>
    static bool IsOnDisplay(TEvent e) =>
        e.is_enabled && GameTime.Get().IsBeforeNow(e.start_at) && GameTime.Get().IsAfterNow(e.display_end_at);

    static bool IsSeasonPass(TEvent e) => e.type == (int)PlayEventType.SEASONPASS_EVENT_0;

    static bool HasBadge(TEvent e) => IsOnDisplay(e) && EventRule.CheckShowBadgeEvent(e);

    void Redraw()
    {
        // Follows the player both ways, so the buttons are blocked again if the player is gone.
        Object.GetOrAdd<CanvasGroup>().Interactable = MyPlayer.Get() != null;
        RefreshEvents();
        RefreshPremium();
    }

    [OnEvent(MY_PLAYER_UPDATED)]
    void FollowPlayer(GameEvent e)
    {
        // One update can carry several subtypes, so each is tested on its own. The job matters for
        // potions because a novice is never warned.
        if (e.subTypes.Contains(MY_PLAYER_GAME_BAG_UPDATED))
            OnRefreshBagFill();
        if (e.subTypes.Contains(MY_PLAYER_JOB_UPDATED) || e.subTypes.Contains(MY_PLAYER_GAME_BAG_UPDATED))
            RefreshShortPotion();
        // Runs for any player update, whatever its subtypes, as does the throttled Refresh after
        // it.
        RefreshShortDurability();
        Refresh();
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowBag(int bagID)
    {
        // The gauge and the durability check read only the game bag, so a change in another bag
        // cannot affect them.
        if (bagID != ItemIDs.GAME_BAG)
            return;
        OnRefreshBagFill();
        RefreshShortDurability();
        RefreshShortPotion();
    }

    [OnEvent(FIELD_JOINED)]
    void FollowField()
    {
        RefreshHousingButtons();
        RefreshNpcsInfo();
        // RefreshShortDurability stays silent while the button is already showing, so this repeats
        // the notice on each field the player joins with worn gear.
        RefreshShortDurabilityNoti(btnShortDurability.IsActive && IsShortEquipmentsDurability());
    }

    [OnEvent(SHOW_MAIN_MENU, HIDE_MAIN_MENU)]
    void FollowMenu(GameEvent e)
    {
        btnMenu.Chosen = e.type == SHOW_MAIN_MENU;
        // Chosen is set just before and picks the symbol: 0 for closed, 1 for open. The array
        // needs both.
        btnMenu.Icon = menuSprites[btnMenu.Chosen ? 1 : 0];
    }

    void RefreshHousingButtons()
    {
        // Within a housing field exactly one of the two shows: the info for a visitor, the admin
        // button for the owner. Elsewhere, or without a room, both are hidden.
        btnShowHousing.SetActive(Room.Get() is { gs_isHousingField: true, gs_isMyField: false });
        btnAdminHousing.SetActive(Room.Get() is { gs_isHousingField: true, gs_isMyField: true });
    }
}
