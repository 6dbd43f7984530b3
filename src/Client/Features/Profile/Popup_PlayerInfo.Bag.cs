/*
 * Fills the bag beside the slots with equipment or costumes, depending on the main tab, and
 * decides what a click on an item offers. SetUpBag wires the filter, the disable check, the click
 * and the category tabs; RebuildBag fits those tabs to the page and redraws. _canRefreshBag marks
 * the bag as due for a rebuild: RefreshWithBag and FollowItem raise it, and RebuildBag lowers it.
 */
using static Orvane.Formats.ResourceItemType;
using static Orvane.GameEventType;

namespace Orvane;

// The player's own equipment and costumes, beside the slots.
public sealed partial class Popup_PlayerInfo
{
    readonly ProfileBag panelItemsBag = null!;

    bool _canRefreshBag;

    UITabManager bagTab => panelItemsBag.tabCategory!;

    bool IsOnEquipment => mainTab.CurrentIndex == MainTab.EQUIPMENT;

    bool IsOnAvatars => mainTab.CurrentIndex == MainTab.AVATAR;

    /// <summary>
    /// Items without data, or of a type that has no tab on this page, drop out, since a null tab
    /// equals no category.
    /// </summary>
    public List<TItem> FilterCategory(List<TItem> titems, int category) =>
        titems.FindAll(item => item.GetData() is { } data && TabOf(data.type) == category);

    /// <summary>
    /// Outside the costume page nothing is disabled. On it, an id that is not in the costume bag is
    /// disabled, and in compose mode also a costume that IsMaterial turns down.
    /// </summary>
    public bool CheckAvatarDisable(long titemID) => IsOnAvatars
        && (MyPlayer.Get()?.GetBagItem(ItemIDs.AVATAR_BAG, titemID) is not { } item || (_showAvatarCompose && !IsMaterial(item)));

    public void OnClickPanelItem(int idx, bool isEnable)
    {
        if (panelItemsBag.GetItemBySlot(idx) is not { } item)
            return;
        var buttons = ToolTipButton.TYPE.ITEM;
        if (_showAvatarCompose)
        {
            bool isTimed = ItemRule.IsTimeLimitedItem(item);
            // The first match wins, so a worn costume with a time limit is refused for its time
            // limit.
            string? refusal = isTimed ? "CenterLabel_CanNot_Apply_Item_HasUntilAt"
                : _composeMatIDs.Contains(item.id) ? "Compose_Avatar_ALREADY_SELECTED"
                : Me.IsEquippedAvatar(item.id) ? "Compose_Avatar_EQUIPED"
                : null;
            if (refusal != null)
                Shell.ShowRefusal(refusal.L());
            // A costume with a time limit gets no tooltip, while one that is worn or already
            // chosen still opens one without buttons.
            if (isTimed)
                return;
            buttons = refusal == null ? ToolTipButton.TYPE.APPLY : ToolTipButton.TYPE.NONE;
        }
        Panel_ToolTip.Get()?.Show(
            item, mine: true, toolTipType: buttons, onClose: panelItemsBag.UnSelect, showCompare: false,
            tooltipRectTransform: bagTab.Rect);
    }

    public void OnClickAvatarStat()
    {
        PlayClick();
        panel_slots.ToggleAvatarSlotOptions();
    }

    int? TabOf(ResourceItemType type) => IsOnEquipment ? EquipmentTabOf(type) : CostumeTabOf(type);

    static int? EquipmentTabOf(ResourceItemType type) =>
        ItemRule.IsWeapon(type) ? TabBag.WEAPON
        : ItemRule.IsArmor(type) ? TabBag.ARMOR
        : ItemRule.IsAccessory(type) ? TabBag.ACCESSORY
        : null;

    static int? CostumeTabOf(ResourceItemType type) => type switch
    {
        AVATAR_WEAPON => TabBag.WEAPON,
        AVATAR_HAT or AVATAR_SHIELD or AVATAR_SHIRT => TabBag.ARMOR,
        AVATAR_CAPE => TabBag.CAPE,
        AVATAR_FACE_DECORATION => TabBag.FACE_DECO,
        _ => null,
    };

    void SetUpBag()
    {
        panelItemsBag.SetFilter(FilterCategory);
        panelItemsBag.onShowingDisable = CheckAvatarDisable;
        panelItemsBag.onClick = OnClickPanelItem;
        // These handlers are added, not assigned, so a second call of SetUpBag would make each tab
        // change run them twice.
        bagTab.onChanged += RefreshTab;
        bagTab.onChanged += RefreshSetInfo;
    }

    void RebuildBag()
    {
        _canRefreshBag = false;
        // Weapon and armor tabs serve both pages; accessories belong to equipment alone, and the
        // three tabs below to costumes.
        bagTab.SetButtonActive(TabBag.ACCESSORY, IsOnEquipment);
        foreach (int index in (int[])[TabBag.CAPE, TabBag.FACE_DECO, TabBag.AVATAR_SET])
            bagTab.SetButtonActive(index, !IsOnEquipment);
        if (mainTab.LastIndex != mainTab.CurrentIndex)
        {
            // Once for each visit, so that a later redraw leaves the player's choice alone.
            mainTab.LastIndex = mainTab.CurrentIndex;
            bagTab.SetCurrentIndex(IsOnEquipment ? TabBag.WEAPON : TabBag.AVATAR_SET);
        }
        RefreshSetInfo();
        panelItemsBag.Refresh();
    }

    void RefreshWithBag()
    {
        _canRefreshBag = true;
        RefreshInfo();
    }

    /// <summary>
    /// The flag is only raised here, so an update about some other item does not wipe out an
    /// earlier mark.
    /// </summary>
    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowItem(int bagID, long itemID, int dataID) => _canRefreshBag |= IsMe && IsAboutWearable(bagID, dataID);

    [OnEvent(BAG_ITEM_TOOLTIP_ITEM_LOCKED_CHANGED)]
    void FollowLock()
    {
        if (IsMe)
            RefreshWithBag();
    }

    /// <summary>
    /// These numbers are the positions of the buttons in bagTab and must follow their order.
    /// </summary>
    public static class TabBag
    {
        public const int WEAPON = 0, ARMOR = 1, ACCESSORY = 2, CAPE = 3, FACE_DECO = 4, AVATAR_SET = 5;
    }
}
