namespace Orvane;

/// <summary>One page of the quick slots.</summary>
public sealed partial class Panel_Items_QuickSlots : Panel_Items
{
    // Not built yet: the panel.
    public static Panel_Items_QuickSlots? Get() => null;

    public int Page => 0;

    public void SetQuickSlotItem(int index, TQuickSlot slot) { }

    public void OnSwitchQuickSlot() { }
}
