using System.Net;
using System.Net.Sockets;

namespace Orvane.Practice;

/// <summary>A port on loopback. While it is shut it stays bound, so that connecting is refused and nobody else gets it.</summary>
/// <param name="welcome">Makes the connection for a newcomer; null for a door that never opens.</param>
sealed class Door(int port, Func<Peer, Connection>? welcome) : IDisposable
{
    Socket socket = Bind(port);
    bool isOpen;

    public int Port => field != 0 ? field : field = ((IPEndPoint)socket.LocalEndPoint!).Port;

    public void Open()
    {
        if (Port == 0 || isOpen || welcome is null)
            return;
        socket.Listen();
        isOpen = true;
    }

    public void Shut()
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
            return isOpen && socket.Poll(0, SelectMode.SelectRead) ? welcome!(new Peer(socket.Accept())) : null;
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
