namespace Orvane.Practice;

/// <summary>The ban from chat that <see cref="Switches.ChatBanNotice"/> puts on every player.</summary>
static class ChatBan
{
    /// <summary>Whether the player may not write. One who may not is told why.</summary>
    public static bool Silences(Player player)
    {
        if (player.Server.Switches.ChatBanNotice is not { } notice || player.Session.IsBot)
            return false;
        player.Send(new Say { chat_message_type = ChatMessageType.SYSTEM, text = notice });
        return true;
    }

    [Handles]
    static ReqBanChatLoad.Result Load(Player player, ReqBanChatLoad _) => player.Server.Switches.ChatBanNotice is { } notice
        ? new() { status = StatusCode.CHAT_BANNED, alert_text = notice }
        : new();
}
