/*
 * Shows what a character wears in fifteen slot cells, either as equipment or as costumes.
 * OnCreated builds one cell for each entry of WornSlot.Equipment, so a cell's place in slots, its
 * index and the Slot value are the same number. Refresh stores whose clothes to show and
 * RefreshSlots fills the cells, while OnEquipArrange and OnAvatarArrange only move cells between
 * the three lists; a change of view needs both. WornSlotAt turns an index into the equipment slot
 * or its costume, depending on IsAvatarType. Bag and lock events redraw the cells only when the
 * character is the local player's own.
 */
using static Orvane.GameEventType;
using static Orvane.Panel_Items_PlayerInfo.Slot;

namespace Orvane;

/// <summary>What a character wears: the fifteen slots of equipment or the six of costumes, around its figure.</summary>
public sealed class Panel_Items_PlayerInfo : Panel_Items
{
    /// <summary>In the order of <see cref="WornSlot.Equipment"/>.</summary>
    public enum Slot
    {
        /// <summary>
        /// The numbers index both slots and WornSlot.Equipment: HAT is 0 and ZODIAC_SUB is 14. A
        /// value moved here must move there too.
        /// </summary>
        HAT, WEAPON, SHIELD, SHIRT, SHOES, NECKLACE, FACE_DECORATION, CAPE, RING_1, RING_2, COUPLERING, SUB_1, SUB_2, CLAN_SUB_1,
        ZODIAC_SUB,
        /// <summary>
        /// The last index, 14, and not the count of slots, which is 15.
        /// </summary>
        MAX = ZODIAC_SUB,
    }

    public enum SlotPos { LEFT, RIGHT, BOTTOM }

    public readonly List<Panel_Items_Cell_2> slots = [];
    public readonly CharacterFigure playerPreview = null!;

    readonly Template slotCell = null!;
    readonly SceneObject slotList_Left = null!, slotList_Right = null!, slotList_Bottom = null!, panelAvatarOption = null!;
    readonly List<AvatarSlotOption> avatarSlotOptions = [];

    /// <summary>
    /// Null until the first Refresh; till then IsMe is false and RefreshSlots does nothing.
    /// </summary>
    TPlayer? _tplayer;
    TUnitClothes? _tclothes;

    /// <summary>
    /// Decides which WornSlot an index stands for, so changing it alone leaves the cells showing
    /// the former view until RefreshSlots runs.
    /// </summary>
    public bool IsAvatarType { get; set; }

    /// <summary>
    /// False as well when no local player exists, since an id does not equal null. Code behind this
    /// check may therefore use MyPlayer.Get() without a test for null.
    /// </summary>
    public override bool IsMe => _tplayer != null && _tplayer.id == MyPlayer.Get()?.gs_id;

    /// <summary>The faint picture of what belongs in a slot.</summary>
    public static Sprite? IconOf(WornSlot slot)
    {
        // The pictures are numbered by type of item, which for equipment begins with the hat.
        return GlobalData.Get().GetSpriteEquipIcon((slot.Covers ?? slot).Type - ResourceItemType.HAT);
    }

    public void Refresh(TPlayer tplayer, TUnitClothes tclothes, bool isAvatarType)
    {
        // For the local player the live record replaces the one passed in.
        _tplayer = MyPlayer.Get() is { } me && me.gs_id == tplayer.id ? me.gs_tplayer : tplayer;
        _tclothes = tclothes;
        IsAvatarType = isAvatarType;
        // Fills the cells where they are; placing them is left to the two arrange methods.
        RefreshSlots();
    }

    public void OnEquipArrange()
    {
        Arrange(SlotPos.LEFT, isAvatar: false, HAT, WEAPON, SHIELD, SHIRT, CAPE);
        Arrange(SlotPos.RIGHT, isAvatar: false, NECKLACE, RING_1, RING_2, SUB_1, SUB_2);
        Arrange(SlotPos.BOTTOM, isAvatar: false, SHOES, CLAN_SUB_1, COUPLERING, FACE_DECORATION, ZODIAC_SUB);
        slotList_Bottom.SetActive(true);
    }

    /// <summary>
    /// Six cells stay visible, three on each side. The other nine are parked in the bottom list,
    /// which is then hidden, so that all fifteen keep a parent and their index.
    /// </summary>
    public void OnAvatarArrange()
    {
        Arrange(SlotPos.LEFT, isAvatar: true, HAT, WEAPON, SHIELD);
        Arrange(SlotPos.RIGHT, isAvatar: true, SHIRT, CAPE, FACE_DECORATION);
        Arrange(
            SlotPos.BOTTOM, isAvatar: true, SHOES, NECKLACE, RING_1, RING_2, SUB_1, SUB_2, CLAN_SUB_1, COUPLERING, ZODIAC_SUB);
        slotList_Bottom.SetActive(false);
    }

    public void SetSlotArrange(int slotIndex, SlotPos pos, bool isAvatar)
    {
        var cell = slots[slotIndex].Object;
        cell.SetParent(pos == SlotPos.LEFT ? slotList_Left : pos == SlotPos.RIGHT ? slotList_Right : slotList_Bottom);
        // Each cell goes to the end of its list, so the order of the calls is the order on screen.
        cell.MoveToLast();
        // The lock follows the isAvatar argument and not IsAvatarType, so arranging can come
        // before Refresh.
        cell.Find("Lock")!.SetActive(GameData.ITEM.IsLockPlayerInfoSlot(slotIndex, isAvatar));
    }

