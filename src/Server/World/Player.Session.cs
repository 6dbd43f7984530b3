namespace Orvane.Practice;

// What a feature does with a player whatever it is about: send, keep state, do something later.
sealed partial class Player
{
    readonly List<ServerTimer> timers = [];

    /// <summary>Null while the client is not logged in to chat.</summary>
    public ChatSession? Chat { get; set; }

    public bool IsOnline => Session.Player == this;

    public T State<T>() where T : CharacterState, new() => Character.State<T>();

    /// <summary>Sends it on the chat connection, if there is one.</summary>
    public void SendChat(IExtensible record) => Chat?.Send(record);

    /// <inheritdoc cref="Session.SendAfterReply"/>
    public void SendAfterReply(IExtensible record) => Session.SendAfterReply(record);

    /// <inheritdoc cref="Session.ReplyFirst"/>
    public void ReplyFirst()
    {
        Session.ReplyFirst();
        Chat?.ReplyFirst();
    }

    /// <summary>A text of the string tables in the player's language.</summary>
    public string Translate(string key) => Server.Data.Translate(key, Language);

    /// <summary>A timer that is cancelled when the player leaves.</summary>
    public ServerTimer After(double seconds, Action action) => Own(Server.Timers.After(seconds, action));

    /// <inheritdoc cref="After"/>
    public ServerTimer Every(double seconds, Action action) => Own(Server.Timers.Every(seconds, action));

    [OnLogin]
    static void NoteVisit(Player player) => player.Character.Public.lastConnectedAt = (long)player.Server.Now;

    [OnLogout(Order = int.MinValue)]
    static void Release(Player player)
    {
        NoteVisit(player);
        player.timers.ForEach(timer => timer.Cancel());
        player.Chat?.End();
    }

    ServerTimer Own(ServerTimer timer)
    {
        timers.RemoveAll(earlier => !earlier.IsPending);
        timers.Add(timer);
        if (!IsOnline)
            timer.Cancel();
        return timer;
    }
}
