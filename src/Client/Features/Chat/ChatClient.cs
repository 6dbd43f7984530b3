namespace Orvane;

/// <summary>The connection to the chat server.</summary>
public sealed partial class ChatClient : Client
{
    ChatClient() : base(DefaultBufferSize) => WorldClient.Get().Chat = this;

    public static ChatClient Get() => Stage.Local(static () => new ChatClient());

    // Not built yet: chat.
    public void AutoConnect(string address, int port, bool clearChat) { }

    public void AddChatMessage(ChatMessage message) { }

    public void showChatRoomInviteMessage() { }
}
