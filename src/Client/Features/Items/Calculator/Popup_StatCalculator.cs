/*
 * Lists the equipment of the chosen tab, filtered by job, gender and name and sorted by name or
 * power, and redraws the fitting room along with it. Initialize has to supply the player, since
 * RefreshList returns early without one. Tabs, filters, search and changes of clothes only set
 * isStale through RefreshInfo, and OnFrame then runs RefreshList. GetCachedList builds a list the
 * first time a combination of type and filters is asked for and reuses it afterwards. The buttons
 * of each row try its item on or take it off.
 */
namespace Orvane;

/// <summary>
/// A catalogue of all equipment, with a fitting room that shows what a set would do to the stats. Nothing goes to the server.
/// This part is the catalogue.
/// </summary>
public sealed partial class Popup_StatCalculator : UIPopup
{
    const int All = -1;

    readonly UITabManager tab_Items = null!, tabPages = null!;
    readonly Template tabButton = null!;
    readonly UITableView table_Items = null!;
    readonly SortButton filterJob = null!, filterGender = null!, sortItem = null!;
    readonly InputField searchField = null!;

    /// <summary>The columns, of which portrait shows one at a time.</summary>
    readonly List<SceneObject> columns = [];

    /// <summary>
    /// The key holds every setting that selects or orders a list. A new filter has to join it, or a
    /// list made under another setting would be returned.
    /// </summary>
    readonly Dictionary<(ResourceItemType, int, bool?, ItemSort, string), List<ResourceItem>> _cachedList = [];
    TPlayer? _tplayer;
    int _jobFilter = All;
    bool? _genderFilter;
    ItemSort _itemSort = ItemSort.Weakest;
    string _strNameFilter = "";
    bool isStale;

    enum ItemSort { NameAscending, NameDescending, Weakest, Strongest }

    /// <summary>
    /// Usable only after Initialize has set _tplayer.
    /// </summary>
    TPlayerPublic Wearer => _tplayer!.@public!;

    /// <summary>Opens it on the local player.</summary>
    public static Popup_StatCalculator Show()
    {
        var window = Shell.Reopen<Popup_StatCalculator>();
        window.Initialize(MyPlayer.Get()!.gs_tplayer!);
        return window;
    }

    public void Initialize(TPlayer tplayer)
    {
        _tplayer = tplayer;
        OnSetMyClothes();
    }

    /// <summary>Turns to the item's tab and row.</summary>
    /// <returns>Whether there is such an item at all.</returns>
    public bool FocusItem(int itemDataID)
    {
        if (ResourceItem.Get(itemDataID) is not { } item)
            return false;
        // The result is returned at once, while the turn to tab and row waits for WaitForFrame to
        // run it.
        this.WaitForFrame(() =>
        {
            // A type can be listed and still have no tab. With the zodiac tab left out there are
            // 10 buttons, so its index 10 fails the test and the current tab stays.
            if (Array.IndexOf(_typeList, item.type) is >= 0 and var index && index < tab_Items.ButtonCount)
                tab_Items.SetCurrentIndex(index);
            // Redraws now instead of waiting for OnFrame, because the scroll position below
            // belongs to the list of the new tab.
            RefreshList();
            // The current filters apply here too, so an item that exists but is filtered out gets
            // the message instead. Otherwise its row number times the row height is the scroll
            // position: row 3 at a height of 80 gives 240.
            if (GetCachedList().FindIndex(listed => listed.id == itemDataID) is >= 0 and var row)
                table_Items.SetScrollVertical(row * table_Items.rowHeight);
            else
                Shell.ShowCenterLabel("Not_Exist_Equip_Dictionary".L());
        });
        return true;
    }

    public void OnSearchItem()
    {
        _strNameFilter = searchField.Text;
        RefreshInfo();
    }

    public void OnSearchReset()
    {
        searchField.Text = "";
        OnSearchItem();
    }

    /// <summary>Several calls in a frame redraw the lists once.</summary>
    public void RefreshInfo() => isStale = true;

    public override void Refresh()
    {
        ShowColumns();
        RefreshInfo();
    }

    public void RefreshList()
    {
        isStale = false;
        if (_tplayer == null)
            return;
        table_Items.Show(GetCachedList(), ShowCandidate);
        ShowFittingRoom(_tplayer);
    }

    /// <summary>
    /// Returns the cached list itself, not a copy, so callers must not change it.
    /// </summary>
    public List<ResourceItem> GetCachedList()
    {
        var type = _typeList[tab_Items.CurrentIndex];
        var key = (type, _jobFilter, _genderFilter, _itemSort, _strNameFilter);
        if (!_cachedList.TryGetValue(key, out var list))
        {
            list = [.. InOrder(ResourceManager.Get().GetItemsByType(type).Where(PassesFilters))];
            _cachedList[key] = list;
        }
        return list;
    }

