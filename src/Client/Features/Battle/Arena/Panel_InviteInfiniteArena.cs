namespace Orvane;

/// <summary>Shows while the player's invitation to a friendly match is open.</summary>
public sealed partial class Panel_InviteInfiniteArena : SideBase
{
    // Not built yet: the panel.
    public void OnCancel(int status, Action? callback) { }
}
