using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The HUD's row of quick slots: one of two pages of items, skills and pets, used by a click or by their keys.</summary>
public sealed partial class Panel_Items_QuickSlots : Panel_Items, IDragHandler
{
    /// <summary>In points: a finger that is drawn so far across the slots turns the page.</summary>
    const float SwipeLength = 40;

    readonly List<Panel_Items_Cell_2> cells = [];
    readonly Label txtPage = null!;
    readonly List<Image> pageDots = [];

    /// <summary>0 or 1.</summary>
    public int Page { get; set; }

    static List<TQuickSlot>? Slots => MyPlayer.Get()?.gs_tplayer?.quick_slot?.quick?.slots;

    public static Panel_Items_QuickSlots? Get() => Scene_Game.FindPanel<Panel_Items_QuickSlots>();

    public static int GetPageBySlotIndex(int i) => Math.Clamp(i / QuickSlot.PerPage, 0, QuickSlot.Pages - 1);

    public static TQuickSlot? GetByIndex(int idx) => Slots?.GetSafe(idx);

    public void OnSwitchQuickSlot() => TurnTo((Page + 1) % QuickSlot.Pages);

    public void SetPageBySlotIndex(int i) => TurnTo(GetPageBySlotIndex(i));

    /// <summary>The cells are drawn again in the next frame.</summary>
    [OnEvent(MY_PLAYER_UPDATED, MY_PLAYER_BAG_ITEM_UPDATED, MY_SKILL_UPDATED, MY_PET_UPDATED)]
    public override void Refresh()
    {
        Array.Clear(drawn);
        txtPage.Text = $"{Page + 1} / {QuickSlot.Pages}";
        foreach (var (page, dot) in pageDots.Index())
            dot.Ink = page == Page ? "accent" : "faint";
    }

    public void OnBeginDrag(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        var way = (pointer.Position - pointer.PressPosition) / Object.Scale;
        if (pointer.Id != InputEvent.Mouse && Math.Abs(way.X) > SwipeLength && Math.Abs(way.X) > Math.Abs(way.Y))
            OnSwitchQuickSlot();
    }

    public override void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        if (!isEnable || GetByIndex(idx) is not { } slot || IsAimingOtherThan(slot)
            || MyPlayer.Get() is not { } player || MyPlayerUnit.Get() is not { } unit)
            return;

        if (slot.item_id != 0)
        {
            var item = player.GetBagItem(ItemIDs.GAME_BAG, slot.item_id);
            if (item != null)
                unit.UseItem(item, showAlert: false, forced: false, isWithCenterMessage: true);
            if (item is not { count: > 0 } && HasBag(player))
                player.SetQuickSlot(idx, null);
        }
        else if (slot.skill_data_id > 0)
        {
            if (!CloseSelectorOf(slot.skill_data_id))
                unit.UseSkill(slot.skill_data_id);
        }
        else if (slot.pet_id > 0)
        {
            player.pet.ToggleSpawnPet(slot.pet_id, null);
        }
    }

    /// <summary>Stores the slot and tells the server. A thing is on a page only once.</summary>
    public void SetQuickSlotItem(int index, TQuickSlot slot)
    {
        if (GetByIndex(index) == null)
            return;
        RemoveQuickSlot(slot, exceptIndex: index);
        MyPlayer.Get()!.StoreQuickSlot(index, slot);
    }

    /// <param name="exceptIndex">Only its page is searched; both for a negative one.</param>
    public void RemoveQuickSlot(TQuickSlot? slot, int exceptIndex)
    {
        for (int index = 0; slot != null && GetByIndex(index) is { } other; index++)
        {
            bool isSearched = exceptIndex < 0 || QuickSlot.AreOnOnePage(index, exceptIndex);
            if (isSearched && index != exceptIndex && other.HoldsSameAs(slot))
                MyPlayer.Get()!.StoreQuickSlot(index, new());
        }
    }

    public override bool CanDropItem(DragObject.DraggingItem draggingItem, int index) =>
        draggingItem.sender is Panel_Items_QuickSlots or { tag: "Bag" };

    /// <summary>Takes a thing from the bag, or swaps two slots.</summary>
    public override void OnDropItem(DragObject.DraggingItem draggingItem, int index)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        if (draggingItem is { sender: Panel_Items_Bag_2, titem: { } item } && item.GetData() is { } data)
        {
            player.SetQuickSlot(index, ItemRule.IsPet(data) ? new() { pet_id = item.id } : new() { item_id = item.id });
        }
        else if (draggingItem.sender is Panel_Items_QuickSlots && GetByIndex(index) is { } displaced)
        {
            player.SetQuickSlot(index, GetByIndex(draggingItem.index));
            player.SetQuickSlot(draggingItem.index, displaced);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        allowDrag = false;
        noSelectedIdx = true;

        // The rest of the HUD lets the pointer through while a skill is aimed; a second click on its slot gives the aiming up.
        Object.GetOrAdd<CanvasGroup>().IgnoresParents = true;
        foreach (var cell in cells)
        {
            cell.panelItems = this;
            cell.Get<Hotkey>()!.Pressed = () => ClickItem(IndexOf(cell), isEnable: true, null);
        }
    }

    /// <summary>Before it has been loaded, no slot may be emptied for what it lacks.</summary>
    static bool HasBag(MyPlayer player) => player.GetBagCapacity(ItemIDs.GAME_BAG) > 0;

    static bool IsAimingOtherThan(TQuickSlot slot) =>
        Scene_Game.Get() is { TargetingType: Scene_Game.SkillTargeting.AREA } scene && scene.SkillDataID != slot.skill_data_id;

    /// <returns>Whether a list of targets was open for the skill.</returns>
    static bool CloseSelectorOf(int skillID)
    {
        var settings = GameSettingsWithPlayer.Get();
        if (ResourceSkill.Get(skillID)?.ContainsTag(ResourceTag.SELECTOR_USE) != true)
            return false;
        if (settings.useEnemySelector && Popup_EnemySelector.GetOpened(skillID))
            Popup_EnemySelector.ClosePopup(skillID);
        else if (settings.useAllySelector && Popup_AllySelector.GetOpened(skillID))
            Popup_AllySelector.ClosePopup(skillID);
        else
            return false;
        return true;
    }

    int IndexOf(Panel_Items_Cell_2 cell) => Page * QuickSlot.PerPage + cells.IndexOf(cell);

    void TurnTo(int page)
    {
        if (page == Page)
            return;
        Page = page;
        Shell.DispatchEvent(MY_QUICKSLOTS_UPDATED);
    }

    [OnEvent(MY_QUICKSLOTS_UPDATED)]
    void FollowSlots()
    {
        MyPlayer.Get()?.UpdateSkillSetting();
        Refresh();
    }
}
