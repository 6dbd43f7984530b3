/*
 * Sorts the visible titles once into lists and chains per tab, then draws either the overview or
 * one table that the other tabs share. Initialize must run first, because counts, stars and pages
 * read its dictionaries. Tab changes and MoveTo lead to Refresh, which rebuilds the favourites,
 * settles the tab and hands its chains and unfolded rows to the table. The marks themselves are
 * asked of the parent window, which is also told of claims and scrolling.
 */
using static Orvane.AchievementState;

namespace Orvane;

/// <summary>The achievements that earn a title: an overview, the favourites, and a page for each of three kinds.</summary>
public sealed partial class Popup_Achievements_Title : Widget
{
    public enum Tab { MAIN, FAVORITE, NORMAL, CHALLENGE, LIFE }

    static readonly (Tab Tab, string Key)[] Kinds =
    [
        (Tab.NORMAL, "Popup_Achievements_SubTab_Advanture"),
        (Tab.CHALLENGE, "Popup_Achievements_SubTab_Challenge"),
        (Tab.LIFE, "Popup_Achievements_SubTab_Life"),
    ];

    readonly UITabManager tabs = null!;
    readonly ScrollView scrollTabs = null!;
    readonly SceneObject titleMain = null!;
    readonly AchievementList commonTable = null!;
    readonly Dictionary<Tab, List<ResourceAchievement>> resAchievements = [];
    readonly Dictionary<Tab, Dictionary<int, List<ResourceAchievement>>> resGroupAchievements = [];

    /// <summary>The positions of the rows that show their steps.</summary>
    readonly Dictionary<Tab, HashSet<int>> cellFolded = [];

    Popup_Achievements? parent;

    public Tab CurrentTab => (Tab)tabs.CurrentIndex;

    /// <summary>The overview for a title of none of the three kinds.</summary>
    public static Tab TabOf(ResourceAchievement title) =>
        title.ContainsTag(ResourceTag.SUB_NORMAL) ? Tab.NORMAL
        : title.ContainsTag(ResourceTag.SUB_CHALLENGE) ? Tab.CHALLENGE
        : title.ContainsTag(ResourceTag.SUB_LIFE) ? Tab.LIFE
        : Tab.MAIN;

    public void Initialize(Popup_Achievements? window)
    {
        // The loop below adds an entry per tab even when there are no titles, so a second call
        // ends here and the first window is kept.
        if (resAchievements.Count > 0)
            return;
        parent = window;
        var titles = ResourceManager.Get().allAchievements
            .Where(static data => data is { type: AchievementType.TITLE, visible: true }).ToList();
        foreach (var tab in Enum.GetValues<Tab>())
        {
            // MAIN holds every visible title, also those of no kind. TabOf never returns FAVORITE,
            // so that list stays empty; the favourites live only in resGroupAchievements.
            resAchievements[tab] = tab == Tab.MAIN ? titles : titles.FindAll(title => TabOf(title) == tab);
            // Ordered by step before grouping, because MarkKeyOf takes the head of a chain as its
            // first step.
            resGroupAchievements[tab] = AchievementRule.GroupByChain(resAchievements[tab].OrderBy(static title => title.step));
            cellFolded[tab] = [];
        }
        commonTable.decorate = ShowStar;
        commonTable.claim = id => parent?.SendReceive(id);
        commonTable.scrolled = position => parent?.OnScroll(position);
    }

    public void InitCellFolded() => cellFolded.Values.ToList().ForEach(static rows => rows.Clear());

    /// <summary>
    /// Unfolded rows are known by position, and a rebuilt list of favourites may hold another chain
    /// at the same position.
    /// </summary>
    public void UpdateFavoriteTabFold() => cellFolded[Tab.FAVORITE].Clear();

    /// <summary>
    /// Switches without the tab callback, so the caller has to refresh by itself, as MoveTo does.
    /// Numbers outside the enum are ignored.
    /// </summary>
    public void SetTab(Tab tabIndex)
    {
        if (Enum.IsDefined(tabIndex))
            tabs.SetCurrentIndex((int)tabIndex, callBack: false);
    }

    /// <summary>Goes to the title's page, and there to its row.</summary>
    public void MoveTo(ResourceAchievement title)
    {
        // The tab must change first, since Refresh draws whichever tab is current.
        SetTab(TabOf(title));
        Refresh(title.id);
    }

