namespace Orvane;

/// <summary>Describes the item under the pointer.</summary>
public sealed partial class Panel_ToolTip : EventBehaviour
{
    // Not built yet: the panel.
    public static Panel_ToolTip? Get() => null;

    public void RefreshBase() { }
}
