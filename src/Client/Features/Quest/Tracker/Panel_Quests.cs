using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// The tracker: the quests that the player has or may take, three to a page, the story first and then what changed last. It
/// also keeps the marks over people's heads in step with them.
/// </summary>
public sealed class Panel_Quests : EventBehaviour
{
    const string RecentListKey = "Panel_Quests_RecentList";
    const int RowsPerPage = 3, MaxRecent = 200;

    readonly SceneObject panelEmpty = null!;
    readonly UIPageView scroll = null!;
    readonly List<SceneObject> pages = [];
    readonly List<Panel_Quests_Cell> cells = [];

    /// <summary>The state that each quest had when it last moved to the front.</summary>
    readonly Dictionary<int, int> cachedState = [];

    List<TQuest> lstQuests = [];

    /// <summary>The ids of the quests that have changed, the latest first.</summary>
    List<int> updatedRecently = [];

    bool changeCount, isSelectionStale;
    TQuest? _tempTargetTQuest;

    /// <summary>Includes the quests that have no row because all rows are taken.</summary>
    public int totalCount => lstQuests.Count;

    public Panel_Quests_Cell CellFirst => cells[0];

    public static Panel_Quests? Get() => Scene_Game.FindPanel<Panel_Quests>();

    public static List<int> StringToList(string str) => ValueGrammar.ParseWellFormed<int>(str.Split(','));