    /// <param name="moveById">The title whose row is unfolded and scrolled to; 0 for none.</param>
    public void Refresh(int moveById)
    {
        UpdateFavorite();
        // When the last star is gone the favourites page gives way to the overview. This has to
        // happen before the lines below read CurrentTab.
        if (CurrentTab == Tab.FAVORITE && !HasFavorites())
            SetTab(Tab.MAIN);
        RefreshSubTabText();
        parent?.RefreshButtonRecieveAll();
        titleMain.SetActive(CurrentTab == Tab.MAIN);
        commonTable.SetActive(CurrentTab != Tab.MAIN);
        if (CurrentTab == Tab.MAIN)
            RefreshOverview();
        else
            ReloadSubCategory(CurrentTab, moveById);
        scrollTabs.Reveal(tabs.buttons[tabs.CurrentIndex].Rect);
    }

    /// <summary>The overview does not follow.</summary>
    public void RefreshByAchievementIDs(int[] targetAchievementIDs)
    {
        if (CurrentTab != Tab.MAIN)
            commonTable.Follow(targetAchievementIDs);
    }

    public void RefreshSubTabText()
    {
        tabs.SetButtonActive((int)Tab.FAVORITE, HasFavorites());
        tabs.SetButtonText((int)Tab.FAVORITE, "Popup_Achievements_SubTab_Favorite_F".L(parent?.MarkedCount ?? 0));
        foreach (var (tab, key) in Kinds)
        {
            tabs.SetButtonText((int)tab, $"{key}_F".L(CountCompleted(tab), resAchievements[tab].Count));
            tabs.BadgeActive((int)tab, HasNew(tab));
        }
    }

    public bool HasNew(Tab targetTab) =>
        resAchievements[targetTab].Exists(static title => RecordOf(title)?.IsCompletedAndNotGetReward() == true);

    public void UpdateFavorite()
    {
        // IsMarked looks up the chain's key, so one star on the first step brings in all visible
        // steps of the chain.
        resGroupAchievements[Tab.FAVORITE] = HasFavorites()
            ? AchievementRule.GroupByChain(resAchievements[Tab.MAIN].Where(IsMarked).OrderBy(static title => title.step))
            : [];
        UpdateFavoriteTabFold();
    }

    /// <summary>The id of the chain's first step, which carries its star.</summary>
    public int MarkKeyOf(ResourceAchievement title) =>
        title.group > 0 && resGroupAchievements[Tab.MAIN].TryGetValue(title.group, out var steps) ? steps[0].id : title.id;

    static TAchievement? RecordOf(ResourceAchievement title) => MyPlayer.Get()?.GetAchievement(title.id);

    /// <summary>
    /// States past COMPLETED count too, so a title stays in the number as its state moves on; a
    /// title without a record does not count.
    /// </summary>
    int CountCompleted(Tab tab) => resAchievements[tab].Count(static title => RecordOf(title)?.state >= COMPLETED);

    bool HasFavorites() => parent?.FindAchievementMarkedState(-1) == true;

    bool IsMarked(ResourceAchievement title) => parent?.FindAchievementMarkedState(MarkKeyOf(title)) == true;

    void ReloadSubCategory(Tab tab, int moveByID)
    {
        // Each tab hands over its own set of unfolded positions, so rows opened on one page do not
        // open on another. The favourites page never moves to a title.
        commonTable.Chains = resGroupAchievements[tab];
        commonTable.Unfolded = cellFolded[tab];
        commonTable.Reload();
        if (tab != Tab.FAVORITE && ResourceManager.Get().GetAchievementByID(moveByID) is { } target)
            commonTable.MoveTo(target);
    }

    void ShowStar(Popup_Achievements_Cell cell, ResourceAchievement title) =>
        cell.UpdateSubButton1(_ => ToggleStar(cell, title), IsMarked(title));

    void ToggleStar(Popup_Achievements_Cell cell, ResourceAchievement title)
    {
        int key = MarkKeyOf(title);
        // Without a record for the chain's first step this is false, so a star can then only be
        // taken off, not set.
        bool mark = MyPlayer.Get()?.GetAchievement(key) != null && !IsMarked(title);
        Shell.PlayClick();
        WorldClient.Get().SendPacket(new SetAchievementFavorite { achievementID = key, favorited = mark });
        // The window learns the new mark before the star is redrawn, because ShowStar reads it
        // back through IsMarked. No reply is awaited.
        parent?.UpdateAchievementsMarkedState(key, mark);
        ShowStar(cell, title);
        // On the favourites page the rows themselves change, so everything is refreshed; elsewhere
        // the texts of the tabs are enough.
        if (CurrentTab == Tab.FAVORITE)
            Refresh(0);
        else
            RefreshSubTabText();
    }

    void OnSubTabChanged()
    {
        // The new page is filled first, then scrolled to its top.
        Refresh(0);
        commonTable.ScrollToTop();
    }
}
