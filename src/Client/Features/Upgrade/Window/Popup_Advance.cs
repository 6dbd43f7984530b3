using static Orvane.Formats.ResourceTag;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// Upgrades, repairs, enchants and promotes equipment. This file has the tabs, the list and the choice of an item; each kind of
/// work has a file of its own. In portrait the list and the work take turns.
/// </summary>
public sealed partial class Popup_Advance : UIPopup
{
    public const int TAB_UPGRADE = 0, TAB_ENCHANT = 1, TAB_PROMOTE = 2;
    public const int SUB_TAB_UPGRADE = 0, SUB_TAB_REPAIR = 1;
    public const int ITEM_WEAPON = 0, ITEM_ARMOR = 1, ITEM_ACCESSORY = 2, ITEM_MATERIAL = 3;

    static readonly string[] TabNames = ["Upgrade", "Enchant", "Promote"];

    public readonly UITabManager tab = null!, tabItems = null!, subTabUpgrade = null!;
    public readonly Panel_Items_Equip equipItems = null!;
    public readonly UIRect rtShowInfo = null!;

    readonly UIHeaderComponent header = null!;
    readonly SortButton sort = null!;
    readonly SceneObject panelList = null!, panelActions = null!;
    readonly SceneObject panelUpgrade = null!, panelRepair = null!, panelEnchant = null!, panelPromote = null!;
    readonly Button btSwitch = null!;
    long _selectedItemID;
    int _selectedStatus = StatusCode.BAD_REQUEST;
    bool _ignoreEvents, _waitResult;
    int sortType;
    bool desc;

    /// <summary>In portrait: the list is shown although there is a target.</summary>
    bool isListAsked;

    /// <summary>What the tooltip offers to choose, and the frame in which that closed.</summary>
    (long ItemID, long ClosedAt) offered;

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    static MyPlayer? Me => MyPlayer.Get();

    static int MyJob => Me?.GetJob() ?? Job.NOVICE;

    static AdvanceTerms Terms => Me?.gs_loginResult is { } login
        ? new(login.hottimes, login.events, tag => MyPlayerUnit.Get()?.HasBuffByTag(tag) == true)
        : AdvanceTerms.Usual;

    /// <summary>The target as the bag has it now.</summary>
    TItem? _selectedItem => BagItem(_selectedItemID);

    bool IsRepairing => tab.CurrentIndex == TAB_UPGRADE && subTabUpgrade.CurrentIndex == SUB_TAB_REPAIR;

    bool ListsMaterials => tabItems.CurrentIndex == ITEM_MATERIAL;

