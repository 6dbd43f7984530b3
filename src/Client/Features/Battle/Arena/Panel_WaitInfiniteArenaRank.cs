namespace Orvane;

/// <summary>Shows while the player waits for a ranked fight.</summary>
public sealed partial class Panel_WaitInfiniteArenaRank : SideBase
{
    // Not built yet: the panel.
    public void OnCancel(int status) { }
}
