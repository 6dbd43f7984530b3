using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>Asks for matches in the arena and duels in the field, and shows that the player waits for one.</summary>
public sealed class PlayerArenaManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    /// <param name="targetPlayer">Null for a ranked match.</param>
    public void RequestArena(ArenaType type, ArenaSubType subType, TPlayer? targetPlayer, bool isRetry, Action<int>? onCallback) =>
        RequestArena(type, subType, targetPlayer?.id ?? -1, targetPlayer?.@public?.name ?? "", isRetry, onCallback);

    /// <param name="onCallback">Gets the status, before the player is told anything.</param>
    /// <param name="onNoReply">Runs if none comes.</param>
    public void RequestArena(
        ArenaType type, ArenaSubType subType, long playerId, string playerName, bool isRetry, Action<int>? onCallback,
        Action? onNoReply = null)
    {
        var request = new RequestArena
        {
            is_retry = isRetry,
            arena_type = (int)type,
            arena_sub_type = (int)subType,
            target_player_id = Math.Max(0, playerId),
            target_player_name = playerName,
        };
        Ask(request, reply =>
        {
            onCallback?.Invoke(reply.status);
            if (reply.status is CANNOT_START_PARTY_MUST_IN_PLAZA or CANNOT_START_PARTY_DEAD)
                ShowWaiting(reply);
            else if (!IsSuccess(reply.status))
                Shell.ShowRefusal(reply.status);
        }, AskOptions.AnyStatus | AskOptions.OneAtATime, onNoReply, apply: ShowWaiting);
    }

    static void ShowWaiting(RequestArena.Result reply)
    {
        var type = (ArenaType)reply.arena_type;
        var size = (ArenaSubType)reply.arena_sub_type;
        if (type == ArenaType.RANK)
            Panel_SideMenu.GetStagePanel<Panel_WaitInfiniteArenaRank>()?.Initialize(size, GameTime.Get().NowSeconds);
        else
            Panel_SideMenu.GetStagePanel<Panel_RequestInfiniteArena>()?.Initialize(
                reply.request_player_id, reply.target_player_id, reply.target_player_name, type, size, reply.wait_time);
    }
}
