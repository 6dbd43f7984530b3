namespace Orvane.Practice;

/// <summary>A connection that speaks in frames: it hands requests to their handlers, and keeps the client's clock set.</summary>
abstract class Session(PracticeServer server, Peer peer) : Connection(server, peer)
{
    const double PingInterval = 5;
    const long LongestBacklog = 8 << 20;

    readonly FrameReader reader = new(server.Options.Key, LongestRequest);
    readonly List<byte[]> outbox = [];
    double nextPingAt;

    public void Send(IExtensible record) => SendFrame(Frames.Of(record, Server.Options.Key));

    public void SendFrame(byte[] frame) => outbox.Add(frame);

    /// <summary>The client adds the latency to the time, which so is right when the ping arrives.</summary>
    public Ping Clock() =>
        new() { time = Server.Now, latency = (int)TimeSpan.FromSeconds(Server.Switches.Delay).TotalMilliseconds };

    protected override bool Take(ReadOnlySpan<byte> bytes)
    {
        bool isWhole = false;
        reader.Append(bytes);
        while (!IsEnding && reader.TryRead(out var body))
        {
            isWhole = true;
            var (packet, request) = Frames.Open(body);
            Server.Report(request);
            if (!Server.Switches.IsSilent)
                Answer(packet, request);
        }
        return isWhole;
    }

    protected override void Prepare(double now)
    {
        if (now >= nextPingAt && !IsEnding && !Server.Switches.IsSilent)
        {
            nextPingAt = now + PingInterval;
            outbox.Insert(0, Frames.Of(Clock(), Server.Options.Key));
        }

        if (!Server.Switches.IsSilent && !Peer.IsSendClosed)
        {
            foreach (byte[] frame in outbox)
                Server.Switches.Rubbish.Enqueue(Peer, frame, Due(now), Server.Options.Key);
        }
        outbox.Clear();

        if (Peer.BytesQueued > LongestBacklog)
            throw new InvalidDataException("it does not read what it is sent");
    }

    /// <summary>The reply goes ahead of all that its handler sent: a login's result before the room that it leads to.</summary>
    void Answer(Packet packet, IExtensible request)
    {
        int place = outbox.Count;
        if (Dispatcher.Answer(this, packet, request) is { } reply)
            outbox.Insert(place, Frames.Of(reply, Server.Options.Key, packet.id));
    }
}

/// <summary>A connection to the chat port.</summary>
sealed class ChatSession(PracticeServer server, Peer peer) : Session(server, peer);
