namespace Orvane.Practice;

/// <summary>A session on the chat port. Its login binds it to a player, and it ends when that player leaves the world.</summary>
sealed class ChatSession(PracticeServer server) : Session(server)
{
    const int FirstChatMessage = 3000, LastChatMessage = 3999;

    public static bool Carries(Packet.Type type) => (int)type is >= FirstChatMessage and <= LastChatMessage;

    /// <summary>Takes the place of the player's earlier chat session.</summary>
    public void Bind(Player player)
    {
        LogOut();
        player.Chat?.End();
        Player = player;
        player.Chat = this;
    }

    public override Player? SenderOf(Packet.Type type) => Carries(type) ? Player : null;

    public override void LogOut()
    {
        Player?.Chat = null;
        Player = null;
    }
}
