namespace Orvane.Practice;

/// <summary>One accepted client. Whatever goes wrong with it ends it, and nothing else.</summary>
abstract class Connection(PracticeServer server, Peer peer)
{
    /// <summary>Far more than any honest request, and the most that one connection is read for in a tick.</summary>
    public const int LongestRequest = 16 * 1024;

    /// <summary>Clients ping every ten seconds.</summary>
    const double LongestQuiet = 60;

    const int FramesPerHiccup = 20;

    double receivedAt = server.RealNow;
    long framesTimed;

    public PracticeServer Server { get; } = server;

    public Peer Peer { get; } = peer;

    /// <summary>Nothing more is read, and the connection ends once all that is queued has gone out.</summary>
    protected bool IsEnding { get; set; }

    public void Receive(double now)
    {
        try
        {
            var bytes = Peer.Read(stackalloc byte[LongestRequest]);
            if (!bytes.IsEmpty && !IsEnding && Take(bytes))
                receivedAt = now;

            if (Peer.IsClosed)
                Drop();
            else if (now - receivedAt > LongestQuiet)
                Drop($"it said nothing for {LongestQuiet} seconds");
        }
        catch (Exception error)
        {
            DropAfter(error);
        }
    }

    public void Flush(double now)
    {
        try
        {
            Prepare(now);
            Peer.Flush(now);
            if (Peer.IsClosed)
                Drop();
            else if (IsEnding && Peer.BytesQueued == 0)
                Peer.ShutDown();
        }
        catch (Exception error)
        {
            DropAfter(error);
        }
    }

    public virtual void Drop(string? reason = null)
    {
        if (reason != null)
            Server.Options.Log($"Ended the connection from port {Peer.RemotePort}: {reason}");
        Peer.Close();
    }

    /// <summary>Takes bytes as they arrived, and says whether they completed a request.</summary>
    /// <exception cref="InvalidDataException">No honest client sends these.</exception>
    protected abstract bool Take(ReadOnlySpan<byte> bytes);

    /// <summary>Hands the peer what there is to say.</summary>
    protected abstract void Prepare(double now);

    /// <summary>When something that is ready now may leave.</summary>
    protected double Due(double now) => now + Server.Switches.Delay + Server.Switches.Jitter * Server.Random.NextDouble()
        + (++framesTimed % FramesPerHiccup == 0 ? Server.Switches.Hiccup : 0);

    /// <summary>Invalid data is the client's doing; anything else is a fault of the server.</summary>
    void DropAfter(Exception error)
    {
        if (error is not InvalidDataException)
            Server.ReportFault($"The connection from port {Peer.RemotePort}", error);
        Drop(error.Message);
    }
}
