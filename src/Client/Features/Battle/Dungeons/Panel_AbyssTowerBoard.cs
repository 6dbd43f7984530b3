namespace Orvane;

/// <summary>The floor and the monsters left in the Abyss Tower.</summary>
public sealed partial class Panel_AbyssTowerBoard : SideBase
{
    // Not built yet: the panel.
    public void Refresh(TRoom room) { }
}
