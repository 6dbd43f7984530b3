namespace Orvane;

/// <summary>The player's invitations to the arena.</summary>
// Not built yet: the arena.
public sealed partial class PlayerArenaManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    public void RequestArena(
        ArenaType type, ArenaSubType subType, long playerId, string playerName, bool isRetry, Action<int>? onCallback) =>
        NotYet.Say();
}
