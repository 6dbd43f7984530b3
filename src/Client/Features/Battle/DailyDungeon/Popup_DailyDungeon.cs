/*
 * Lets the player pick a weekday and a difficulty, shows the map that belongs to the pair, and
 * joins it for tickets. OnCreated chooses the first pair; later choices change selectDay or
 * selectDiff and call Refresh. Refresh redraws the day list and the locks on the tabs, then
 * SetData looks up resMap and fills the details from it. Joining and buying tickets read resMap,
 * so they act on the map last shown. Player and achievement events, and a new date seen in
 * OnFrame, also lead to Refresh.
 */
namespace Orvane;

/// <summary>The dungeons of the week: choose a day and a difficulty, and enter alone for a ticket.</summary>
public sealed class Popup_DailyDungeon : DungeonPopup
{
    /// <summary>
    /// The level a day's row shows when the chosen difficulty has no map on that day.
    /// </summary>
    const int LevelWithoutMap = 30;
    const float OtherDaysAlpha = 0.6f;

    // Tutorials point at these.
    public readonly TicketBar consumeTicket = null!;
    public readonly UITabManager tabDifficulty = null!;
    public readonly RewardStrip tableRewards = null!, tableTodayRewards = null!;
    public readonly SceneObject objAchievement = null!;
    public readonly Button btShowAchievement = null!;
    public readonly UITableView scrollDailyList = null!;
    public readonly CostButton btJoin = null!;

    readonly Label txtTitle = null!, txtDesc = null!, txtLimitLevel = null!, txtClosed = null!, txtNone = null!;
    readonly SceneObject details = null!, objTodayRewards = null!;
    readonly DailyBackGround backGround = null!;
    readonly AchievementGauge gaugeProgress = null!;
    int selectDay, selectDiff;
    DateTime shownOn;
    ResourceMap? resMap;
    ResourceAchievement? resAchData;

    static int[] OpenDays => GameData.Get().GetIntArray("OpenDailyDungeon");

    static int Level => MyPlayer.Get()?.GetPlayerLevel() ?? 0;

    public static void Show(Action? onOpened) => Shell.ShowPopup<Popup_DailyDungeon>(callback: onOpened);

    /// <summary>The difficulty of the map that was entered last. Sunday's maps are not considered.</summary>
    public static int GetDefaultDifficulty()
    {
        if (MyPlayer.Get() is not { } player)
            return 0;
        int last = player.LastMapID(Room.Mode.DAILY_DUNGEON);
        // Looks through days 2 to 7, Monday to Saturday. IndexOf gives the map's place in a day's
        // list, which is its difficulty, or -1 if it isn't there: the third map of any of these
        // days gives 2. If no day has it, the result is 0, the first difficulty.
        return Enumerable.Range(2, 6).Select(day => Array.IndexOf(MapsOf(day), last)).FirstOrDefault(static place => place >= 0);
    }

    /// <param name="day">From 1 for Sunday.</param>
    public void ChangeSelectDay(int day)
    {
        selectDay = day;
        Refresh();
    }

