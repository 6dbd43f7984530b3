/*
 * Shows three tabs of achievements and claims their rewards. OnCreated sorts the static
 * achievement data into chains once; OnFirstActivate then asks the server for the player's
 * records, and ReceiveList takes over the stars and calls Refresh, which draws the current tab. A
 * claim goes through SendReceive or SendRecieveAll, which dispatch MY_ACHIEVEMENT_UPDATED after
 * the reply, and FollowUpdate redraws what that touches. Progress lives in the shared player
 * model, while the popup keeps the stars in markedAchList.
 */
using static Orvane.GameEventType;
using ClaimKind = Orvane.Wire.GetAchievementRewardAll.AchievementType;

namespace Orvane;

/// <summary>The daily tasks, the weekly tasks and the titles, with their rewards.</summary>
public sealed class Popup_Achievements : UIPopup
{
    /// <summary>
    /// The values are also the indices of tabCategory, and RefreshMarks counts through them, so
    /// they have to stay consecutive.
    /// </summary>
    public const int TAB_DAILY = 0, TAB_WEEKLY = 1, TAB_CHALLENGE = 2;

    readonly UITabManager tabCategory = null!;
    readonly AchievementList dailyScrollRect = null!, weeklyScrollRect = null!;
    readonly List<DailyRewardCell> lstCompleteRewardCells = [];
    readonly Popup_Achievements_Title panelTitle = null!;
    readonly SceneObject recieveAllFrame = null!;
    readonly Label recieveAllText = null!;
    readonly Button btReceive = null!;

    /// <summary>The stars, each under the id of its chain's first step.</summary>
    readonly Dictionary<int, bool> markedAchList = [];

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    /// <summary>
    /// Removing a star stores false and leaves the key, so counting the entries themselves would
    /// give too many.
    /// </summary>
    public int MarkedCount => markedAchList.Values.Count(static mark => mark);

    int CurrentTab => tabCategory.CurrentIndex;

    /// <summary>What the button at the foot would claim.</summary>
    ClaimKind ShownKind => (CurrentTab, panelTitle.CurrentTab) switch
    {
        (TAB_DAILY, _) => ClaimKind.DAILY,
        (TAB_WEEKLY, _) => ClaimKind.WEEKLY,
        (_, Popup_Achievements_Title.Tab.NORMAL) => ClaimKind.TITLE_NORMAL,
        (_, Popup_Achievements_Title.Tab.CHALLENGE) => ClaimKind.TITLE_CHALLENGE,
        (_, Popup_Achievements_Title.Tab.LIFE) => ClaimKind.TITLE_LIFE,
        _ => ClaimKind.NONE,
    };

    public static void RequestAchievementList() => RequestAchievementList(null);

    public static bool HasTabNewAll() => MyPlayer.Get()?.HasNewAchievement() == true;

    /// <summary>
    /// A daily reward that is due marks the daily tab by itself. Otherwise a listed, completed
    /// achievement has to match the tab in type and tag, such as a ONCE achievement tagged WEEKLY
    /// for the weekly tab; titles need no tag.
    /// </summary>
    public static bool HasTabNew(int tab)
    {
        if (MyPlayer.Get() is not { } player)
            return false;
        if (tab == TAB_DAILY && GameData.PLAYER.ACHIEVEMENT_DAILY_REWARD_IDS.Any(id => IsDue(player.GetAchievement(id))))
            return true;
        // GetData can give null, so IsListed has to come first and turn that away before the type
        // is read.
        return player.CompleteAchievements.Values.Select(static record => record.GetData())
            .Any(data => AchievementRule.IsListed(data) && (tab, data!.type) switch
            {
                (TAB_DAILY, AchievementType.REPEAT) => data.ContainsTag(ResourceTag.DAILY),
                (TAB_WEEKLY, AchievementType.ONCE) => data.ContainsTag(ResourceTag.WEEKLY),
                (TAB_CHALLENGE, AchievementType.TITLE) => true,
                _ => false,
            });
    }

