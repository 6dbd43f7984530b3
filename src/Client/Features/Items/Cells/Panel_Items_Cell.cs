/*
 * Shows one item, pet or skill with its marks, and passes clicks and drops on to panelItems when
 * there is one. The Refresh overloads and RefreshSkill fill the picture first and end in
 * SetStates, which sets selection, transparency and the click handler. Hovering and dropping both
 * read the shared DragObject.draggingItem and ask panelItems whether it may land here. DOCompose
 * empties the cell and sends a copy of its picture to another one.
 */
namespace Orvane;

/// <summary>A cell that stands alone in a dialog. It has fewer marks than a grid's, and its item can fly to another.</summary>
[Unused]
public sealed class Panel_Items_Cell : Component, IHoverHandler, IDropHandler
{
    const float RestingAlpha = 0.5f, FlightSeconds = 1.5f;
    const int BurstOrder = 9;

    public Panel_Items? panelItems;
    public int index = 1;

    readonly Thumb thumb = null!;
    readonly SceneObject imgLowEnergy = null!, imgDropBorder = null!;

    public TItem? titem { get; private set; }

    /// <summary>The item's or the skill's record.</summary>
    public ResourceBase? data { get; private set; }

    public bool Selected { get; private set; }

    public bool Interactable { get; private set; } = true;

    public float Alpha { get => thumb.Alpha; set => thumb.SetAlpha(value); }

    public bool IsEquipped => titem != null && MyPlayer.Get()?.IsEquipped(titem.id) == true;

    public bool IsSpawned => Pet?.IsSpawned == true;

    MyPet? Pet => titem == null ? null : MyPlayer.Get()?.GetMyPet(titem.id);

    public void Refresh(TItem? titem, bool selected = false, bool interactable = true)
    {
        data = titem.GetData();
        // An item without a record is treated as no item, so titem and data are either both set or
        // both null here.
        this.titem = data == null ? null : titem;
        thumb.InitClear().RefreshItem(this.titem);
        if (this.titem is { } item)
            ShowMarks(item);
        SetStates(selected, interactable);
    }

    public void Refresh(TQuickSlot data)
    {
        var player = MyPlayer.Get();
        // The item id is looked at first, then the pet id; a slot with neither is drawn as a
        // skill.
        if (data.item_id > 0)
            Refresh(player?.GetBagItem(ItemIDs.GAME_BAG, data.item_id));
        else if (data.pet_id > 0)
            Refresh(ToNetwork.GetFakeTItem(player?.GetMyPet(data.pet_id)));
        else
            RefreshSkill(ResourceSkill.Get(data.skill_data_id), selected: false, player?.gs_zodiacType ?? default);
    }

    public void RefreshSkill(ResourceSkill? data, bool selected, Zodiac.Type zodiacSign, bool interactable = true)
    {
        // Clearing the item keeps the pet and equipment properties from answering for what the
        // cell showed before.
        titem = null;
        this.data = data;
        thumb.InitClear().RefreshSkill(data, zodiacSign);
        SetStates(selected, interactable);
    }

    /// <summary>Empties the cell: its picture flies to the other one and bursts there.</summary>
    public void DOCompose(Panel_Items_Cell targetCell)
    {
        var flying = new SceneObject("Dragging Object", Object.GetInParents<Canvas>()?.Object);
        flying.Rect.Size = thumb.IconSize;
        flying.Position2D = thumb.Rect.World.Center;
        flying.Add(new Image { Sprite = GlobalData.Get().ValidateSprite(thumb.IconSprite) });
        // Emptying must wait until the size, position and sprite have been read from the thumb for
        // the flying picture.
        Refresh(null, selected: false, Interactable);

        // The goal is fixed at the start, so the flight and the burst use the same point even if
        // the target cell moves meanwhile.
        var goal = targetCell.thumb.Rect.World.Center;
        flying.TweenPosition(goal, FlightSeconds).OnComplete(() =>
        {
            flying.Destroy();
            Scene_Game.Get()?.PlayFXBoom(screenPosition: goal, worldPosition: null, BurstOrder);
        });
    }

    public void OnHoverChanged(bool isOver) => imgDropBorder.SetActive(
        isOver && Interactable && DragObject.draggingItem is { } dragged && panelItems?.CanDropItem(dragged, index) == true);

    public void OnDrop(PointerEvent pointer)
    {
        imgDropBorder.SetActive(false);
        // A cell that is not interactable still takes drops when it belongs to
        // Panel_Items_PlayerInfo. On a refusal the dragged item is left as it is, for its source
        // to clean up.
        if (DragObject.draggingItem is not { } dropped || !(Interactable || panelItems is Panel_Items_PlayerInfo)
            || panelItems?.CanDropItem(dropped, index) != true)
            return;
        panelItems.OnDropItem(dropped, index);
        dropped.Destroy();
        // Clearing the shared reference keeps later hover and drop handlers from seeing an item
        // that is already destroyed.
        DragObject.draggingItem = null;
    }

    protected override void OnCreated() => thumb.SetFlag(Thumb.FlagType.PET_LIST);

    void ShowMarks(TItem item)
    {
        // The gauge is a function, so it reads the durability when it is called: 30 of 120 gives
        // 0.25. The cast prevents a whole-number division, and an item with no maximum gets no
        // gauge, which also avoids dividing by zero.
        thumb.SetNew(MyPlayer.Get()?.IsNewBagItemID(item.id) == true)
            .SetEquip(IsEquipped)
            .SetUpdate_Gauge(item.durability_max > 0 ? () => (float)item.durability / item.durability_max : null);
        // An upgraded item shows its level in place of a count. Otherwise a count is passed on
        // only from 2 upwards, and -1 stands in for less.
        if (item.level > 0)
            thumb.SetItemLevel(item.level, hasUpgradeDurability: true);
        else
            thumb.SetItemCount(item.count > 1 ? item.count : -1);
    }

    void SetStates(bool selected, bool interactable)
    {
        Selected = selected;
        Interactable = interactable;
        Alpha = interactable ? 1 : RestingAlpha;
        // Reads titem, so callers must set it before they come here.
        imgLowEnergy.SetActive(ItemRule.IsPet(titem.GetData()) && Pet?.IsLowSummonEnergy() == true);
        // Without a panel at this moment the cell gets no click handler, so panelItems has to be
        // assigned before the refresh. The second check covers a panel that is removed afterwards.
        thumb.SetSelect(selected)
            .SetOnClick(panelItems == null ? null : _ => panelItems?.ClickItem(index, isEnable: true, titem));
    }
}
