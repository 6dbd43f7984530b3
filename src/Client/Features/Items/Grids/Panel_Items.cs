using static Orvane.DragObject;

namespace Orvane;

/// <summary>
/// A panel of item cells: a grid, the worn slots, the quick slots. Its cells tell it of clicks and drops, and it tells the screen
/// around it through the callbacks.
/// </summary>
public partial class Panel_Items : UIPanel
{
    const float TooltipRise = 32;

    public Click? onClick, onDoubleClick;
    public CancelDragging? onCancelDragging;
    public CheckDroppable? onCheckDroppable;
    public DropItem? onDropItem;
    public DropOutItem? onDropOutItem;

    /// <summary>What to show in place of a bag.</summary>
    public ItemDataSource? itemDataSource;

    /// <summary>The items that the screen has picked, which show as selected.</summary>
    public ItemSelectedSource? itemSelected;

    public SelectItem? onSelect;
    public InteractItem? onCheckInteractable;
    public DisableItem? onDisable;
    public CheckItem? onCheck;

    public bool visible = true, allowDrag = true;
    public bool canDragSamePanel;

    /// <summary>A click marks no cell.</summary>
    public bool noSelectedIdx;

    /// <summary>The name by which other panels know it when something is dropped on them.</summary>
    public string tag = "";

    protected int _bagItemID;
    protected Func<List<TItem>, int, List<TItem>>? _filterCategory;

    public delegate void Click(int idx, bool isEnable);

    public delegate bool CheckDroppable(DraggingItem src, int destIndex);

    public delegate void DropItem(DraggingItem src, int destIndex);

    public delegate void DropOutItem(DraggingItem src, Panel_Items dest, int destIndex);

    public delegate List<TItem> ItemDataSource();

    public delegate List<TItem> ItemSelectedSource();

    public delegate void CancelDragging(int idx);

    public delegate void SelectItem(long titemID, bool selected);

    public delegate bool InteractItem(long titemID);

    public delegate bool DisableItem(long titemID);

    public delegate bool CheckItem(long titemID);

    /// <summary>Whether the items are the local player's.</summary>
    public virtual bool IsMe => true;

    public int GetBagItemID() => _bagItemID;

    public void SetBagItemID(int bagID) => _bagItemID = bagID;

    public void SetFilter(Func<List<TItem>, int, List<TItem>>? funcFilter) => _filterCategory = funcFilter;

    public virtual void Show(bool visible) { }

    public virtual void Toggle() => Show(!visible);

    public virtual void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        HideTooltips();
        onClick?.Invoke(idx, isEnable);
    }

    public virtual void DoubleClickItem(int idx, bool isEnable, TItem? titem) => onDoubleClick?.Invoke(idx, isEnable);

    public virtual void UnSelect() { }

    public virtual bool CanDropItem(DraggingItem draggingItem, int index) =>
        (canDragSamePanel && draggingItem.sender == this) || onCheckDroppable?.Invoke(draggingItem, index) == true;

    public virtual void OnDropItem(DraggingItem draggingItem, int index)
    {
        onDropItem?.Invoke(draggingItem, index);
        draggingItem.sender.OrNull()?.onDropOutItem?.Invoke(draggingItem, this, index);
    }

    public virtual void OnDragging(DraggingItem draggingItem) { }

    public virtual void OnEndDragging(int index)
    {
        if (DragObject.draggingItem != null)
            onCancelDragging?.Invoke(index);
    }

    /// <summary>In the canvas's own units.</summary>
    public virtual Vector2 GetTooltipPosition(int index) => OnCanvas(Input.Current.MousePosition) + new Vector2(0, TooltipRise);

    protected static void HideTooltips() => Panel_ToolTip.Get()?.HideAll();

    protected Vector2 OnCanvas(Vector2 windowPoint) => Object.GetInParents<Canvas>()!.Object.ToLocal(windowPoint);
}