    /// <summary>
    /// Can be called before the popup has opened, in which case the drawing is left to ReceiveList.
    /// The sub-tab is set after the main tab, because OnTabChanged in an open window puts it back
    /// to MAIN.
    /// </summary>
    public Popup_Achievements Initialize(int tabIndex, int subTabIndex)
    {
        tabCategory.SetCurrentIndex(tabIndex);
        if (tabIndex == TAB_CHALLENGE)
            panelTitle.SetTab((Popup_Achievements_Title.Tab)subTabIndex);
        HideTooltips();
        if (IsOpened)
            Refresh();
        return this;
    }

    /// <summary>
    /// Ids that are unknown or do not belong to a title are ignored, and the current tab stays.
    /// </summary>
    public void MoveTabTitleByID(int id)
    {
        if (ResourceManager.Get().GetAchievementByID(id) is not { type: AchievementType.TITLE } title)
            return;
        tabCategory.SetCurrentIndex(TAB_CHALLENGE);
        panelTitle.MoveTo(title);
    }

    // The window outlasts a lost connection, and the return brings new records.
    [OnEvent(MY_PLAYER_LOGGED_IN)]
    public override void Refresh()
    {
        RefreshMarks();
        if (CurrentTab == TAB_DAILY)
        {
            ReloadDailyAchievementCells();
            dailyScrollRect.Reload();
        }
        else if (CurrentTab == TAB_WEEKLY)
        {
            weeklyScrollRect.Reload();
        }
        else
        {
            panelTitle.Refresh(0);
        }
    }

    public void RefreshButtonRecieveAll()
    {
        var kind = ShownKind;
        recieveAllFrame.SetActive(kind != ClaimKind.NONE);
        recieveAllText.Text = kind switch
        {
            ClaimKind.DAILY => "Popup_Achievements_ResetTime_Daily".L(),
            ClaimKind.WEEKLY => "Popup_Achievements_ResetTime_Weekly".L(),
            _ => "",
        };
        // Enabled when at least one finished, unclaimed record is of the shown kind; without a
        // player the comparison with null gives false.
        btReceive.Interactable = MyPlayer.Get()?.Achievements.Values
            .Any(record => IsDue(record) && AchievementRule.IsOfKind(record.GetData(), kind)) == true;
    }

    public void SendReceive(long id)
    {
        PlayClick();
        // The update is published from the reply callback, when the model already has the new
        // record, and reaches this popup again through FollowUpdate.
        this.ClaimAchievement(id, () => PublishUpdate((int)id), AskOptions.Silent);
    }

    public void SendRecieveAll(ClaimKind type) =>
        this.ClaimAchievements(new() { type = type }, static () => PublishUpdate(0), AskOptions.Silent);

    public void OnReceiveAll()
    {
        if (ShownKind != ClaimKind.NONE)
            SendRecieveAll(ShownKind);
    }

    public void UpdateAchievementsMarkedState(int key, bool mark) => markedAchList[key] = mark;

    /// <param name="key">Negative to ask whether there is any star.</param>
    public bool FindAchievementMarkedState(int key) => key < 0 ? MarkedCount > 0 : markedAchList.GetValueOrDefault(key);

    public void OnScroll(Vector2 position) => HideTooltips();

    public void OnPlatformAchievements() => GameService.Instance.ShowAchievements();

    public override void Hide()
    {
        base.Hide();
        // Tooltips belong to a separate panel and would otherwise outlast the popup.
        HideTooltips();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        // Both types must also pass IsListed, since the or joins the two patterns and not the
        // whole condition. An achievement tagged both daily and weekly lands in the daily list
        // alone.
        var tasks = ResourceManager.Get().allAchievements
            .Where(static data => AchievementRule.IsListed(data) && data.type is AchievementType.REPEAT or AchievementType.ONCE)
            .ToLookup(static data => data.ContainsTag(ResourceTag.DAILY));
        dailyScrollRect.Chains = AchievementRule.GroupByChain(tasks[true]);
        weeklyScrollRect.Chains =
            AchievementRule.GroupByChain(tasks[false].Where(static data => data.ContainsTag(ResourceTag.WEEKLY)));
        panelTitle.Initialize(this);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(SHOW_ACHIEVEMENTS_POPUP);
        RequestAchievementList(ReceiveList);
        PlatformManager.Get().ShowPlacement("enterachievement");
    }

