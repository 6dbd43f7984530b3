using System.Net;
using System.Net.Sockets;

namespace Orvane.Practice;

/// <summary>A port on loopback. Stopped, it stays bound, so that connecting is refused and nobody else gets it.</summary>
/// <param name="createConnection">Makes the connection for an accepted socket; null for a port that never listens.</param>
sealed class Listener(int port, Func<Peer, Connection>? createConnection) : IDisposable
{
    Socket socket = Bind(port);
    bool isOpen;

    public int Port => field != 0 ? field : field = ((IPEndPoint)socket.LocalEndPoint!).Port;

    public void Open()
    {
        if (Port == 0 || isOpen || createConnection == null)
            return;
        socket.Listen();
        isOpen = true;
    }

    public void Stop()
    {
        if (!isOpen)
            return;
        isOpen = false;
        socket.Dispose();
        socket = Bind(Port);
    }

    /// <summary>The next one who waits, if any.</summary>
    public Connection? Accept()
    {
        try
        {
            return isOpen && socket.Poll(0, SelectMode.SelectRead) ? createConnection!(new Peer(socket.Accept())) : null;
        }
        catch (SocketException)
        {
            // Gone again before it was let in.
            return null;
        }
    }

    public void Dispose()
    {
        isOpen = false;
        socket.Dispose();
    }

    static Socket Bind(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { Blocking = false };
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
