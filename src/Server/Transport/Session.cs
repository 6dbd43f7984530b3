namespace Orvane.Practice;

/// <summary>
/// A conversation with one client or bot: it hands requests to their handlers, and collects what is to be sent. A reply follows
/// what its handler sent, unless the handler says otherwise.
/// </summary>
abstract class Session(PracticeServer server)
{
    List<byte[]>? afterReply;
    bool isReplyFirst;

    public PracticeServer Server { get; } = server;

    /// <summary>Whom it speaks for; null until a login, and after a logout.</summary>
    public Player? Player { get; set; }

    /// <summary>The frames that wait to be taken away.</summary>
    public List<byte[]> Outbox { get; } = [];

    /// <summary>Nothing more is read, and the connection ends once the outbox has gone out.</summary>
    public bool IsEnding { get; private set; }

    /// <summary>A bot's has no socket, and the switches do not touch it.</summary>
    public bool IsBot { get; init; }

    public void Send(IExtensible record) => SendFrame(Frames.Of(record, Server.Options.Key));

    public void SendFrame(byte[] frame) => (isReplyFirst ? afterReply! : Outbox).Add(frame);

    /// <summary>Sends it behind the reply that is being worked out; at once, if none is.</summary>
    public void SendAfterReply(IExtensible record) => (afterReply ?? Outbox).Add(Frames.Of(record, Server.Options.Key));

    /// <summary>All that the running handler sends here from now on follows its reply.</summary>
    public void ReplyFirst() => isReplyFirst = afterReply != null;

    /// <summary>The client adds the latency to the time, which so is right when the ping arrives.</summary>
    public Ping Clock() =>
        new() { time = Server.Now, latency = (int)TimeSpan.FromSeconds(Server.Switches.Delay).TotalMilliseconds };

    /// <summary>Carries out a request, and puts its reply among what the handler sent.</summary>
    public void Answer(Packet packet, IExtensible request)
    {
        var later = afterReply = [];
        try
        {
            if (Dispatcher.Answer(this, packet, request) is { } reply)
                Outbox.Add(Frames.Of(IsBot ? reply : Server.Switches.Distort?.Invoke(reply) ?? reply, Server.Options.Key, packet.id));
        }
        finally
        {
            Outbox.AddRange(later);
            afterReply = null;
            isReplyFirst = false;
        }
    }

    /// <summary>The player in whose name such a message may come on this connection.</summary>
    public virtual Player? SenderOf(Packet.Type type) => Player;

    /// <summary>Lets go of the player, and has the connection end.</summary>
    public void End()
    {
        IsEnding = true;
        LogOut();
    }

    public abstract void LogOut();
}