    /// <returns>Null while the workshop is not open to the player, who is told why.</returns>
    public static Popup_Advance? Show(int tab, int subTab = SUB_TAB_UPGRADE)
    {
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Advance))
            return null;
        Shell.HideAllPopupByType<Popup_Advance>();
        var window = Shell.ShowPopup<Popup_Advance>(poolable: true);
        window.tab.SetCurrentIndex(tab, callBack: false);
        window.subTabUpgrade.SetCurrentIndex(subTab, callBack: false);
        return window;
    }

    public static string GetHeaderTitle(int tabIndex) => TabNames.GetSafe(tabIndex) is { } name ? $"UI_Title_{name}".L() : "";

    /// <summary>The panel first: it drops a target that can take no more, and the list frames what is left.</summary>
    public override void Refresh()
    {
        RefreshInfo();
        RefreshItems();
    }

    [OnEvent(MY_EVENT_UPDATED, MY_TIME_EVENT_UPDATED, UPGRADE_END, ENCHANT_END, PROMOTE_END)]
    public void RefreshUnlessShowing()
    {
        if (!_ignoreEvents)
            Refresh();
    }

    public void RefreshItems()
    {
        equipItems.equipType = ItemEquipType.WEAPON + tabItems.CurrentIndex + (ListsMaterials ? tab.CurrentIndex : 0);
        equipItems.onShowCheckbox = IsRepairing ? CouldBeMaterial : null;
        equipItems.GetItems(doReset: false, sortType, desc);
        equipItems.SetPointID(_selectedItemID, doRefresh: true);
    }

    public void RefreshInfo()
    {
        int current = tab.CurrentIndex;
        ShowHeader(current);
        subTabUpgrade.SetActive(current == TAB_UPGRADE);
        RefreshUpgradeOrRepair();
        if (ShowPage(panelEnchant, btnEnchant, current == TAB_ENCHANT))
            RefreshEnchant();
        if (ShowPage(panelPromote, btn_promote, current == TAB_PROMOTE))
            RefreshPromote();
        Arrange();
    }

    public bool CheckSelectable(long titemID)
    {
        if (BagItem(titemID) is not { locked: false, @sealed: false } item
            || item.GetData() is not { } kind || kind.ContainsTag(TIME_LIMITED))
            return false;
        return tab.CurrentIndex switch
        {
            TAB_UPGRADE when IsRepairing => ItemRule.IsEquipment(kind) && CheckSelectable_RepairTab(item, kind),
            TAB_UPGRADE => UpgradeOffer.IsExtraScroll(kind) || ItemRule.CanUpgrade(item, kind),
            TAB_ENCHANT when kind.ContainsTag(MATERIAL_ENCHANT) =>
                !kind.ContainsTag(ENCHANT_ZODIAC) || ItemRule.CanZodiacEnchant(_selectedItem, kind),
            TAB_ENCHANT => !kind.ContainsTag(NO_ENCHANT) && ResourceEnchant.Get(item, MyJob) != null,
            TAB_PROMOTE => !kind.ContainsTag(NO_PROMOTE) && kind.minGrade < kind.maxGrade,
            _ => true,
        };
    }

    public void OnClearSelect()
    {
        DropTarget();
        Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        sort.Offer(["UI_Sort_Time", "UI_Sort_Grade", "UI_Sort_Name", "UI_Sort_Type"], SortBy, SortButton.SortDirection.UP);
        equipItems.onSelect = OnItemSelected;
        equipItems.onDisable = id => !CheckSelectable(id);
        equipItems.onShowChecked = isSelectedMaterial;
        btnUpgrade.SetName("UI_Upgrade".L());
        btnRepair.SetName("UI_Repair_Up".L());
        btnEnchant.SetName("UI_Enchant".L());
        btn_promote.SetName("UI_Promote".L());
        InitUpgrade();
        InitRepair();
        InitEnchant();
    }

    protected override void OnOpening()
    {
        DropTarget();
        ResetBoosters();
        ResetOptionRows();
        matItemList.ForEach(slot => slot.titemID = 0);
        sortType = 0;
        desc = false;
        isListAsked = false;
        _isMainTabChanged = false;
        _tempPromoteItem = null;
        sort.SetSelected(0);
        tabItems.SetCurrentIndex(ITEM_WEAPON, callBack: false);
        equipItems.StartOver();
    }

    protected override void OnFirstActivate()
    {
        RefreshPromoteCategoryRedDot();
        Shell.DispatchEvent(SHOW_ADVANCE_POPUP);
        base.OnFirstActivate();
        PlatformManager.Get().ShowPlacementArray(["Enter_Equipment 1 ", "Enter_Equipment 2 "], "_v1", "_v2");
    }

    static TItem? BagItem(long id) => Me?.GetBagItem(ItemIDs.GAME_BAG, id);

    static bool CanPay(long? gold) => Me?.CheckAffordGameMoneyPrice(gold ?? 0, showAlert: false) == true;

    /// <summary>
    /// The shell asks, because the item goes into the bag with its animation, even if the window has been closed. Toasts are held
    /// back until that has ended, or it is clear that there will be none.
    /// </summary>
    /// <param name="itemOf">The changed item. One that comes too late for an animation goes into the bag at once.</param>
    void Send<TReply>(
        IRequest<TReply> request, Action<TReply> onReply, Func<TReply, TItem?>? itemOf = null, AskOptions options = AskOptions.None)
        where TReply : class, ProtoBuf.IExtensible
    {
        if (_waitResult)
            return;
        _waitResult = true;
        bool isTooLate = false;
        Shell.SetDelayMessage(true);
        Shell.Ask(request, reply =>
        {
            _waitResult = false;
            onReply(reply);
        }, options, onFailed: () =>
        {
            _waitResult = false;
            isTooLate = true;
            Shell.SetDelayMessage(false);
            if (IsOpen)
                Refresh();
        }, apply: reply =>
        {
            if (isTooLate && itemOf?.Invoke(reply) is { } item)
                Me?.ReturnToBag(item);
        });
    }

    static bool ShowPage(SceneObject page, Button action, bool isShown)
    {
        action.SetActive(isShown);
        return page.SetActiveReturn(isShown);
    }

    void RefreshUpgradeOrRepair()
    {
        if (ShowPage(panelUpgrade, btnUpgrade, tab.CurrentIndex == TAB_UPGRADE && !IsRepairing))
            RefreshUpgrade();
        if (ShowPage(panelRepair, btnRepair, IsRepairing))
            RefreshRepair();
    }

    void ShowHeader(int tabIndex)
    {
        string page = $"Help_Url_{TabNames[tabIndex]}".L();
        header.SetHeaderText(GetHeaderTitle(tabIndex));
        header.SetHelp(page == "" ? null : () => PlatformManager.Get().ShowWeb("", page));
    }

    void Arrange()
    {
        bool isWide = SuperLayoutElement.landscape;
        bool showsList = isListAsked || _selectedItem == null;
        panelList.SetActive(isWide || showsList);
        sort.SetActive(isWide || showsList);
        rtShowInfo.Object.SetActive(isWide || !showsList);
        panelActions.SetActive(isWide || !showsList);
        btSwitch.SetActive(!isWide && _selectedItem != null);
        btSwitch.Text = (showsList ? "Popup_Advance_ToWork" : "Popup_Advance_ToList").L();
    }

    void OnSwitch()
    {
        PlayClick();
        isListAsked = !isListAsked;
        Arrange();
    }

    void ShowList(int itemTab)
    {
        isListAsked = true;
        tabItems.SetCurrentIndex(itemTab);
        Arrange();
    }

    void OnShowMaterials()
    {
        ShowList(ITEM_MATERIAL);
        if (tab.CurrentIndex == TAB_ENCHANT)
            Shell.DispatchEvent(TOUCH_ENCHANT_SCROLL);
    }

    void SortBy(int type)
    {
        desc = type == sortType && !desc;
        sortType = type;
        RefreshItems();
        equipItems.ScrollToTop();
    }

    void OnTabChanged()
    {
        _ignoreEvents = false;
        _selectedMaterialDataID = 0;
        _selectedFixScrollID = 0;
        subTabUpgrade.SetCurrentIndex(SUB_TAB_UPGRADE, callBack: false);
        if (!CheckSelectable(_selectedItemID))
            DropTarget();
        Refresh();
        RefreshPromoteCategoryRedDot();
        Shell.DispatchEvent(SELECT_ADVANCE_POPUP_TAB, tab.CurrentIndex);
        _isMainTabChanged = true;
    }

    void OnItemTabChanged()
    {
        RefreshItems();
        ClearDeferredMarks();
    }

    void DropTarget()
    {
        _selectedItemID = 0;
        _selectedMaterialDataID = 0;
        _selectedFixScrollID = 0;
    }

    void SetTarget(long titemID)
    {
        _selectedItemID = titemID;
        isListAsked = false;
        ResetOptionRows();
    }

    /// <summary>A click only describes the item; the tooltip's button applies it.</summary>
    void OnItemSelected(long titemID, bool selected)
    {
        var item = BagItem(titemID);
        if (item.GetData() is not { } kind)
            Shell.HandleCommonStatus(StatusCode.NOT_FOUND_GAME_DATA);
        else if (kind.ContainsTag(TIME_LIMITED))
            Shell.ShowRefusal("CenterLabel_CanNot_Apply_Item_HasUntilAt".L());
        else if (IsRepairing && !ListsMaterials && !CheckSelectable(titemID) && RepairBanOf(kind) is { } ban)
            Shell.ShowRefusal(ban.L());
        else
            Describe(item!, ButtonsFor(titemID, kind));
    }

    void Describe(TItem item, ToolTipButton.TYPE buttons)
    {
        offered.ItemID = buttons == ToolTipButton.TYPE.ITEM ? 0 : item.id;
        Panel_ToolTip.Get()?.Show(
            item, mine: true, toolTipType: buttons, checkItem: CheckSelectable, showCompare: false,
            onClose: () =>
            {
                offered.ClosedAt = Time.FrameCount;
                equipItems.OrNull()?.SetPointID(_selectedItemID, doRefresh: true);
            },
            tooltipRectTransform: tabItems.Rect);
    }

    /// <summary>
    /// The list marks something that is not chosen yet, and the work would fall on what was chosen before. So the press that was
    /// to begin it is the choice. A piece that would be used up is only chosen by its own button.
    /// </summary>
    /// <returns>Whether the press, which may just have closed the tooltip, is spent on this.</returns>
    bool ChooseMarked()
    {
        var tooltip = Panel_ToolTip.Get();
        bool isOffered = tooltip?.GetCurrentItemID() == offered.ItemID || offered.ClosedAt == Time.FrameCount;
        if (!isOffered || BagItem(offered.ItemID) is not { } marked || IsChosen(marked))
            return false;
        if (!IsRepairing && CheckSelectable(marked.id))
            Shell.DispatchEvent(BAG_ITEM_TOOLTIP_APPLY_ITEM, marked.id);
        tooltip?.HideAll();
        return true;
    }

    bool IsChosen(TItem item) => item.id == _selectedItemID || (IsRepairing
        ? isSelectedMaterial(item)
        : item.data_id == _selectAddPercentItemID || item.data_id == _selectedMaterialDataID);

    ToolTipButton.TYPE ButtonsFor(long titemID, ResourceItem kind) => tab.CurrentIndex switch
    {
        TAB_UPGRADE when ListsMaterials && !CheckSelectable(titemID) => ToolTipButton.TYPE.ITEM,
        TAB_ENCHANT when kind.ContainsTag(MATERIAL_ENCHANT_FIX) => ToolTipButton.TYPE.ITEM,
        TAB_PROMOTE when ListsMaterials => ToolTipButton.TYPE.ITEM,
        _ when !IsRepairing => ToolTipButton.TYPE.APPLY,
        _ => _selectedItem == null ? ToolTipButton.TYPE.APPLY_REPAIR_BASE : ToolTipButton.TYPE.APPLY_REPAIR_MATERIAL,
    };

    [OnEvent(BAG_ITEM_TOOLTIP_APPLY_ITEM)]
    void Apply(long id, bool? isMaterial)
    {
        if (_ignoreEvents)
            return;
        if (isMaterial != true && !ListsMaterials)
            SetTarget(id);
        else if (_selectedItem == null)
            Shell.ShowRefusal("Popup_Advance_Enchant_ErrorMsg1".L());
        else if (BagItem(id).GetData() is { } kind)
            SetMaterial(kind);

        // An opener applies its item before the first showing: the list then starts where that item is.
        if (!IsOpened && _selectedItem.GetData() is { } target)
            tabItems.SetCurrentIndex(ItemTabOf(target), callBack: false);
        Refresh();
    }

    static int ItemTabOf(ResourceItem kind) => ItemRule.GetEquipType(kind.type) - ItemEquipType.WEAPON;

    void SetMaterial(ResourceItem kind)
    {
        isListAsked = false;
        if (tab.CurrentIndex == TAB_UPGRADE)
            _selectAddPercentItemID = kind.id;
        else if (tab.CurrentIndex == TAB_ENCHANT && kind.ContainsTag(MATERIAL_ENCHANT_FIX))
            _selectedFixScrollID = kind.id;
        else if (tab.CurrentIndex == TAB_ENCHANT && kind.ContainsTag(MATERIAL_ENCHANT))
            _selectedMaterialDataID = kind.id;
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowBag(int bagID)
    {
        if (bagID == ItemIDs.GAME_BAG)
            FollowPlayer();
    }

    // Costs that are paid before the reply are drawn together with the outcome. Some buffs make the work free.
    [OnEvent(MY_PLAYER_UPDATED, BUFF_ADDED, BUFF_REMOVED)]
    void FollowPlayer()
    {
        if (!_waitResult)
            RefreshUnlessShowing();
    }
}
