namespace Orvane.Practice;

/// <summary>The way to the chat rooms from anywhere in the server.</summary>
static class ChatRoomAccess
{
    extension(PracticeServer server)
    {
        public ChatRoomDirectory ChatRooms => server.State<ChatRoomDirectory>();
    }
}
