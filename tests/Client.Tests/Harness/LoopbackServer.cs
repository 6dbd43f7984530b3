using System.Net;
using System.Net.Sockets;

namespace Orvane.Tests;

/// <summary>The other end of a connection, played by the test itself, one socket at a time.</summary>
sealed class LoopbackServer : IDisposable
{
    public const string Host = "127.0.0.1";

    /// <summary>Only a failing test waits this long.</summary>
    public static readonly TimeSpan WaitLimit = TimeSpan.FromSeconds(30);

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly FrameWriter writer = new();
    FrameReader reader = new();

    public LoopbackServer() => listener.Start();

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public Socket Socket { get; private set; } = null!;

    public void Accept()
    {
        Assert.True(listener.Server.Poll(WaitLimit, SelectMode.SelectRead), "Nobody connected.");
        Socket?.Dispose();
        Socket = listener.AcceptSocket();
        Socket.NoDelay = true;
        Socket.ReceiveTimeout = (int)WaitLimit.TotalMilliseconds;
        reader = new FrameReader();
    }

    public byte[] FrameOf(Packet packet) => writer.Encode(packet).ToArray();

    public void Send(ProtoBuf.IExtensible record, long id = 0) => Socket.Send(FrameOf(Packet.Of(record, id)));

    /// <summary>The next message, or null when the client has hung up.</summary>
    public Packet? Receive()
    {
        byte[] chunk = new byte[4096];
        ReadOnlyMemory<byte> body;
        while (!reader.TryRead(out body))
        {
            int count = Socket.Receive(chunk);
            if (count == 0)
                return null;
            reader.Append(chunk.AsSpan(0, count));
        }
        return WireCodec.Decode<Packet>(body);
    }

    public void Dispose()
    {
        Socket?.Dispose();
        listener.Dispose();
    }
}
