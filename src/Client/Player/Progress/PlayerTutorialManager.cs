namespace Orvane;

/// <summary>The player's way through the tutorials.</summary>
// Not built yet: tutorials.
public sealed partial class PlayerTutorialManager(MyPlayer myPlayer) : PlayerManager(myPlayer);
