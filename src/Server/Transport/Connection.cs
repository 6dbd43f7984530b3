namespace Orvane.Practice;

/// <summary>One client at one of the doors. Whatever goes wrong with it ends it, and nothing else.</summary>
abstract class Connection(PracticeServer server, Peer peer)
{
    /// <summary>Far more than any honest request, and the most that one connection is heard for in a tick.</summary>
    public const int LongestRequest = 16 * 1024;

    /// <summary>Clients ping every ten seconds.</summary>
    const double LongestQuiet = 60;

    const int FramesPerHiccup = 20;

    double heardAt = server.Now;
    long framesTimed;

    public PracticeServer Server { get; } = server;

    public Peer Peer { get; } = peer;

    /// <summary>Nothing more is heard, and the connection ends once all that is queued has gone out.</summary>
    protected bool IsEnding { get; set; }

    public void Hear(double now)
    {
        try
        {
            var bytes = Peer.Read(stackalloc byte[LongestRequest]);
            if (!bytes.IsEmpty && !IsEnding && Take(bytes))
                heardAt = now;

            if (Peer.IsClosed)
                Drop();
            else if (now - heardAt > LongestQuiet)
                Drop($"it said nothing for {LongestQuiet} seconds");
        }
        catch (Exception error)
        {
            Drop(error is InvalidDataException or DataException ? error.Message : error.ToString());
        }
    }

    public void Speak(double now)
    {
        try
        {
            Prepare(now);
            Peer.Flush(now);
            if (Peer.IsClosed)
                Drop();
            else if (IsEnding && Peer.BytesQueued == 0)
                Peer.HangUp();
        }
        catch (Exception error)
        {
            Drop(error is InvalidDataException ? error.Message : error.ToString());
        }
    }

    public virtual void Drop(string? reason = null)
    {
        if (reason is not null)
            Server.Options.Log($"Ended the connection from port {Peer.RemotePort}: {reason}");
        Peer.Close();
    }

    /// <summary>Takes bytes as they arrived, and says whether they completed a request.</summary>
    /// <exception cref="InvalidDataException">No honest client sends these.</exception>
    protected abstract bool Take(ReadOnlySpan<byte> bytes);

    /// <summary>Hands the peer what there is to say.</summary>
    protected abstract void Prepare(double now);

    /// <summary>When something that is ready now may leave.</summary>
    protected double Due(double now) => now + Server.Switches.Delay + Server.Switches.Jitter * Server.Chance.NextDouble()
        + (++framesTimed % FramesPerHiccup == 0 ? Server.Switches.Hiccup : 0);
}
