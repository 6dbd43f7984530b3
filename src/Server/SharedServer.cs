using System.Net.Sockets;
using System.Text.Json;

namespace Orvane.Practice;

/// <summary>
/// One world for all programs that name the same save file. The first one runs the server and the others join it; when it ends,
/// one of them takes over on the same ports, so that its player merely reconnects.
/// </summary>
public sealed class SharedServer : IDisposable
{
    static readonly TimeSpan Retry = TimeSpan.FromMilliseconds(50);
    static readonly TimeSpan Watch = TimeSpan.FromMilliseconds(500);
    static readonly TimeSpan LongestStart = TimeSpan.FromSeconds(15);

    readonly Lock gate = new();
    readonly ServerOptions options;
    readonly Switches? switches;
    readonly Timer? watcher;
    FileStream? claim;
    bool isDisposed;

    /// <exception cref="IOException">The world can be neither started nor joined.</exception>
    /// <exception cref="SocketException">A port that was asked for is taken.</exception>
    public SharedServer(ServerOptions options, Switches? switches = null)
    {
        ArgumentException.ThrowIfNullOrEmpty(options.SaveFile);
        this.options = options;
        this.switches = switches;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(options.SaveFile))!);
        for (var waited = TimeSpan.Zero; !TryHost(options.Ports); waited += Retry)
        {
            if (FindHost() is { } ports)
            {
                Addresses = new ServerAddresses(ports);
                watcher = new Timer(_ => TakeOver(), null, Watch, Watch);
                return;
            }
            if (waited > LongestStart)
                throw new IOException($"Another program holds {options.SaveFile}, but its server does not answer.");
            Thread.Sleep(Retry);
        }
        Addresses = Hosted!.Addresses;
    }

    public ServerAddresses Addresses { get; }

    /// <summary>The server, while it runs in this program.</summary>
    public PracticeServer? Hosted { get; private set; }

    string PortsFile => options.SaveFile + ".ports";

    public void Dispose()
    {
        lock (gate)
        {
            isDisposed = true;
            watcher?.Dispose();
            StopHosting();
        }
    }

    bool TryHost(Ports ports)
    {
        try
        {
            // The system lets go of this lock when its holder ends, however it ends.
            claim = new FileStream(options.SaveFile + ".lock", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            return false;
        }

        try
        {
            Hosted = new PracticeServer(options with { Ports = ports }, switches);
            File.WriteAllText(PortsFile, JsonSerializer.Serialize(Hosted.Ports));
            return true;
        }
        catch
        {
            StopHosting();
            throw;
        }
    }

    /// <summary>
    /// The file may be half written or left over from an earlier run, so it counts only if somebody listens there.
    /// </summary>
    Ports? FindHost()
    {
        try
        {
            var ports = JsonSerializer.Deserialize<Ports>(File.ReadAllText(PortsFile));
            using var probe = new TcpClient(AddressFamily.InterNetwork);
            probe.Connect(System.Net.IPAddress.Loopback, ports.Lobby);
            return ports;
        }
        catch (Exception error) when (error is IOException or JsonException or SocketException or ArgumentException)
        {
            return null;
        }
    }

    void TakeOver()
    {
        lock (gate)
        {
            try
            {
                if (!isDisposed && Hosted == null && TryHost(Addresses.Ports))
                    watcher!.Dispose();
            }
            catch (Exception error) when (error is IOException or SocketException or UnauthorizedAccessException)
            {
                options.Log($"Could not take over the world: {error.Message}");
            }
        }
    }

    void StopHosting()
    {
        Hosted?.Dispose();
        claim?.Dispose();
        Hosted = null;
        claim = null;
    }
}
