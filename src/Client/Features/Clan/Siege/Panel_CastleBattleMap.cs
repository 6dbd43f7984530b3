namespace Orvane;

/// <summary>The castles and their battles, inside the world map's window.</summary>
public sealed class Panel_CastleBattleMap : Component
{
    // Not built yet: the panel.
    public void RefreshCell(TCastle castle) { }
}
