/*
 * Runs the collection book: a main page, and four tabs that share one panel with a strip of sub
 * tabs. OnTabChanged prepares that panel and picks a sub tab; OnSubTabChanged stores the shown
 * category and redraws. Drawing goes through RefreshContents, which decides from the updated
 * record how much to redo, then calls RefreshGains and either the hunt list or the item grid.
 * OnCreated builds the hunt lookups and asks for the records, which ReceiveLists stores before it
 * redraws.
 */
using static Orvane.CollectionType;
using static Orvane.CollectionRule;
using static Orvane.GameEventType;
using static Orvane.ResourceCollection.State;

namespace Orvane;

/// <summary>The collection book: what there is to hunt and gather, and the lasting bonuses that it earns.</summary>
public sealed partial class Popup_Collection : UIPopup
{
    /// <summary>Each has the number of its <see cref="Category"/>.</summary>
    public enum Tab { MAIN, EXPLORATION, EQUIPMENT, PET, AMBER }

    /// <summary>
    /// RegionOfRoom compares each key's map id with that of the current room and takes the first
    /// available match. Two keys lead to Zodiac, so either of their maps opens the same sub tab. A
    /// room whose collectionMapID is 0 matches none.
    /// </summary>
    static readonly (string Key, DetailCategory Region)[] RegionKeys =
    [
        ("Stonehold", DetailCategory.Stonehold), ("Brackmoor", DetailCategory.Brackmoor), ("Zodiac", DetailCategory.Zodiac),
        ("Zodiac_PVP", DetailCategory.Zodiac), ("Highlands", DetailCategory.Highlands), ("Barrow", DetailCategory.Barrow),
        ("Arctic", DetailCategory.Arctic),
    ];

    readonly UIHeaderComponent header = null!;
    readonly UITabManager tab = null!;

    /// <summary>One strip serves all tabs. It gains buttons as they are needed.</summary>
    readonly UITabManager subTabs = null!;

    readonly Template subTab = null!;
    readonly ScrollView scrollSubTabs = null!;
    readonly Popup_Collection_Main panelMain = null!;
    readonly SceneObject panelGrid = null!;
    readonly Template categoryPage = null!;

    /// <summary>All tabs but the first share it, and the first of them builds it: the book opens sooner without.</summary>
    readonly SceneObject? panelCategory = null;

    /// <summary>The collections that had a record and were not complete when the book was last drawn.</summary>
    readonly HashSet<int> underWay = [];

    /// <summary>The number of the shown <see cref="DetailCategory"/>.</summary>
    public int selectedSubCategory { get; private set; }

    Tab CurrentTab => (Tab)tab.CurrentIndex;

    Category ShownCategory => CategoryFromIndex(tab.CurrentIndex);

    DetailCategory ShownDetail => DetailCategoryFromIndex(selectedSubCategory);

    /// <summary>
    /// GetData may give null for a milestone; OfType drops those entries.
    /// </summary>
    static IEnumerable<DetailCategory> DueMilestones => (MyPlayer.Get()?.GetCollectionRewardList() ?? [])
        .Where(static reward => reward.state == COMPLETED).Select(static reward => reward.GetData()?.category)
        .OfType<DetailCategory>();

    public static Popup_Collection Show() => Shell.Reopen<Popup_Collection>();

    public void Initialize(Tab tabIndex) => tab.SetCurrentIndex((int)tabIndex);

    /// <summary>What an opener has asked for is drawn already.</summary>
    public override void Refresh()
    {
        // The main page shows no single sub tab, so it alone is drawn here; the others are drawn
        // by the tab and sub tab handlers.
        if (CurrentTab == Tab.MAIN)
            RefreshContents(null, null);
    }

