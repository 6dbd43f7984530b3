namespace Orvane;

/// <summary>The player's invitations to the arena.</summary>
// Not built yet: the arena.
public sealed partial class PlayerArenaManager(MyPlayer myPlayer) : PlayerManager(myPlayer);