    public override void Hide()
    {
        // The tooltip is a panel of its own, so it is hidden along with the window.
        Panel_ToolTip.Get()?.HideAll();
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        foreach (var type in _typeList)
        {
            // Leaving this type out keeps tab numbers equal to indexes of _typeList only because
            // it is the last entry; a skipped type further up would shift the tabs after it.
            if (type == ResourceItemType.ZODIAC_SUB_ACC && Shell.IsRestriction(RestrictionType.ZODIAC_BATTLE))
                continue;
            var button = tabButton.Create(tab_Items.Object).Get<Button>()!;
            button.Text = $"Type_{type}".L();
            tab_Items.AddButton(button);
        }
        tab_Items.onChanged = StartListOver;
        tabPages.onChanged = ShowColumns;

        Offer(filterJob,
            ("Popup_StatCalculator_Sort_Job_All", () => _jobFilter = All),
            ("WARRIOR", () => _jobFilter = Job.WARRIOR), ("THIEF", () => _jobFilter = Job.THIEF),
            ("MAGICIAN", () => _jobFilter = Job.MAGICIAN), ("SHAMAN", () => _jobFilter = Job.SHAMAN));
        Offer(filterGender,
            ("UI_All", () => _genderFilter = null), ("UI_Male", () => _genderFilter = true),
            ("UI_Female", () => _genderFilter = false));
        Offer(sortItem,
            ("Popup_StatCalculator_Sort_Name", () => SortBy(ItemSort.NameAscending, ItemSort.NameDescending)),
            ("Popup_StatCalculator_Sort_Power", () => SortBy(ItemSort.Weakest, ItemSort.Strongest)));
        // Index 1 is the choice by power, in keeping with the initial order.
        sortItem.SetSelected(1);
    }

    protected override void OnFrame()
    {
        if (isStale)
            RefreshList();
    }

    /// <summary>It is compared with what the character really wears, unless that is the same.</summary>
    void ShowTooltip(ResourceItem item, int level, ToolTipButton.TYPE buttons)
    {
        var worn = MyPlayer.Get()!.GetEquippedItemLowest(_tplayer!.clothes, item.type);
        // No comparison is asked for when nothing is worn or when type and level are the same. The
        // same item worn at +3 and shown at +0 is compared.
        Panel_ToolTip.Get()?.Show(
            ToNetwork.GetFakeTItem(item, level, 0), toolTipType: buttons, showWiki: false,
            showCompare: worn != null && (worn.data_id != item.id || worn.level != level));
    }

    void Offer(SortButton menu, params (string Key, Action Pick)[] choices) =>
        menu.Offer(choices.Select(static choice => choice.Key), index =>
        {
            choices[index].Pick();
            StartListOver();
        });

    void OnTyped(string text) => OnSearchItem();

    /// <summary>
    /// Picking a sort again turns it round: Weakest becomes Strongest, then Weakest again. Coming
    /// from the other sort, the choice starts with its first direction.
    /// </summary>
    void SortBy(ItemSort first, ItemSort turnedRound) => _itemSort = _itemSort == first ? turnedRound : first;

    void StartListOver()
    {
        RefreshInfo();
        table_Items.ScrollsToTop();
    }

    void ShowColumns()
    {
        // The layout is brought up to date before tabPages is asked whether it is active. When it
        // is not, there is no page to choose and all columns are shown together.
        Object.LayOutNow();
        foreach (var (index, column) in columns.Index())
            column.SetActive(!tabPages.Object.ActiveInTree || index == tabPages.CurrentIndex);
    }

    /// <summary>
    /// Items without a gender pass either gender filter, and NOVICE items pass every job filter.
    /// The name search is ordinal and so distinguishes upper and lower case.
    /// </summary>
    bool PassesFilters(ResourceItem item) => item.ContainsTag(ResourceTag.SHOW_ITEM_IN_WIKI)
        && (item.gender == null || _genderFilter == null || item.gender == _genderFilter)
        && item.name.Contains(_strNameFilter, StringComparison.Ordinal)
        && (_jobFilter == All || item.job == Job.NOVICE || item.job == _jobFilter);

    /// <summary>
    /// These sorts are stable, so items of equal name or power keep the order in which they came.
    /// </summary>
    IEnumerable<ResourceItem> InOrder(IEnumerable<ResourceItem> items) => _itemSort switch
    {
        ItemSort.NameAscending => items.OrderBy(static item => GameUtility.RemoveHeader(item.name)),
        ItemSort.NameDescending => items.OrderByDescending(static item => GameUtility.RemoveHeader(item.name)),
        ItemSort.Weakest => items.OrderBy(static item => item.itemPower),
        _ => items.OrderByDescending(static item => item.itemPower),
    };

    void ShowCandidate(ResourceItem item, SceneObject row)
    {
        bool isTriedOn = MyPlayer.Get()!.GetEquippedItemLowest(_tclothesToCompare, item.type)?.data_id == item.id;
        row.Get<Label>("txtName")!.Text = item.name;
        row.Get<Thumb>("Thumb")!.SetFlag(Thumb.FlagType.ALL).RefreshItem(item)
            .SetNoUse(RefusalOf(item) != null)
            .SetOnClick(_ => ShowTooltip(item, 0, ToolTipButton.TYPE.ITEM));
        Bind(row, "btEquip", () => TryOn(item)).SetActive(!isTriedOn);
        Bind(row, "btUnequip", () => TakeOff(item)).SetActive(isTriedOn);
    }

    Button Bind(SceneObject row, string name, Action click)
    {
        var button = row.Get<Button>(name)!;
        // Assigning replaces the former handler, so a row that is filled again acts for its new
        // item alone.
        button.Click = () => Shell.Click(click);
        return button;
    }
}