    /// <summary>Without either record, everything is drawn again.</summary>
    public void RefreshContents(TCollection? updatedColl, TCollectionReward? updatedCollReward)
    {
        if (updatedColl is { state: DOING } && updatedCollReward == null)
        {
            // Counts show only in the hunts' rows. A first record, or one that has fallen back, changes marks and groups.
            if (underWay.Contains(updatedColl.id))
            {
                // A mere change of count needs nothing on the other tabs, so the rest of the
                // drawing is skipped there too.
                if (CurrentTab == Tab.EXPLORATION)
                    Refresh_OnlyExploration(updatedColl);
                return;
            }
            // From here on it is treated as a full redraw, which also rebuilds the milestone
            // strip.
            updatedColl = null;
        }

        // Renewed on each full pass, so that the next update can be told apart. The first DOING
        // record of collection 12 is not in the set and redraws everything; the second finds 12
        // there and counts as a change of count.
        underWay.Clear();
        underWay.UnionWith(
            (MyPlayer.Get()?.Collections.Values ?? []).Where(static record => record.state == DOING).Select(static record => record.id));
        RefreshTabMarks();
        panelMain.SetActive(CurrentTab == Tab.MAIN);
        panelCategory?.SetActive(CurrentTab != Tab.MAIN);
        if (CurrentTab == Tab.MAIN)
        {
            panelMain.Initialize();
            return;
        }

        RefreshSubTabs();
        tableList.SetActive(CurrentTab == Tab.EXPLORATION);
        panelGrid.SetActive(CurrentTab != Tab.EXPLORATION);
        var cols = LocalCollections.Of(ShownCategory, ShownDetail);
        // The strip is rebuilt on a full redraw, or when a milestone's state is no longer DOING. A
        // COMPLETED collection without a milestone leaves the strip and its scroll position alone.
        RefreshGains(cols, rebuildsStrip: updatedCollReward == null ? updatedColl == null : updatedCollReward.state != DOING);
        if (CurrentTab == Tab.EXPLORATION)
            Refresh_OnlyExploration(updatedColl);
        else
            Refresh_ExceptExploration(cols);
    }

    public void ShowTotalStat() =>
        Shell.ShowPopup<Popup_Collection_RewardStat>().SetTabInfo(tab.CurrentIndex, selectedSubCategory);

