namespace Orvane;

/// <summary>The player's house.</summary>
// Not built yet: housing.
public sealed partial class PlayerHousingManager(MyPlayer myPlayer) : PlayerManager(myPlayer);
