namespace Orvane;

/// <summary>Marks the place of the player's bag beside a clan's storage. It has no behaviour.</summary>
[Unused]
public sealed class Panel_ClanStorage_Bag : Component;
