namespace Orvane;

/// <summary>Blocks and unblocks players, for every screen that offers it. A refusal is shown.</summary>
public static class ChatBlocking
{
    public static bool IsBlocked(long playerID)
    {
        foreach (var blocked in Shell.blocked_players)
        {
            if (blocked.id == playerID)
                return true;
        }
        return false;
    }

    /// <param name="onBlocked">Runs only while the owner is still there; the list is kept true in any case.</param>
    public static void Block(IDestroyable owner, long playerID, Action? onBlocked = null, AskOptions options = AskOptions.None) =>
        Shell.Ask(new BlockChat { targetID = playerID }, reply =>
        {
            if (reply.blocked_tplayer is { } player && !IsBlocked(player.id))
                Shell.blocked_players.Add(player);
            Finish(owner, onBlocked);
        }, options | AskOptions.OneAtATime);

    public static void Unblock(IDestroyable owner, IEnumerable<long> playerIDs, Action? onLifted = null)
    {
        var request = new DeleteBlockChat();
        request.target_player_ids.AddRange(playerIDs);
        Shell.Ask(request, _ =>
        {
            Shell.blocked_players.RemoveAll(player => request.target_player_ids.Contains(player.id));
            Finish(owner, onLifted);
        }, AskOptions.OneAtATime);
    }

    static void Finish(IDestroyable owner, Action? callback)
    {
        ChatClient.Get().ReloadData();
        Popup_Chats.Get()?.SetUpdateRefresh();
        if (owner.Exists())
            callback?.Invoke();
    }
}
