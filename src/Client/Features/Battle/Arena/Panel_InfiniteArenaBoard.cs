namespace Orvane;

/// <summary>The score of an arena match.</summary>
// Not built yet: the panel.
public sealed partial class Panel_InfiniteArenaBoard : SideBase;
