namespace Orvane;

/// <summary>Shows an invitation to a friendly match.</summary>
public sealed partial class Panel_RequestInfiniteArena : SideBase
{
    // Not built yet: the panel.
    public void OnCancel() { }
}
