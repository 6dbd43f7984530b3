namespace Orvane;

/// <summary>Marks an object of the HUD as a memo. It has no behaviour.</summary>
[Unused]
public sealed class Panel_Memo : Component;
