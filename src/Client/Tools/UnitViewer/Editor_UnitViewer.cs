/*
 * Lists the items of one type, narrowed by job, name and gender, and dresses a figure in the
 * chosen ones. The tabs, filters, search field and equip buttons change a piece of state and then
 * call RefreshInfo, which finds or builds the list and redraws both tables and the figure. Attack,
 * spell and action instead set the animators of the figure's parts directly. OnFirstActivate
 * connects the controls and ends by clearing the clothes, which fills the screen.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

/// <summary>Tries the items of the tables on a figure, without a server or a login.</summary>
public sealed partial class Editor_UnitViewer : Component
{
    /// <summary>
    /// The two orders lie two apart to leave room for their reversed forms, 1 and 3.
    /// </summary>
    const int AllJobs = -1, Unsorted = -1, ByName = 0, ByPower = 2;

    /// <summary>
    /// The tabs follow this order, and the index of the current tab is used as an index here, so
    /// buttons must be added in the same sequence.
    /// </summary>
    static readonly ResourceItemType[] _typeList =
        [HEAD, HAIR, HAT, WEAPON, SHIELD, SHIRT, CAPE, AVATAR_HAT, AVATAR_WEAPON, AVATAR_SHIRT, AVATAR_SHIELD, AVATAR_CAPE];

    readonly UITabManager tab_Items = null!, tab_gender = null!;
    readonly ObjectPoolManager tabCellPool = null!;
    readonly UIMultiSectionTableView table_Items = null!, table_Equipped = null!;
    readonly SortButton filterJob = null!, sortItem = null!, actions = null!;
    readonly InputField searchField = null!;
    readonly CharacterFigure playerPreview = null!;
    readonly Panel_ToolTip panel_ToolTip = null!;
    /// <summary>
    /// The key holds the type, job, order, name filter and gender, which is what ListItems depends
    /// on. A new filter has to join the key, or a list made under another setting would be shown.
    /// </summary>
    readonly Dictionary<(ResourceItemType, int, int, string, bool), List<ResourceItem>> _cachedList = [];
    List<ResourceItem> _currentList = [];
    int _jobFilter = AllJobs;

    /// <summary>One more than <see cref="ByName"/> or <see cref="ByPower"/> is that order reversed.</summary>
    int _itemSort = Unsorted;

    string _strNameFilter = "";
    bool _isMoving;

    /// <summary>
    /// Only types with a tab pass, so an item such as a ring or a pair of shoes does not.
    /// </summary>
    public static bool CanShow(long itemDataID) => ResourceItem.Get(itemDataID) is { } item && _typeList.Contains(item.type);

    /// <summary>
    /// Put off by WaitForFrame, since a tab can be selected only after OnFirstActivate has added
    /// the buttons.
    /// </summary>
    public void FocusItem(int itemDataID) => this.WaitForFrame(() =>
    {
        if (!CanShow(itemDataID))
            return;
        tab_Items.SetCurrentIndex(Array.IndexOf(_typeList, ResourceItem.Get(itemDataID)!.type));
        // The search covers the list as filtered now, so an item hidden by the job, name or gender
        // filter is not scrolled to.
        if (_currentList.FindIndex(item => item.id == itemDataID) is >= 0 and var row)
            table_Items.ScrollsTo(0, row);
    });

    public void OnSearchItem()
    {
        _strNameFilter = searchField.Text;
        RefreshInfo();
    }

    /// <summary>
    /// Goes through OnSearchItem, so that the stored filter follows the emptied field.
    /// </summary>
    public void OnSearchReset()
    {
        searchField.Text = "";
        OnSearchItem();
    }

    public void OnTurnRight() => playerPreview.TurnRight();

    public void OnTurnLeft() => playerPreview.TurnLeft();

    public void OnMovingToggle()
    {
        _isMoving = !_isMoving;
        // The lists do not depend on movement, so the figure alone is shown again.
        playerPreview.Show(_tplayer, _isMoving);
    }

    public void OnAttack()
    {
        var weapon = GameUtility.GetClothItem(UnitSkinSlot.Weapon, Clothes, dead: false, showAvatar: true, hideHat: false);
        foreach (var part in playerPreview.Parts.Where(part => part.hasKeyAttack))
        {
            // The parameters are set before the trigger fires, so that the attack starts with the
            // type that fits the weapon worn.
            part.animator.Set(UnitKeys.AttackType, UnitKeys.AttackTypeOf(weapon.GetData()));
            part.animator.Set(UnitKeys.PreventAnyState, true);
            part.animator.Fire(UnitKeys.Attack);
        }
    }

    /// <summary>
    /// Marks the parts with PreventAnyState first and then takes the same way as any other action.
    /// </summary>
    public void OnSpell()
    {
        foreach (var part in playerPreview.Parts)
            part.animator.Set(UnitKeys.PreventAnyState, true);
        OnAction(MovableUnit.ActionType.Spell);
    }

    /// <summary>
    /// Takes a constant of MovableUnit.ActionType. Moving is switched off on the animators only;
    /// _isMoving keeps its value and is passed to the figure again at the next RefreshInfo.
    /// </summary>
    public void OnAction(int type)
    {
        foreach (var part in playerPreview.Parts)
        {
            part.animator.Set(UnitKeys.Moving, false);
            part.animator.Set(UnitKeys.Action, type);
        }
    }

    protected override void OnFirstActivate()
    {
        // The second argument of Range is a count and not an end, so the last job is SHAMAN only
        // as long as WARRIOR is 1.
        filterJob.Initialize(Enumerable.Range(Job.WARRIOR, Job.SHAMAN)
            .Select(job => new SortOption($"UnitViewer_Job_{job}".L(), () => FilterByJob(job)))
            .Prepend(new("UnitViewer_AllJobs".L(), () => FilterByJob(AllJobs))));
        // No option is chosen at the start, so _itemSort stays Unsorted and the items keep the
        // order of the tables.
        sortItem.Initialize(
            [new("UnitViewer_ByName".L(), () => Sort(ByName)), new("UnitViewer_ByPower".L(), () => Sort(ByPower))],
            initFirst: false);
        // The options come from the public fields of ActionType, so a new constant gets its own
        // entry. Each field must be an int constant, or the click would throw.
        actions.Initialize(typeof(MovableUnit.ActionType).GetFields()
            .Select(action => new SortOption(action.Name, () => OnAction((int)action.GetRawConstantValue()!))));
        tab_Items.ClearButtons();
        foreach (var type in _typeList)
        {
            var button = tabCellPool.CloneCell().Get<Button>()!;
            // A type without a text of its own falls back to the general Type_ text.
            button.Text = $"UnitViewer_{type}".LRaw() ?? $"Type_{type}".L();
            tab_Items.AddButton(button);
        }
        tab_Items.onChanged = ShowFromTop;
        tab_gender.onChanged = ChangeGender;
        searchField.Submitted = _ => OnSearchItem();
        OnClearClothes();
    }

    protected override void OnFrame()
    {
        // The tooltip gets the key first: the viewer is cancelled only when CloseOnBack returns
        // false.
        if (Input.Current.TakePress(Key.Escape) && !panel_ToolTip.CloseOnBack())
            Shell.CancelPopup();
    }

    void OnQuitViewer() => Object.Stage.Quit();

    void FilterByJob(int job)
    {
        _jobFilter = job;
        ShowFromTop();
    }

    void Sort(int order)
    {
        // Choosing the current order again reverses it: ByPower goes from 2 to 3, and a third
        // choice brings back 2, since 3 is not equal to it.
        _itemSort = _itemSort == order ? order + 1 : order;
        ShowFromTop();
    }

    /// <summary>
    /// For changes that bring up another list. Equip and Unequip call RefreshInfo alone, as their
    /// list stays the same.
    /// </summary>
    void ShowFromTop()
    {
        RefreshInfo();
        table_Items.ScrollsToTop();
    }

    void RefreshInfo()
    {
        var key = (_typeList[tab_Items.CurrentIndex], _jobFilter, _itemSort, _strNameFilter, _tplayer.@public!.gender);
        _currentList = _cachedList.ComputeIfAbsent(key, _ => ListItems(key.Item1));
        table_Items.Initialize(_ => _currentList.Count, (_, row, cell) => FillItem(_currentList[row], cell));
        // Both callbacks below use this one list, so the count and the rows agree until the next
        // refresh.
        var worn = ListWorn();
        table_Equipped.Initialize(_ => worn.Count, (_, row, cell) => FillWorn(worn[row], cell));
        playerPreview.Show(_tplayer, _isMoving);
    }

    /// <summary>
    /// An item without a gender fits both. The name filter matches any part of the name and minds
    /// upper and lower case.
    /// </summary>
    List<ResourceItem> ListItems(ResourceItemType type)
    {
        var items = ResourceManager.Get().GetItemsByType(type).Where(item =>
            !item.IsPromoted && (item.gender == null || item.gender == _tplayer.@public!.gender)
            && item.name.Contains(_strNameFilter, StringComparison.Ordinal)
            && (_jobFilter == AllJobs || item.job == _jobFilter));
        // Copied into a list at once, because the query reads the filter fields when it runs and
        // would otherwise follow their later changes. Both sorts are stable, so items of equal
        // power keep the order of the tables.
        return [.. _itemSort switch
        {
            ByName => items.OrderBy(item => item.name, StringComparer.Ordinal),
            ByName + 1 => items.OrderByDescending(item => item.name, StringComparer.Ordinal),
            ByPower => items.OrderBy(item => item.itemPower),
            ByPower + 1 => items.OrderByDescending(item => item.itemPower),
            _ => items,
        }];
    }

    void FillItem(ResourceItem item, SceneObject cell)
    {
        cell.Get<Label>("txtName")!.Text = item.name;
        // Set at each fill, so that the button equips the item that the cell shows now.
        cell.Get<Button>("btEquip")!.Click = () => Equip(item);
        cell.Get<Thumb>("Thumb")!.SetFlag(Thumb.FlagType.BASIC).RefreshItem(item).SetOnClick(_ => panel_ToolTip.Show(
            ToNetwork.GetFakeTItem(item, 0, 0), showCompare: false, showWiki: false, showAcquisition: false));
    }
}