    public static string ListToString(IEnumerable<int> list) =>
        string.Join(',', list.Select(static id => ValueGrammar.Print(id)));

    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        if (Room.Get() is { } room)
            SetActive(Room.Mode.CanDoQuestMode(room.mode));
        player.quest.RefreshQuestEnemies();
        ReloadCells();
        RefreshQuestSelected();
    }

    public void ReloadCells()
    {
        if (MyPlayer.Get() is not { } player)
            return;

        var before = lstQuests;
        lstQuests = [.. TrackedQuests(player)];
        foreach (var quest in lstQuests.Where(quest => !before.Exists(known => known.data_id == quest.data_id)))
            UpdateRecentlyQuest(quest, force: false);
        changeCount |= totalCount != before.Count;

        FillCells();
        foreach (var (index, page) in pages.Index())
            page.SetActive(index * RowsPerPage < totalCount);
        scroll.SetActive(totalCount > 0);
        scroll.Refresh();
        panelEmpty.SetActive(totalCount == 0);
        Panel_SideSummaryInfo.Get()?.RefreshTitle();
    }

    /// <summary>Marks the quest that is being followed, and turns to its page.</summary>
    public void RefreshQuestSelected()
    {
        var target = NavigationManager.Get().GetTargetQuest();
        if (target?.data_id == _tempTargetTQuest?.data_id
            && (target == null || (!changeCount && target.state < QuestState.COMPLETED)))
            return;

        bool awaitsClick = target?.state >= QuestState.COMPLETED
            && QuestRule.GetData(target)?.ContainsTag(ResourceTag.CAN_DIRECT_COMPLETE) == true;
        _tempTargetTQuest = awaitsClick ? null : target;
        changeCount = false;
        FillCells();
        if (_tempTargetTQuest != null)
            ChangePageByQuestID(_tempTargetTQuest.data_id);
    }

    /// <param name="questId">Below 1, the first row.</param>
    public void RefreshCell(long questId) =>
        cells.Find(cell => cell.resQuest != null && (questId < 1 || cell.IsTarget(questId)))?.RefreshTQuest();

    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    public void RefreshCells() => cells.ForEach(static cell => cell.RefreshTQuest());

    public int CompareTQuests(TQuest? x, TQuest? y) => SortKeyOf(x).CompareTo(SortKeyOf(y));

    /// <param name="force">It moves to the front although its state is the same.</param>
    public void UpdateRecentlyQuest(TQuest tQuest, bool force)
    {
        bool hasChanged = force || HasNewState(tQuest);
        if (hasChanged || tQuest.state > QuestState.COMPLETED)
            updatedRecently.Remove(tQuest.data_id);
        if (!hasChanged)
            return;
        updatedRecently.Insert(0, tQuest.data_id);
        cachedState[tQuest.data_id] = tQuest.state;
    }

    public void ChangePageByQuestID(long questID)
    {
        if (cells.FindIndex(cell => cell.IsTarget(questID)) is not (>= 0 and var row))
            return;
        OnChangePage(row / RowsPerPage);
        // In portrait a page shows only one of its rows.
        pages[row / RowsPerPage].Get<ScrollView>()!.Reveal(cells[row].Rect);
    }

    public void OnChangePage(int index) => scroll.selected = index;

    public void OnShowQuestUI()
    {
        Shell.PlayClick();
        Popup_Quests.Show();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        updatedRecently = StringToList(Preferences.Current.GetText(RecentListKey));
        foreach (int id in updatedRecently)
            cachedState[id] = MyPlayer.Get()?.GetTQuestByDataID(id)?.state ?? QuestState.NOT_STARTED;
    }

    // A change of target fires two events, a stop and a start, so the selection is redrawn once a frame.
    protected override void OnFrame()
    {
        if (isSelectionStale)
            RefreshQuestSelected();
        isSelectionStale = false;
    }

    protected override void OnDestroyed()
    {
        Preferences.Current.Set(RecentListKey, ListToString(updatedRecently.Take(MaxRecent)));
        base.OnDestroyed();
    }

    static IEnumerable<TQuest> TrackedQuests(MyPlayer player) =>
        from data in ResourceManager.Get().allQuests
        where !data.IsTutorialQuest()
        let held = player.GetTQuestByDataID(data.id)
        where held != null ? player.quest.IsListed(held) : data.visible && player.quest.IsOpenlyOffered(data)
        where QuestRule.IsShow(data.id)
        select held ?? QuestRule.GetFakeTQuest(data);

    static void RefreshUnits()
    {
        Scene_Game.Get()?.RefreshUnitVisibleAll();
        Scene_Game.Get()?.RefreshNPCUnitIconAll();
    }

    [OnEvent(UNIT_JOINED)]
    static void MarkNewUnit(MovableUnit unit)
    {
        if (unit.gs_tunit is not { } record)
            return;
        if (UnitRule.IsNPC(unit))
            unit.RefreshNPCUnitIcon();
        if (record.type == UnitType.QUEST_NPC || record.questID > 0)
            unit.RefreshVisible();
    }

    [OnEvent(TUNIT_UPDATED)]
    static void FollowQuestUnit(TUnit? record)
    {
        if (record?.questID > 0)
            Scene_Game.Get()?.GetUnitByID(record.id)?.RefreshVisible();
    }

    bool HasNewState(TQuest quest) => !cachedState.TryGetValue(quest.data_id, out int state) || state != quest.state;

    /// <summary>Quests without a game data record are sorted last.</summary>
    (int Type, int Recency, int State, int ID) SortKeyOf(TQuest? quest)
    {
        if (quest == null || QuestRule.GetData(quest) is not { } data)
            return (int.MaxValue, 0, 0, 0);
        int place = updatedRecently.IndexOf(quest.data_id);
        return ((int)data.type, place < 0 ? int.MaxValue : place, QuestRule.GetSortValueByState(quest.state), quest.data_id);
    }

    void FillCells()
    {
        lstQuests.Sort(CompareTQuests);
        foreach (var (index, cell) in cells.Index())
        {
            cell.Initialize(QuestRule.GetData(lstQuests.GetSafe(index)));
            cell.EffectActive(_tempTargetTQuest != null && cell.IsTarget(_tempTargetTQuest.data_id));
        }
    }

    // A place where a page rests in one form may lie between two rows in the other.
    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    void RevealFollowed()
    {
        pages.ForEach(static page => page.Get<ScrollView>()!.ScrollToTop());
        if (_tempTargetTQuest != null)
            ChangePageByQuestID(_tempTargetTQuest.data_id);
    }

    [OnEvent(MY_PLAYER_UPDATED)]
    void FollowPlayer(GameEvent e)
    {
        if (e.subTypes.Contains(MY_PLAYER_LEVEL_UP) || e.subTypes.Contains(MY_PLAYER_JOB_UPDATED))
        {
            FollowQuests(e);
        }
        else if (e.subTypes.Contains(MY_PLAYER_STAT_UPDATED))
        {
            ReloadCells();
            isSelectionStale = true;
        }
    }

    /// <summary>An event without a quest means that one was removed, and may be on offer again.</summary>
    [OnEvent(MY_QUESTS_UPDATED)]
    void FollowProgress(GameEvent e)
    {
        if (e.args[0] is TQuest quest && !HasNewState(quest))
            RefreshCell(quest.data_id);
        else
            FollowQuests(e);
    }

    [OnEvent(MY_QUEST_GOT_REWARD, MY_QUEST_COMPLETED, MY_QUEST_STARTED, MY_QUEST_CANCELED, MY_QUEST_NEW_NOT_STARTED,
        MY_QUEST_VIEW_CHANGED, FIELD_JOINED)]
    void FollowQuests(GameEvent e)
    {
        var quest = e.args[0] as TQuest;
        if (quest != null)
            UpdateRecentlyQuest(quest, force: false);
        RefreshUnits();
        Refresh();
        if (e.type == MY_QUEST_STARTED && quest != null)
            ChangePageByQuestID(quest.data_id);
        isSelectionStale = true;
    }

    [OnEvent(QUEST_NAVIGATION_UPDATED, MY_UNIT_UPDATED_AUTO_DISABLED)]
    void FollowNavigation(GameEvent e)
    {
        if (e.args[0] is TQuest quest)
            UpdateRecentlyQuest(quest, force: true);
        isSelectionStale = true;
    }
}
