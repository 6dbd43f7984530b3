using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The one place through which every screen describes an item, beside the worn one that it would replace.</summary>
public sealed partial class Panel_ToolTip : EventBehaviour
{
    const long NoItem = -1;

    public readonly Panel_BagItemToolTip tooltip = null!, tooltipCompare = null!;
    public readonly Panel_BagItemToolTipUse tooltip_use = null!;

    readonly SceneObject tooltip_base = null!;
    Action? onClose;
    long currentItemID = NoItem;
    int depth = Constants.TOOLTIP_DEPTH_COMMON;
    Showing? last;

    public static Panel_ToolTip? Get() => Scene_Game.FindPanel<Panel_ToolTip>();

    /// <summary>Describes a kind of item, such as a reward or a ware.</summary>
    public static void Preview(long dataID, int level = 0, int count = 0, UIRect? beside = null) =>
        Get()?.Show(ToNetwork.GetFakeTItem(dataID, level, count), tooltipRectTransform: beside);

    /// <param name="onClose">Runs once when the tooltip is hidden, but not when another item takes its place.</param>
    /// <param name="checkItem">Whether the apply buttons are enabled for the item of this id.</param>
    /// <param name="tooltipRectTransform">The element that it lies beside in landscape.</param>
    /// <returns>Null if nothing is shown: the item is unknown or has expired.</returns>
    public Panel_ToolTip? Show(
        TItem? titem, bool mine = false, bool exchange = false, ToolTipButton.TYPE toolTipType = ToolTipButton.TYPE.NONE,
        Action? onClose = null, Panel_BagItemToolTip.CheckItem? checkItem = null, bool showCompare = true, bool showWiki = true,
        bool showAcquisition = true, UIRect? tooltipRectTransform = null)
    {
        if (titem?.GetData() is not { } data || MyPlayer.Get() is not { } player || player.CheckItemIsOutdated(titem, onClose))
            return null;
        var worn = showCompare && !player.IsEquipped(titem.id) ? player.GetAsHeld(player.GetEquippedItemLowest(data.type)) : null;
        bool isCompared = worn.GetData() != null;
        this.onClose = onClose;
        currentItemID = titem.id;

        MoveToLayer();
        toolTipRectTransform.SetActive(true);
        tooltipCompare.SetActive(isCompared);
        if (isCompared)
            tooltipCompare.Initialize(
                worn, mine: true, exchange, isCompare: false, showWiki, showAcquisition, toolTipType, onClose: null, checkItem);
        tooltip.SetActive(true);
        tooltip.Initialize(titem, mine, exchange, isCompared, showWiki, showAcquisition, toolTipType, null, checkItem);
        SetTooltipPosition(tooltipRectTransform is { Object.IsDestroyed: false } ? tooltipRectTransform : null);
        tooltip_base.SetActive(true);

        Shell.DispatchEvent(SHOW_BAG_ITEM_TOOLTIP_POPUP);
        last = new(data, mine, toolTipType, onClose, showCompare, tooltipRectTransform);
        return this;
    }

    /// <summary>Shows the kind of item that was shown last, as it now lies in the bag.</summary>
    public Panel_ToolTip? ShowLastTooltip() => last == null ? null : Show(
        MyPlayer.Get()?.GetBagItemByDataID(ItemRule.GetBagID(last.Kind), last.Kind.id, withSealed: true), last.Mine,
        toolTipType: last.Buttons, onClose: last.OnClose, showCompare: last.ShowCompare, tooltipRectTransform: last.Element);

    /// <summary>Offers an item for use, and leaves the rest of the screen to the player.</summary>
    public Panel_ToolTip ShowUse(long itemDataID, Action? onClose = null)
    {
        HideAll();
        this.onClose = onClose;
        tooltip_use.SetActive(true);
        tooltip_use.Initialize(itemDataID);
        Shell.DispatchEvent(SHOW_BAG_ITEM_TOOLTIP_POPUP);
        return this;
    }

    public new bool IsActive() => tooltip.IsActive || tooltipCompare.IsActive;

    public long GetCurrentItemID() => IsActive() ? currentItemID : NoItem;

    public void RefreshBase()
    {
        if (tooltip.IsActive)
            tooltip.RefreshBase();
        if (tooltipCompare.IsActive)
            tooltipCompare.RefreshBase();
    }

    public void OnClickHide() => HideAll();

    /// <returns>Whether there was something to close.</returns>
    public bool CloseOnBack()
    {
        bool wasShown = IsActive() || tooltip_use.IsActive;
        if (wasShown)
            HideAll();
        return wasShown;
    }

    [OnEvent(SCREEN_ORIENTATION_CHANGED, FORCED_HIDE_TOOLTIP)]
    public void HideAll()
    {
        // Before the close action, which may show another item.
        currentItemID = NoItem;
        Hide();
    }

    public void Hide()
    {
        EndDrag();
        tooltip_base.SetActive(false);
        toolTipRectTransform.SetActive(false);
        tooltip.SetActive(false);
        tooltipCompare.SetActive(false);
        tooltip_use.SetActive(false);
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }

    [OnEvent(POPUP_REMOVED)]
    void HideWithScreen()
    {
        if (!Panel_Tutorials.IsRunning)
            HideAll();
    }

    [OnEvent(SHOW_POPUP)]
    void WithdrawOffer(UIPopup screen)
    {
        if (tooltip_use.IsActive && !Shell.IsHUDPopup(screen))
            HideAll();
    }

    sealed record Showing(
        ResourceItem Kind, bool Mine, ToolTipButton.TYPE Buttons, Action? OnClose, bool ShowCompare, UIRect? Element);
}
