/*
 * Offers the tooltip's calls without showing anything: Get and Show return null and the other
 * methods are empty. Callers must cope with null, and neither onClose nor checkItem is ever called
 * here.
 */
namespace Orvane;

/// <summary>Describes the item under the pointer.</summary>
public sealed partial class Panel_ToolTip : EventBehaviour
{
    // Not built yet: the panel.
    public static Panel_ToolTip? Get() => null;

    public Panel_ToolTip? Show(
        TItem? titem, bool mine = false, bool exchange = false, ToolTipButton.TYPE toolTipType = ToolTipButton.TYPE.NONE,
        Action? onClose = null, Func<long, bool>? checkItem = null, bool showCompare = true, bool showWiki = true,
        bool showAcquisition = true, UIRect? tooltipRectTransform = null) => null;

    public void HideAll() { }

    public void ShowLastTooltip() { }

    public void RefreshBase() { }
}
