/*
 * Builds the main and sub tabs from CraftRule.Settings and lists the recipes of the current sub
 * tab, filtered and sorted. InitializeData has to group the recipes before any list or red dot is
 * made. A new main tab rebuilds the sub tabs, and a new sub tab drops the filters and the
 * selection and relists through RelistFromTop. Tabs are found by position, so the buttons must
 * keep the order of the settings.
 */
namespace Orvane;

// The tabs, the filters and the list of recipes.
public sealed partial class Popup_Craft
{
    public const string MATERIAL_KEY = "Material_Material";

    const int DefaultOrder = -1, EveryJob = -1;

    static readonly string[] SortKeys = ["UI_Sort_Grade_T", "UI_Sort_Grade_B", "UI_Sort_Performance_T", "UI_Sort_Performance_B"];

    public readonly UITabManager tabs = null!, subtabs = null!;
    public readonly UIMultiSectionTableView multiSectionTable = null!;

    readonly ObjectPoolManager pool_mainTab = null!, pool_subTab = null!;
    readonly SortButton filterJob = null!, filterGender = null!, sortList = null!;
    readonly Label txtNoRecipes = null!;

    readonly Dictionary<string, MainTab> _mainTabs = [];
    readonly Dictionary<string, SceneObject> _subTabReddots = [];
    List<ResourceCraft> _tutorialResCrafts = [];
    /// <summary>
    /// Recipes by category, which is also the sub tab's key. A lookup gives an empty sequence for
    /// an unknown key, so a tab without recipes needs no check.
    /// </summary>
    ILookup<string, ResourceCraft> _subResCrafts = null!;
    List<ResourceCraft> listed = [];
    int _itemSort = DefaultOrder, _jobFilter = EveryJob;
    bool? _genderFilter;

    /// <summary>The first cell in view, for the tutorial to point at.</summary>
    public SceneObject? SelectedCell => multiSectionTable.GetCellByIndex(0);

    public MainTab? MaterialTab => _mainTabs.GetValueOrDefault(MATERIAL_KEY);

    /// <summary>
    /// EveryJob and a null gender each switch their condition off.
    /// </summary>
    public static bool IsMatchedResCraft(ResourceCraft recipe, int job, bool? gender) =>
        (job == EveryJob || recipe.HasMatchedJob(job)) && (gender is not { } isMale || recipe.HasMatchedGender(isMale));

    /// <summary>Goes to the recipe's tab and selects it. A recipe that is on no tab changes nothing.</summary>
    public void FocusCraft(ResourceCraft recipe)
    {
        foreach (var main in _mainTabs.Values)
        {
            // IndexOf gives -1 for a category that this main tab lacks, and the search goes on
            // with the next one.
            if (SubTabKeys(main.index).IndexOf(recipe.category) is not (>= 0 and var sub))
                continue;
            // The order matters: the main tab's handler rebuilds the sub tabs, and the sub tab's
            // handler clears ResCraft, so the recipe is selected last.
            tabs.SetCurrentIndex(main.index);
            subtabs.SetCurrentIndex(sub);
            SetResCraft(recipe);
            // A recipe that is not in the list, for instance hidden by a running tutorial, has
            // index -1 and scrolls to row 0.
            multiSectionTable.ScrollsTo(0, Math.Max(0, listed.IndexOf(recipe)));
            return;
        }
    }

    public bool HasNewSubTab(string key) => key != "" && _subResCrafts[key].Any(static recipe => recipe.CheckCraftableTotal());

    public bool HasNewMainTab(int index) => SubTabKeys(index).Exists(HasNewSubTab);

    /// <summary>
    /// An index outside the settings gives an empty list. The position of a key in the list is the
    /// index of its sub tab.
    /// </summary>
    static List<string> SubTabKeys(int mainIndex) =>
        [.. CraftRule.Settings.CRAFT_SUB_TAB_LIST.GetSafe(mainIndex, []).Select(static tab => tab.Key)];

    /// <summary>
    /// The order of the calls sets the index of each button in the strip. The cell is returned so
    /// that the caller can find its red dot.
    /// </summary>
    static SceneObject AddTab(ObjectPoolManager pool, UITabManager strip, string? nameKey)
    {
        var cell = pool.CloneCell();
        cell.Get<Label>("Text")!.Text = nameKey?.L() ?? "";
        strip.AddButton(cell.Get<Button>());
        return cell;
    }

    void InitializeData()
    {
        var recipes = ResourceManager.Get().AllCrafts;
        _tutorialResCrafts = [.. recipes.Where(static recipe => recipe.isTutorial)];
        _subResCrafts = recipes.Where(static recipe => !recipe.isTutorial).ToLookup(static recipe => recipe.category);
    }

    void InitializeTabs()
    {
        tabs.ClearButtons();
        foreach (var (index, (key, nameKey)) in CraftRule.Settings.CRAFT_MAIN_TAB_LIST.Index())
        {
            var cell = AddTab(pool_mainTab, tabs, nameKey);
            _mainTabs[key] = new(key, index, cell, cell.Find("redDot")!);
        }
        ResetTabs();
        // Attached last, so that neither handler can run while the strips are being filled.
        tabs.onChanged = OnMainTabChanged;
        subtabs.onChanged = OnSubTabChanged;
    }

