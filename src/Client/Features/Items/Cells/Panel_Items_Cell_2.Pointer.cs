namespace Orvane;

// Clicks, long presses and drops.
public partial class Panel_Items_Cell_2 : IPointerDownHandler, IPointerUpHandler, IHoverHandler, IDropHandler
{
    const float HoldSeconds = 1;

    /// <summary>Few cells ever show the frame, so it is built when it is first needed.</summary>
    readonly Template dropBorder = null!;

    SceneObject? imgDropBorder;
    long _coSkillToolTip = CoroutineManager.None;
    long? pressedItemID;
    bool isHovered, isTipHeld;

    bool HasHeldTip => cellType == CellType.SKILL || (cellType == CellType.ITEM && panelItems is Panel_Items_QuickSlots);

    public void OnClick(bool isClick)
    {
        Shell.PlayClick();
        if (panelItems is not { } grid)
            return;
        var clicked = titem;
        grid.UnSelect();
        thumb.SetSelect(!grid.noSelectedIdx);
        grid.ClickItem(index, isEnable: true, clicked);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        pressedItemID = titem?.id;
        if (HasHeldTip && _coSkillToolTip < 1)
            _coSkillToolTip = CoroutineManager.WaitForSeconds(ShowHeldTip, HoldSeconds);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        // The item has changed since the press, or the press was held to read the tip: neither is a click.
        if (titem?.id != pressedItemID || isTipHeld)
            pointer.CancelClick();
        _coSkillToolTip = CoroutineManager.Stop(_coSkillToolTip);
        if (HasHeldTip || isTipHeld)
            HideHeldTip();
    }

    public void OnHoverChanged(bool isOver)
    {
        isHovered = isOver;
        ShowDropBorder(isOver && Accepts(DragObject.draggingItem));
    }

    public void OnDrop(PointerEvent pointer)
    {
        ShowDropBorder(false);
        if (DragObject.draggingItem is not { } dropped)
            return;
        if (Accepts(dropped))
            panelItems!.OnDropItem(dropped, index);
        dropped.Destroy();
        DragObject.draggingItem = null;
    }

    protected override void OnFirstActivate() => panelItems ??= Object.GetInParents<Panel_Items>();

    // The right button does at once what a long press does.
    protected override void OnFrame()
    {
        if (isHovered && HasHeldTip && Input.Current.WasPressed(Key.RightMouse))
            ShowHeldTip();
        else if (isTipHeld && _coSkillToolTip < 1 && !Input.Current.IsHeld(Key.RightMouse))
            HideHeldTip();
    }

    protected override void OnDeactivate()
    {
        isHovered = false;
        if (_coSkillToolTip > 0 && Stage.IsRunning)
            _coSkillToolTip = CoroutineManager.Stop(_coSkillToolTip);
    }

    // An empty quick slot takes no clicks, but it is the very place for a drop.
    bool Accepts(DragObject.DraggingItem? dragged) =>
        dragged != null && (Clickable || panelItems is Panel_Items_QuickSlots) && panelItems?.CanDropItem(dragged, index) == true;

    void ShowDropBorder(bool isShown)
    {
        if (isShown)
            imgDropBorder ??= dropBorder.Create(Object);
        imgDropBorder?.SetActive(isShown);
    }

    void ShowHeldTip()
    {
        isTipHeld = true;
        if (skill != null)
            Popup_SkillToolTip.Show(skill);
        else
            Panel_ToolTip.Get()?.Show(titem, mine: panelItems?.IsMe == true, toolTipType: ToolTipButton.TYPE.NONE);
    }

    void HideHeldTip()
    {
        isTipHeld = false;
        Shell.HideAllPopupByType<Popup_SkillToolTip>();
        if (cellType != CellType.SKILL)
            Panel_ToolTip.Get()?.HideAll();
    }
}
