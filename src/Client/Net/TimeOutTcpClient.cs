using System.Net.Sockets;

namespace Orvane;

/// <summary>Opens sockets within a time limit that covers finding the host's address too.</summary>
public static class TimeOutTcpClient
{
    /// <summary>Blocks. Null when the time ran out or the attempt was cancelled; a refusal or an unknown host throws.</summary>
    public static Socket? Connect(string host, int port, int timeoutMSec, CancellationToken cancel = default)
    {
        // Without an address family the socket tries the host's addresses of both kinds in turn.
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        limit.CancelAfter(timeoutMSec);
        try
        {
            // Some systems cannot cancel a name look-up, so the wait has the limit too.
            socket.ConnectAsync(host, port, limit.Token).AsTask().WaitAsync(limit.Token).GetAwaiter().GetResult();
            return socket;
        }
        catch (Exception error)
        {
            socket.Dispose();
            if (error is OperationCanceledException)
                return null;
            throw;
        }
    }
}