    // The shell asks, so that the model gets the records even if the window has closed.
    static void RequestAchievementList(Action<List<TAchievement>>? then) => Shell.Ask(new GetAchievements(), reply =>
    {
        MyPlayer.Get()?.SetAchievements(reply.achievements);
        then?.Invoke(reply.achievements);
    }, AskOptions.Silent);

    static bool IsDue(TAchievement? record) => record?.IsCompletedAndNotGetReward() == true;

    static void PublishUpdate(int id) => Shell.DispatchEvent(MY_ACHIEVEMENT_UPDATED, new[] { id });

    static void HideTooltips() => Panel_ToolTip.Get()?.HideAll();

    void ReceiveList(List<TAchievement> records)
    {
        // The reply may come after the popup has closed; the model has its records by then, and
        // just the stars and the drawing are skipped.
        if (!IsOpen)
            return;
        foreach (var record in records.Where(static record => record.favorited))
        {
            // The record is for a single step, while a star is kept under one key for the whole
            // chain, hence MarkKeyOf.
            if (record.GetData() is { type: AchievementType.TITLE } title)
                UpdateAchievementsMarkedState(panelTitle.MarkKeyOf(title), mark: true);
        }
        Refresh();
    }

    void RefreshMarks()
    {
        for (int tab = TAB_DAILY; tab <= TAB_CHALLENGE; tab++)
            tabCategory.BadgeActive(tab, HasTabNew(tab));
        RefreshButtonRecieveAll();
    }

    void ReloadDailyAchievementCells()
    {
        // A cell's place in the list picks its reward id, so the two orders have to agree.
        foreach (var (index, cell) in lstCompleteRewardCells.Index())
            cell.Show(GameData.PLAYER.GetAchievementDailyRewardIdByIndex(index), SendReceive);
    }

    void OnTabChanged()
    {
        // The opener's tab, sub-tab and row are set before the first frame, and stay.
        if (!IsOpened)
            return;
        HideTooltips();
        // Coming from another tab starts the titles folded and on MAIN. This is done before
        // Refresh so that the page is drawn in that state.
        if (CurrentTab == TAB_CHALLENGE && tabCategory.LastIndex != TAB_CHALLENGE)
        {
            panelTitle.InitCellFolded();
            panelTitle.SetTab(Popup_Achievements_Title.Tab.MAIN);
        }
        Refresh();
        dailyScrollRect.ScrollToTop();
        weeklyScrollRect.ScrollToTop();
        Shell.DispatchEvent(SHOW_ACHIEVEMENTS_POPUP_TAB, CurrentTab);
    }

    // A page that is not shown is drawn when its tab is chosen.
    [OnEvent(MY_ACHIEVEMENT_UPDATED)]
    void FollowUpdate(int[] ids)
    {
        // Done whichever tab is open, since an update can change the badges of tabs that are not
        // shown.
        RefreshMarks();
        if (CurrentTab == TAB_DAILY)
        {
            // The reward cells are not rows of the list, so Follow would not redraw them.
            if (ids.Any(AchievementRule.IsDailyReward))
                ReloadDailyAchievementCells();
            dailyScrollRect.Follow(ids);
        }
        else if (CurrentTab == TAB_WEEKLY)
        {
            weeklyScrollRect.Follow(ids);
        }
        else if (ids.Any(static id => ResourceManager.Get().GetAchievementByID(id)?.type == AchievementType.TITLE))
        {
            panelTitle.RefreshSubTabText();
            panelTitle.RefreshByAchievementIDs(ids);
        }
    }
}