    void ResetTabs()
    {
        // Without a player the level is null and the comparison false, which hides the tab.
        foreach (var (key, tab) in _mainTabs)
            tab.obj.SetActive(MyPlayer.Get()?.GetPlayerLevel() >= CraftRule.Settings.Get_CRAFT_MAIN_TAB_OPEN_LEVEL(key));
        // Both strips are set without their handlers, so nothing is relisted here. The sub tabs
        // are built in between because they depend on the current main tab.
        tabs.SetCurrentIndex(0, callBack: false);
        RefreshSubTab();
        subtabs.SetCurrentIndex(0, callBack: false);
        ResetSortButtons();
        _itemSort = 0;
        multiSectionTable.ScrollsToTop();
    }

    void InitializeSort()
    {
        // The menu position doubles as the job number, 1 for WARRIOR to 4 for SHAMAN, so the order
        // of these keys must not change. Position 0 becomes EveryJob.
        Offer(filterJob, ["UI_AllJob", "WARRIOR", "THIEF", "MAGICIAN", "SHAMAN"], job => _jobFilter = job == 0 ? EveryJob : job);
        // Position 0 gives null for both genders, 1 gives true for male and 2 gives false for
        // female.
        Offer(filterGender, ["UI_AllGender", "UI_Male", "UI_Female"], index => _genderFilter = index == 0 ? null : index == 1);
        Offer(sortList, SortKeys, index => _itemSort = index);

        void Offer(SortButton menu, string[] keys, Action<int> choose) => menu.Offer(keys, index =>
        {
            // The choice must be stored first, as relisting reads the filter and sort fields.
            choose(index);
            RelistFromTop();
        });
    }

    void ResetSortButtons()
    {
        Array.ForEach([filterJob, filterGender, sortList], static menu => menu.SetSelected(0));
        _itemSort = DefaultOrder;
        _jobFilter = EveryJob;
        _genderFilter = null;
    }

    void OnMainTabChanged()
    {
        if (tabs.CurrentIndex == MaterialTab?.index)
            Shell.DispatchEvent(GameEventType.SELECT_MATERIAL_TAB);
        // The sub tabs must exist before the first is picked, and the red dots come last because
        // RefreshSubTab has replaced those of the sub tabs.
        RefreshSubTab();
        subtabs.SetCurrentIndex(0);
        RefreshReddots();
    }

    void OnSubTabChanged()
    {
        ResetSortButtons();
        // With no selection, RelistFromTop takes the first recipe of the new list and sets up its
        // count and details.
        ResCraft = null;
        RelistFromTop();
    }

    /// <summary>A recipe that the list selects by itself starts like one that the player picked.</summary>
    void RelistFromTop()
    {
        // Read before RefreshCraftList, which may select the first recipe. After a mere change of
        // filter the old selection stays, and with it the count and details.
        bool hadRecipe = ResCraft != null;
        RefreshCraftList();
        multiSectionTable.ScrollsToTop();
        if (hadRecipe)
            return;
        InitializeCount();
        RefreshInfo(refreshSelectedMaterial: true);
    }

    void RefreshSubTab()
    {
        subtabs.ClearButtons();
        pool_subTab.Clear();
        _subTabReddots.Clear();
        foreach (var (key, nameKey) in CraftRule.Settings.CRAFT_SUB_TAB_LIST.GetSafe(tabs.CurrentIndex, []))
            _subTabReddots[key] = AddTab(pool_subTab, subtabs, nameKey).Find("redDot")!;
        pool_subTab.ClearEnd();
    }

    void RefreshCraftList()
    {
        string key = SubTabKeys(tabs.CurrentIndex).GetSafe(subtabs.CurrentIndex) ?? "";
        // A tutorial's recipes ignore tab, filters and sorting. Otherwise recipes with equal
        // points keep their order, as the sort is stable.
        listed = Panel_Tutorials.IsRunning ? _tutorialResCrafts :
        [
            .. _subResCrafts[key].Where(recipe => IsMatchedResCraft(recipe, _jobFilter, _genderFilter))
                .OrderByDescending(recipe => recipe.GetOrderPoint(_itemSort)),
        ];
        // Assigns only when nothing is selected. The setter clears SelectedMaterials, so relisting
        // leaves the chosen materials of a selected recipe alone.
        ResCraft ??= listed.FirstOrDefault();
        txtNoRecipes.SetActive(listed is []);
        multiSectionTable.Initialize(_ => listed.Count, (_, row, cell) =>
            cell.Get<Popup_Craft_Cell>()!.Initialized(this, listed[row]).SetSelected(ResCraft?.id ?? 0));
    }

    void RefreshReddots()
    {
        foreach (var tab in _mainTabs.Values)
            tab.reddot.SetActive(HasNewMainTab(tab.index));
        // Holds only the sub tabs of the current main tab; the main tabs' dots above cover the
        // rest.
        foreach (var (key, dot) in _subTabReddots)
            dot.SetActive(HasNewSubTab(key));
    }

    public sealed record MainTab(string key, int index, SceneObject obj, SceneObject reddot);
}
