using System.Net.Sockets;

namespace Orvane;

/// <summary>Opens sockets within a time limit that covers finding the host's address too.</summary>
public static class TimeOutTcpClient
{
    /// <summary>It sends without delay. With no family specified it tries a host's addresses of both kinds in turn.</summary>
    public static Socket Create(AddressFamily addressFamily) => addressFamily == AddressFamily.Unspecified
        ? new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true }
        : new(addressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };

    /// <summary>Blocks. Null when the time ran out or the attempt was cancelled; a refusal or an unknown host throws.</summary>
    public static Socket? Connect(string host, int port, int timeoutMSec, CancellationToken cancel = default)
    {
        var socket = Create(AddressFamily.Unspecified);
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
