namespace Orvane;

// Where the tooltips lie on the screen.
public sealed partial class Panel_ToolTip
{
    const float TOP_PADDING = 110, EdgeGap = 12;

    static readonly Edges PortraitPadding = new(24, 8, 8, 8);

    readonly Box toolTipRectTransform = null!;
    readonly Button btSwitch = null!;
    readonly Label txtSwitch = null!;

    /// <summary>The screens of a tutorial lie lower than the others, and their tooltip with them.</summary>
    public void SetDepth(int depth)
    {
        this.depth = depth;
        MoveToLayer();
    }

    /// <summary>The layer of its depth, or over the result's animation that holds the screen.</summary>
    void MoveToLayer()
    {
        if (Scene_Game.Get() is not { } scene)
            return;
        var above = depth < Constants.TOOLTIP_DEPTH_COMMON ? scene.GetPopupParent() : scene.GetPopupParentOverEffects();
        Object.MoveToLast();
        Object.SiblingIndex = Result.IsPlaying ? scene.GetPopupParentOverResult().SiblingIndex + 1 : above.SiblingIndex;
    }

    /// <summary>To the left of the element with the top edges level, else centred; in any case wholly on the screen.</summary>
    void SetTooltipPosition(UIRect? element)
    {
        var box = toolTipRectTransform;
        bool isLandscape = SuperLayoutElement.landscape;
        box.Align = isLandscape && element == null ? Align.Center : Align.End;
        box.Padding = isLandscape ? EdgeGap : PortraitPadding;
        btSwitch.SetActive(!isLandscape && tooltipCompare.Object.ActiveSelf);
        if (btSwitch.Object.ActiveSelf)
            ShowAlone(tooltip);
        if (!isLandscape)
            return;

        Object.LayOutNow();
        var leftmost = tooltipCompare.Object.ActiveSelf ? tooltipCompare : tooltip;
        float width = tooltip.Rect.Width + (leftmost == tooltip ? 0 : box.Gap + leftmost.Rect.Width);
        float height = Math.Max(tooltip.Rect.Height, leftmost.Rect.Height);
        var screen = Rect.Local;
        var corner = element == null
            ? new Vector2(screen.Right, screen.Top - TOP_PADDING)
            : Object.ToLocal(element.GetToolTipWorldPosition());
        float top = Within(screen.Top - corner.Y, screen.Size.Y - height);
        float right = Within(screen.Right - corner.X + EdgeGap, screen.Size.X - width);
        box.Padding = new Edges(top, right, EdgeGap, EdgeGap);

        static float Within(float distance, float room) => Math.Max(EdgeGap, Math.Min(distance, room - EdgeGap));
    }

    void OnSwitch()
    {
        Shell.PlayClick();
        ShowAlone(tooltip.Object.ActiveSelf ? tooltipCompare : tooltip);
        RefreshBase();
    }

    void ShowAlone(Panel_BagItemToolTip shown)
    {
        var other = shown == tooltip ? tooltipCompare : tooltip;
        shown.SetActive(true);
        other.SetActive(false);
        txtSwitch.Text = (shown == tooltip ? "Tooltip_Switch_Worn_F" : "Tooltip_Switch_Back_F").L(other.Title);
    }
}