    public void OnChangeDifficulty(int select)
    {
        selectDiff = select;
        // Without callBack: false the tab could call OnDifficultyTab, which leads back here.
        tabDifficulty.SetCurrentIndex(select, callBack: false);
        Refresh();
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_ACHIEVEMENT_UPDATED)]
    public override void Refresh()
    {
        // OnFrame compares against this date. If it were not stored here, every frame after
        // midnight would refresh again.
        shownOn = GameTime.Get().Cached_NowLocal.Date;
        RefreshAutoSkipCutsceneToggle();
        // Chosen is a row, not a day number: with open days 2, 4 and 6, day 4 is row 1.
        scrollDailyList.Chosen = Array.IndexOf(OpenDays, selectDay);
        scrollDailyList.Show(OpenDays, FillDay, ChangeSelectDay);
        // Comparing with the level of a missing map gives false, so a difficulty without a map
        // shows no lock.
        foreach (var (difficulty, button) in tabDifficulty.buttons.Index())
            button.Object.Find("Lock")?.SetActive(Level < MapOf(selectDay, difficulty)?.minLevel);
        SetData();
    }

    public void SetData()
    {
        resMap = MapOf(selectDay, selectDiff);
        details.SetActive(resMap != null);
        txtNone.SetActive(resMap == null);
        RefreshTicketInfo();
        // Off before the early return, so that a day without a map can't be joined.
        btJoin.Interactable = false;
        if (resMap is not { } map)
            return;

        bool isOpenToday = MapRule.CheckMapLimitDay(map.id);
        backGround.SetImage(map);
        txtTitle.Text = map.name;
        txtDesc.Text = map.desc;
        txtLimitLevel.ShowNeededLevel(map);
        txtClosed.SetActive(!isOpenToday);
        // The first pack alone is shown. A list that is null or empty clears the strip.
        tableRewards.Show(map.rewardPackIDs is [var pack, ..] ? RunRewards.PossibleRewards(pack) : []);
        if (objTodayRewards.SetActiveReturn(MapRule.CheckMapRewardDay(map)))
            tableTodayRewards.Show(RunRewards.PossibleRewards(map.rewardPackID_Day));
        // Without a player the last comparison is null == false, which is false, and the button
        // stays off.
        btJoin.Interactable = isOpenToday && Level >= map.minLevel && MyPlayer.Get()?.IsWaitMatching() == false;
        if (objAchievement.SetActiveReturn(resAchData != null))
            gaugeProgress.Show(resAchData!);
    }

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public void RefreshTicketInfo()
    {
        consumeTicket.Show(EntryTicket.DailyDungeon);
        // Shows the cost of one ticket while no map is chosen.
        EntryTicket.DailyDungeon.ShowCost(btJoin, resMap?.ticketCount ?? 1, "UI_Entry", "UI_Free");
    }

    public void OnJoin()
    {
        if (resMap != null && EntryTicket.CheckMayEnterAlone())
            EntryTicket.DailyDungeon.Join(resMap, OnAllCancel);
    }

    public void OnBuyTicket()
    {
        if (resMap != null)
            Popup_BuyTicket.Show(resMap.ticketID, ResourceItem.Get(resMap.ticketID)?.buyShopItemID ?? 0, stepPrice: true);
    }

    public void OnBonusReward()
    {
        // Closes a prize window that is already open, so that two don't stack.
        Shell.HideAllPopupByType<Popup_DailyDungeonAch>();
        Shell.ShowPopup<Popup_DailyDungeonAch>().Initialize(resAchData);
    }

    public override void OnAllCancel()
    {
        Shell.HideAllPopups();
        CloseHubs();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        // DayOfWeek counts from 0 for Sunday, while the days here count from 1: Wednesday is 3 + 1
        // = 4.
        int today = (int)GameTime.Get().NowLocal.DayOfWeek + 1;
        // If today is not among the open days, the first open one is chosen.
        selectDay = OpenDays.Contains(today) ? today : OpenDays.FirstOrDefault();
        selectDiff = GetDefaultDifficulty();
        // Null if no achievement has the tag; SetData then hides the achievement's part.
        resAchData = ResourceManager.Get().allAchievements
            .FirstOrDefault(static one => one.ContainsTag(ResourceTag.DAILYDUNGEON_PLUS));
        Popup_Achievements.RequestAchievementList();
    }

    /// <summary>The player's midnight opens other maps. Nothing tells of it where the game's own day turns at another hour.</summary>
    protected override void OnFrame()
    {
        if (GameTime.Get().Cached_NowLocal.Date != shownOn)
            Refresh();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        tabDifficulty.SetCurrentIndex(selectDiff, callBack: false);
        ShowChosenDay();
        PlatformManager.Get().ShowPlacement("enterdailydungeon", "_1", "_2");
    }

    protected override void OnOrientationChanged()
    {
        base.OnOrientationChanged();
        this.WaitForFrame(ShowChosenDay);
    }

    static int[] MapsOf(int day) => GameData.Get().GetIntArray($"DailyDungeonMaps_{day}");

    /// <summary>
    /// A difficulty outside the day's list gives map id 0. Callers must expect null, which they
    /// treat as a day without a map.
    /// </summary>
    static ResourceMap? MapOf(int day, int difficulty) => ResourceMap.Get(MapsOf(day).ElementAtOrDefault(difficulty));

    void ShowChosenDay()
    {
        // The rows need their places before the list can scroll to one of them.
        Object.LayOutNow();
        scrollDailyList.ScrollToRow(Math.Max(0, Array.IndexOf(OpenDays, selectDay)));
    }

    void OnDifficultyTab() => OnChangeDifficulty(tabDifficulty.CurrentIndex);

    void FillDay(int day, SceneObject cell)
    {
        // Uses the chosen difficulty, so changing it alters the level and boss in every row.
        var map = MapOf(day, selectDiff);
        // The text has one argument for the short form of the day and one for its full name.
        string weekDay = $"WeekDay_{day}".L();
        string dayName = "Popup_Travel_DailyDungeonName".L(weekDay.Head(2), weekDay);
        cell.Get<Label>("Lv_Name")!.Text = $"{"PlayerLevel_F".L(map?.minLevel ?? LevelWithoutMap)} {dayName}";
        cell.Get<Label>("BossName")!.Text = map?.bossName ?? "";
        // A day without a map shows neither the lock nor the reward mark.
        cell.Find("Locked")!.SetActive(map != null && !MapRule.CheckMapLimitDay(map.id));
        cell.Find("Reward")!.SetActive(map != null && MapRule.CheckMapRewardDay(map));
        cell.Get<Image>("Reward")!.Alpha = day == selectDay ? 1 : OtherDaysAlpha;
    }
}
