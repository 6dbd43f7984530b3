namespace Orvane;

/// <summary>Shows while the player waits for matching.</summary>
public sealed partial class Panel_PartyMatching : SideBase
{
    // Not built yet: the panel.
    public void Initialize(double startedAt, int mode, long mapID) { }

    public void OnCancel(string? message) { }
}
