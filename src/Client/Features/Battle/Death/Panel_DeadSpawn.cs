namespace Orvane;

/// <summary>The ways back into play, while the player lies dead.</summary>
public sealed partial class Panel_DeadSpawn : SideBase
{
    // Not built yet: the panel.
    public void Show() { }

    public void Show_InstantDungeon(ShowUnitDead result, float timer) { }

    public void Hide() { }

    public void Refresh() { }
}