    public void OnEquipmentHelp() => Utility.ShowTextToolTip("Popup_Collection_Seal_Notice".L());

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        // Must come before anything that draws or seeks hunts, because the lookups are null until
        // then.
        InitSortHuntCollection();
        // If the request fails, the book is drawn from the records the player already has.
        Ask(new GetCollections(), ReceiveLists, AskOptions.Silent, onFailed: RefreshAll);
        Shell.DispatchEvent(SHOW_POPUP_COLLECTION);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        PlatformManager.Get().ShowPlacement("enterbook");
    }

    protected override void OnOrientationChanged()
    {
        // The layout touches parts of the category panel, which does not exist until a tab other
        // than the main one has been opened.
        if (panelCategory != null)
            SetLayout();
        RefreshAll();
    }

    protected override void OnDestroyed()
    {
        // A stamp may still be playing when the book closes, so its effects and its blocker are
        // cleared here as well.
        UIEffectManager.Existing?.DestroyEffectAll();
        UIEffectManager.Existing?.SetBlocker(false, UIEffectManager.EffectAlignment.TOP);
        CameraManager.Get()?.followCamera.offsetY = 0;
        base.OnDestroyed();
    }

    static bool IsAvailable(DetailCategory detail) => detail switch
    {
        DetailCategory.Highlands => GameData.PLAYER.COLLECTION_HIGHLANDS,
        DetailCategory.Barrow => GameData.PLAYER.COLLECTION_BARROW,
        DetailCategory.Arctic => GameData.PLAYER.COLLECTION_ARCTIC,
        DetailCategory.Zodiac_Sub_Acc => !Shell.IsRestriction(RestrictionType.ZODIAC_BATTLE),
        _ => true,
    };

    /// <summary>The region that the player is in, or else the first.</summary>
    static DetailCategory RegionOfRoom() => RegionKeys
        .Where(static entry => Room.Get()?.ResMap is { collectionMapID: not 0 and var id }
            && id == GameData.MAP.GetCollectionMapID(entry.Key))
        .Select(static entry => entry.Region).FirstOrDefault(IsAvailable, DetailCategory.Stonehold);

    static string NameOf(DetailCategory detail) => $"Popup_Collection_SubTab_{detail}".L();

    // The book outlasts a lost connection, and the return brings new records.
    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void RefreshAll() => RefreshContents(null, null);

    void ReceiveLists(GetCollections.Result reply)
    {
        // Both lists are stored before the redraw, since the marks and the strip read collections
        // and milestones together.
        MyPlayer.Get()?.SetCollections(reply.collections);
        MyPlayer.Get()?.SetCollectionRewards(reply.collectionRewards);
        RefreshAll();
    }

    void RefreshTabMarks()
    {
        var player = MyPlayer.Get();
        // The numbers of the tabs with something to claim. A collection gives its category's
        // index; a milestone gives its detail index divided by DetailsPerCategory, which is the
        // same number. The set merges the two.
        HashSet<int> due =
        [
            .. (player?.Collections.Values ?? []).Where(static record => record.state == COMPLETED)
                .Select(static record => record.GetData())
                .Where(data => data != null && Suits(data, player!.gs_tplayer?.@public))
                .Select(static data => data!.category.ToIndex()),
            .. DueMilestones.Select(static detail => detail.ToIndex() / DetailsPerCategory),
        ];
        for (int index = 0; index < tab.ButtonCount; index++)
            tab.BadgeActive(index, due.Contains(index));
    }

    void RefreshSubTabs()
    {
        foreach (var (index, button) in subTabs.buttons.Index())
        {
            // The strip keeps the buttons that a longer tab has added. Those beyond this tab's
            // last category name no defined value and are hidden, as are categories not yet
            // available.
            var detail = DetailAt(index);
            button.SetActive(Enum.IsDefined(detail) && IsAvailable(detail));
            if (!button.Object.ActiveSelf)
                continue;
            var list = LocalCollections.Of(ShownCategory, detail);
            bool isHunt = CurrentTab == Tab.EXPLORATION;
            button.Text = isHunt
                ? $"{NameOf(detail)} ({LocalCollections.Fraction(list.Count(LocalCollections.IsGained), list.Count)})"
                : NameOf(detail);
            // Only the hunts mark a sub tab for a due milestone. On the other tabs ImgRewardNotice
            // points to it.
            subTabs.BadgeActive(index, list.Exists(LocalCollections.IsDue) || isHunt && DueMilestones.Contains(detail));
        }
    }

    /// <summary>
    /// Each tab owns a block of DetailsPerCategory indices: position 1 on tab 2 is 2 *
    /// DetailsPerCategory + 1. SelectSubTab goes the other way by taking the remainder.
    /// </summary>
    DetailCategory DetailAt(int position) => DetailCategoryFromIndex(tab.CurrentIndex * DetailsPerCategory + position);

    void SelectSubTab(DetailCategory detail) => subTabs.SetCurrentIndex(detail.ToIndex() % DetailsPerCategory);

    void OnTabChanged()
    {
        header.SetHeaderText($"UI_Title_Collections_{(CurrentTab == Tab.MAIN ? "Main" : ShownCategory)}".L());
        if (CurrentTab == Tab.MAIN)
        {
            // The main page has no sub tabs, so the number left by the last tab is reset before
            // the redraw.
            selectedSubCategory = 0;
            RefreshAll();
        }
        else
        {
            // Must come before SetLayout and the sub tab strip, which use the parts of this panel.
            if (panelCategory == null)
                categoryPage.CreateFor(this, panelMain.Object.Parent!);
            SetLayout();
            // Adds only the buttons that are still lacking for this tab, and stops at the first
            // position that names no category.
            while (Enum.IsDefined(DetailAt(subTabs.ButtonCount)))
                subTabs.AddButton(subTab.Create<Button>(subTabs.Object));
            // Hunts open at the player's region, the other tabs at their first category. The
            // drawing is left to OnSubTabChanged.
            SelectSubTab(CurrentTab == Tab.EXPLORATION ? RegionOfRoom() : DetailAt(0));
        }
        Shell.DispatchEvent(CHANGE_TAB_COLLECTION);
    }

    void OnSubTabChanged()
    {
        if (CurrentTab == Tab.MAIN)
            return;
        openedExplorationGroupCell = NoGroup;
        // ClearSelection has to precede the redraw, because the grid keeps a selection that is
        // still set, and that one belongs to the previous sub tab.
        ClearSelection();
        selectedSubCategory = DetailAt(subTabs.CurrentIndex).ToIndex();
        Shell.DispatchEvent(CHANGE_SUBTAB_COLLECTION);
        RefreshAll();
        RecyclingView shown = CurrentTab == Tab.EXPLORATION ? tableList : scrollRect;
        // Follows the redraw, so that it is the new sub tab's content that starts from the top.
        shown.ScrollsToTop();
        scrollSubTabs.Reveal(subTabs.buttons[subTabs.CurrentIndex].Rect);
    }

    [OnEvent(MY_COLLECTION_UPDATED)]
    void FollowUpdate(TCollection? collection, TCollectionReward? reward)
    {
        // A skipped update is not lost: EndWaiting redraws from the player's records once the
        // claim is over.
        if (!waitCollectionCompleted)
            RefreshContents(collection, reward);
    }
}
