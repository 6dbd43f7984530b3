using System.Net;
using System.Net.Sockets;

namespace Orvane.Practice;

/// <summary>
/// A socket that never makes anybody wait, with the bytes that are still to go out and the times at which they may.
/// </summary>
sealed class Peer
{
    readonly Socket socket;
    readonly Queue<(double Due, ReadOnlyMemory<byte> Bytes)> outgoing = new();
    int sentOfFirst;

    public Peer(Socket socket)
    {
        this.socket = socket;
        socket.Blocking = false;
        socket.NoDelay = true;
        LocalPort = ((IPEndPoint)socket.LocalEndPoint!).Port;
        RemotePort = ((IPEndPoint)socket.RemoteEndPoint!).Port;
    }

    public int LocalPort { get; }

    public int RemotePort { get; }

    public long BytesRead { get; private set; }

    public long BytesWritten { get; private set; }

    public long BytesQueued { get; private set; }

    /// <summary>This side has sent its last byte.</summary>
    public bool IsSendClosed { get; private set; }

    public bool IsClosed { get; private set; }

    public bool HasNothingDue(double now) => !outgoing.TryPeek(out var first) || first.Due > now;

    /// <summary>What has arrived, as far as it fits. Closes when the other side has.</summary>
    public ReadOnlySpan<byte> Read(Span<byte> buffer)
    {
        if (IsClosed)
            return [];

        int count = socket.Receive(buffer, SocketFlags.None, out var error);
        if (count <= 0 && error != SocketError.WouldBlock)
            Close();
        BytesRead += Math.Max(count, 0);
        return buffer[..Math.Max(count, 0)];
    }

    /// <summary>The bytes are not copied, so one frame can wait in many queues.</summary>
    public void Enqueue(ReadOnlyMemory<byte> bytes, double due = 0)
    {
        outgoing.Enqueue((due, bytes));
        BytesQueued += bytes.Length;
    }

    /// <summary>Sends what is due, as far as the socket takes it.</summary>
    public void Flush(double now)
    {
        while (!IsClosed && !HasNothingDue(now))
        {
            var rest = outgoing.Peek().Bytes.Span[sentOfFirst..];
            int count = socket.Send(rest, SocketFlags.None, out var error);
            if (error != SocketError.Success)
            {
                if (error != SocketError.WouldBlock)
                    Close();
                return;
            }

            BytesWritten += count;
            BytesQueued -= count;
            sentOfFirst = count < rest.Length ? sentOfFirst + count : 0;
            if (sentOfFirst == 0)
                outgoing.Dequeue();
        }
    }

    /// <summary>Ends the sending half only: closing with unread input could make the other side lose the last words.</summary>
    public void ShutDown()
    {
        if (IsSendClosed || IsClosed)
            return;

        IsSendClosed = true;
        try
        {
            socket.Shutdown(SocketShutdown.Send);
        }
        catch (SocketException)
        {
            Close();
        }
    }

    public void Close()
    {
        IsClosed = true;
        socket.Dispose();
    }
}
