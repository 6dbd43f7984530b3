/*
 * Keeps the IDs that each character has blocked, and logs reports about others. The handlers
 * change the list through the player's state, and HasBlocked reads it where lines and room
 * invitations are handed out. Block and both kinds of report look up their target through Other.
 */
namespace Orvane.Practice;

/// <summary>The characters whom one does not want to hear.</summary>
sealed class BlockList() : CharacterState("chat-blocks")
{
    public List<long> IDs { get; } = [];
}

/// <summary>Blocking and reporting other players.</summary>
static class BlockHandlers
{
    const int MaxBlocked = 100;

    /// <summary>
    /// This goes one way: callers ask the listener's character about the speaker, not the reverse.
    /// </summary>
    public static bool HasBlocked(this Character character, Character other) =>
        character.State<BlockList>().IDs.Contains(other.ID);

    [Handles]
    static GetChatBlockedList.Result List(Player player, GetChatBlockedList _)
    {
        var ids = player.State<BlockList>().IDs;
        // IDs whose character is gone are dropped for good, so the lookup below finds each one,
        // and they no longer count towards MaxBlocked.
        ids.RemoveAll(id => player.Server.Characters.Find(id) == null);
        var reply = new GetChatBlockedList.Result();
        reply.players.AddRange(ids.Select(id => player.Server.Characters.Find(id)!.ToPublicRecord()));
        return reply;
    }

    [Handles]
    static BlockChat.Result Block(Player player, BlockChat request)
    {
        var ids = player.State<BlockList>().IDs;
        if (Other(player, request.targetID) is not { } target)
            return new() { status = StatusCode.BAD_REQUEST };
        // This comes before the limit, so a repeat gets ALREADY_DONE even when the list is full.
        // With 99 entries one more fits, with 100 none does.
        if (ids.Contains(target.ID))
            return new() { status = StatusCode.ALREADY_DONE };
        if (ids.Count >= MaxBlocked)
            return new() { status = StatusCode.FAILED };

        ids.Add(target.ID);
        return new() { blocked_tplayer = target.ToPublicRecord() };
    }

    [Handles]
    static DeleteBlockChat.Result Unblock(Player player, DeleteBlockChat request)
    {
        var reply = new DeleteBlockChat.Result();
        // Remove is itself the filter: it takes the ID out and is true only if it was there. The
        // reply thus names just what was really unblocked, and an ID sent twice appears once.
        reply.deleted_player_ids.AddRange(request.target_player_ids.Where(player.State<BlockList>().IDs.Remove));
        return reply;
    }

    [Handles]
    static ReportChat.Result ReportLines(Player player, ReportChat request) =>
        new() { status = Report(player, request.target_id, "chat") };

    [Handles]
    static ReportName.Result ReportName(Player player, ReportName request) =>
        new() { status = Report(player, request.target_id, "name") };

    /// <summary>Whoever runs the server reads of it in the log.</summary>
    static int Report(Player player, long targetID, string what)
    {
        if (Other(player, targetID) is not { } target)
            return StatusCode.BAD_REQUEST;
        player.Server.Options.Log($"{player.Character.Name} reported the {what} of {target.Name}.");
        return StatusCode.SUCCESS;
    }

    /// <summary>
    /// Null for the player's own ID as well as for an unknown one, so callers refuse both alike.
    /// </summary>
    static Character? Other(Player player, long id) => id == player.Character.ID ? null : player.Server.Characters.Find(id);
}
