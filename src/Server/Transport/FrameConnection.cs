namespace Orvane.Practice;

/// <summary>Carries a session's frames over a socket, and keeps the client's clock set.</summary>
sealed class FrameConnection(Session session, Peer peer) : Connection(session.Server, peer)
{
    const double PingInterval = 5;
    const double LongestStandstill = 10;

    /// <summary>More than this waits only for a client that still reads.</summary>
    const long UsualBacklog = 8 << 20;

    /// <summary>The longest that a client has reason to send is a house with all four layers full: 57 KB.</summary>
    public const int LongestFrame = 64 * 1024;

    readonly FrameReader reader = new(session.Server.Options.Key, LongestFrame);
    double nextPingAt, shrankAt;
    long leastBacklog;

    public override void Drop(string? reason = null)
    {
        session.End();
        base.Drop(reason);
    }

    protected override bool Take(ReadOnlySpan<byte> bytes)
    {
        bool isWhole = false;
        Server.StartWorld();
        reader.Append(bytes);
        while (!session.IsEnding && reader.TryRead(out var body))
        {
            isWhole = true;
            var (packet, request) = Frames.Open(body);
            Server.Report(request);
            if (!Server.Switches.IsSilent)
                session.Answer(packet, request);
        }
        return isWhole;
    }

    protected override void Prepare(double now)
    {
        IsEnding = session.IsEnding;
        if (now >= nextPingAt && !IsEnding && !Server.Switches.IsSilent)
        {
            nextPingAt = now + PingInterval;
            session.Outbox.Insert(0, Frames.Of(session.Clock(), Server.Options.Key));
        }

        if (!Server.Switches.IsSilent && !Peer.IsSendClosed)
        {
            foreach (byte[] frame in session.Outbox)
                Server.Switches.Rubbish.Enqueue(Peer, frame, Due(now), Server.Options.Key);
        }
        session.Outbox.Clear();

        if (Peer.BytesQueued <= UsualBacklog || Peer.BytesQueued < leastBacklog)
            (leastBacklog, shrankAt) = (Peer.BytesQueued <= UsualBacklog ? long.MaxValue : Peer.BytesQueued, now);
        else if (now - shrankAt > LongestStandstill)
            throw new InvalidDataException("it does not read what it is sent");
    }
}
