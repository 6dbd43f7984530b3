namespace Orvane.Practice;

/// <summary>Talk on the open channels. Who speaks and who hears is never taken from the client.</summary>
static class ChatChannelHandlers
{
    const int White = 0xFFFFFF;

    /// <summary>A line in the player's name.</summary>
    public static Say LineOf(Player player, int channel, string text) => new()
    {
        player_id = player.Character.ID,
        player_name = player.Character.Name,
        text = text,
        chat_message_type = channel,
        color = White,
        job = player.Character.Public.job,
        job_level = player.Character.Public.jobLevel,
        clan_id = player.Character.Public.clanID,
        party_id = player.PartyID,
    };

    /// <summary>Sends a line to those of the audience who have not blocked its speaker.</summary>
    /// <param name="on">Picks the connection of a listener.</param>
    public static void Deliver(Player speaker, Say line, IEnumerable<Player> audience, Func<Player, Session?> on)
    {
        byte[] frame = Frames.Of(line, speaker.Server.Options.Key);
        foreach (var listener in audience.Where(listener => !listener.Character.HasBlocked(speaker.Character)))
            on(listener)?.SendFrame(frame);
    }

    [Handles]
    static void SayNearby(Player player, Say request)
    {
        string text = ChatText.OneLine(request.text);
        if (text == "" || request.chat_message_type is not (ChatMessageType.LOCAL or ChatMessageType.NON_CHAT_MESSAGE))
            return;
        if (!ChatBan.Silences(player))
            Deliver(player, LineOf(player, request.chat_message_type, text), player.Field.Players, listener => listener.Session);
    }

    [Handles]
    static void SayToParty(Player player, MessageParty request)
    {
        string text = ChatText.OneLine(request.message);
        long party = player.PartyID;
        if (text == "" || party <= 0 || party != request.partyID || ChatBan.Silences(player))
            return;
        var members = player.Server.World.Players.Where(other => other.PartyID == party);
        Deliver(player, LineOf(player, ChatMessageType.PARTY, text), members, member => member.Chat);
    }

    [Handles]
    static LogoutChat.Result LogOut(ChatSession session, LogoutChat _)
    {
        session.LogOut();
        return new();
    }
}