    /// <summary>
    /// Answers for the current view: with IsAvatarType set it is the costume's type, and UNKNOWN
    /// for a slot that no costume covers.
    /// </summary>
    public ResourceItemType GetAllowedType(Slot targetSlot) => WornSlotAt((int)targetSlot)?.Type ?? ResourceItemType.UNKNOWN;

    public void RefreshSlots()
    {
        if (_tplayer == null || _tclothes == null)
            return;
        foreach (var cell in slots)
        {
            // In the costume view a cell without a costume is skipped and keeps its last content.
            if (WornSlotAt(cell.index) is { } slot)
                ShowSlot(cell, slot.Get(_tclothes));
        }
        // Keeps the options open, with fresh rows, only if they were open already; for equipment
        // or another character they are closed.
        ShowAvatarSlotOptions(IsAvatarType && IsMe && panelAvatarOption.ActiveSelf);
    }

    public void ToggleAvatarSlotOptions() => ShowAvatarSlotOptions(!panelAvatarOption.ActiveSelf);

    public override void ClickItem(int idx, bool isEnable, TItem? titem) => Panel_ToolTip.Get()?.Show(
        titem, mine: IsMe, toolTipType: ToolTipButton.TYPE.ITEM, onClose: UnSelect, showCompare: IsMe);

    public override void DoubleClickItem(int idx, bool isEnable, TItem? titem)
    {
        if (!IsMe)
            return;
        HideTooltips();
        MyPlayerUnit.Get()?.UseItem(titem, showAlert: true, forced: false, isWithCenterMessage: true);
    }

    /// <summary>
    /// Refuses items dragged from this panel, the item that the slot already holds and items of
    /// another type. WornSlotAt comes first, so an index outside the slots ends the test before
    /// slots[index] is read.
    /// </summary>
    public override bool CanDropItem(DragObject.DraggingItem draggingItem, int index) =>
        draggingItem.sender != this && WornSlotAt(index) is { } slot && draggingItem.titem is { } item
        && item.id != slots[index].titem?.id && item.GetData()?.type == slot.Type;

    public override void OnDropItem(DragObject.DraggingItem draggingItem, int index) =>
        MyPlayerUnit.Get()?.UseItem(draggingItem.titem, showAlert: false, forced: false, isWithCenterMessage: true);

    public override void UnSelect()
    {
        // A tooltip may outlive the window that opened it.
        if (!IsDestroyed)
            slots.ForEach(static cell => cell.GetThumb().SetSelect(false));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (index, slot) in WornSlot.Equipment.Index())
        {
            // The bottom list is only a first parent; OnEquipArrange below gives each cell its
            // real place.
            var cell = slotCell.Create(slotList_Bottom).Get<Panel_Items_Cell_2>()!;
            cell.panelItems = this;
            cell.index = index;
            cell.Object.Get<Image>("Icon")!.Sprite = IconOf(slot);
            slots.Add(cell);
        }
        OnEquipArrange();
    }

    void Arrange(SlotPos pos, bool isAvatar, params ReadOnlySpan<Slot> order)
    {
        foreach (var slot in order)
            SetSlotArrange((int)slot, pos, isAvatar);
    }

    /// <summary>
    /// Null for an index out of range and, among costumes, for equipment that no costume covers.
    /// </summary>
    WornSlot? WornSlotAt(int index) => WornSlot.Equipment.GetSafe(index) is not { } slot ? null
        : IsAvatarType ? Array.Find(WornSlot.Costumes, costume => costume.Covers == slot)
        : slot;

    void ShowSlot(Panel_Items_Cell_2 cell, TItem? worn)
    {
        // The faint picture shows only in a slot that is both empty and unlocked.
        cell.Object.Find("Icon")!.SetActive(worn == null && !GameData.ITEM.IsLockPlayerInfoSlot(cell.index, IsAvatarType));
        var item = !IsAvatarType && cell.index == (int)FACE_DECORATION ? null
            : IsMe ? MyPlayer.Get()!.GetAsHeld(worn)
            : worn;
        cell.Refresh(item, new()
        {
            Selected = IsAvatarType,
            Flag = Thumb.FlagType.TOOL_TIP,
            Back = IsAvatarType ? Thumb.BackType.SLOT_CASH : Thumb.BackType.SLOT_BG,
            IsAvatar = IsAvatarType,
            ShowPowerChange = false,
        });
        // Everything here is worn, and whether the local player could wear it does not matter.
        cell.GetThumb().SetEquip(false).SetNoUse(false);
    }

    void ShowAvatarSlotOptions(bool isShown)
    {
        panelAvatarOption.SetActive(isShown);
        if (isShown)
            avatarSlotOptions.ForEach(static row => row.Refresh());
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowItem(int bagID, long itemID, int dataID)
    {
        if (IsMe && Popup_PlayerInfo.IsAboutWearable(bagID, dataID))
            RefreshSlots();
    }

    [OnEvent(BAG_ITEM_TOOLTIP_ITEM_LOCKED_CHANGED)]
    void FollowLock()
    {
        if (IsMe)
            RefreshSlots();
    }

    [OnEvent(SHOW_BAG_ITEM_TOOLTIP_POPUP_EQUIP_CLICKED)]
    void CloseAvatarSlotOptions() => ShowAvatarSlotOptions(false);
}
