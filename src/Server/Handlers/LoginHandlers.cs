/*
 * Ties connections to characters. LogIn checks the request, puts any earlier session of the
 * character out, and then creates the Player and joins it to a field. LogInToChat attaches a
 * second connection to a Player that is already online, so the world login has to come first. Both
 * end by running hooks, through which other features add their part.
 */
namespace Orvane.Practice;

/// <summary>Coming, staying and going.</summary>
static class LoginHandlers
{
    [Handles]
    static Ping KeepAlive(Session session, Ping _) => session.Clock();

    [Handles]
    static LoginResult LogIn(WorldSession session, Login request)
    {
        var server = session.Server;
        if (request.client_version < server.Switches.LowestVersion)
            return new() { status = StatusCode.LOW_VERSION };
        // Bots get in during a ban; the version check above applies to them as well.
        if (server.Switches.BanNotice is { } notice && !session.IsBot)
            return new() { status = StatusCode.LOGIN_BANNED, alert_type = AlertType.BANNED, alert_text = notice };
        if (session.Player != null)
            return new() { status = StatusCode.DUPLICATION_LOGIN };
        // One pattern turns down an empty slot, a character marked for deletion and a locked one,
        // all with the same answer.
        if (session.Claim(request.sns_id) is not { } account
            || account.At(request.slot) is not { DeleteAt: 0, Record.account.locked: false } character)
            return new() { status = StatusCode.BAD_REQUEST };

        // A client that reconnects has no ticket, so one can only be wrong, not missing.
        if (request.ticket_id.Length > 0 && !server.Tickets.Redeem(request.ticket_id, account.ID, server.Now))
            return new() { status = StatusCode.BAD_REQUEST };

        // By character, not by account: two windows on one computer share an account, and should be able to meet.
        character.Player?.Session.Kick(new DisconnectedByOtherDevice());

        var (land, position) = server.World.LastPlaceOf(character);
        if (server.World.FindRoom(land, request.preferred_room_channel_id) is not { } field)
            return new() { status = StatusCode.ROOM_FULL };

        var player = new Player(session, character, request.language, field);
        server.World.Join(player, position);
        var result = new LoginResult
        {
            player = character.Record,
            server = CharacterHandlers.Describe(server),
            options = account.Options,
            chatServerHost = server.Addresses.Chat,
            safe_position_next_move_time = character.NextEscapeAt,
        };
        // The hooks run after Join, so the player already stands on its field, and before the
        // return, so that they can still fill in the result.
        server.RunHooks<OnLoginAttribute>(player, result);
        return result;
    }

    [Handles]
    static LoginChat.Result LogInToChat(ChatSession session, LoginChat request)
    {
        // The Player is null unless the character is logged in to the world. Bots and people must
        // match, so a bot's chat session cannot attach to a person's player, nor the reverse.
        if (session.Server.Accounts.Find(request.snsID)?.At(request.slot)?.Player is not { } player
            || player.Session.IsBot != session.IsBot)
            return new() { status = StatusCode.BAD_REQUEST };

        // The hooks are handed the player and not this session, so the two must be tied together
        // before they run.
        session.Bind(player);
        session.ReplyFirst();
        session.Server.RunHooks<OnChatLoginAttribute>(player);
        return new();
    }

    /// <summary>The client closes the connection itself.</summary>
    [Handles]
    static Logout.Result LogOut(WorldSession session, Logout _)
    {
        session.LogOut();
        return new();
    }
}
