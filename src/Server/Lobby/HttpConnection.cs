/*
 * Collects the bytes of one HTTP request, queues one reply and marks the connection as ending.
 * Take gathers and parses, Prepare answers, and Answer picks a route among the methods marked with
 * Serves, unless a switch asks for a broken or rubbish lobby. While the lobby is silent the parsed
 * request is kept, so a later Prepare can still answer it.
 */
using System.Collections.Frozen;
using System.Reflection;
using System.Text;

namespace Orvane.Practice;

/// <summary>
/// One HTTP request and its reply. The framework's listener is not used because it answers on threads and timers of its own,
/// cannot ask for a free port, and lets go of its port when it stops.
/// </summary>
sealed class HttpConnection(PracticeServer server, Peer peer) : Connection(server, peer)
{
    /// <summary>
    /// Built once by reflection; CreateDelegate throws here if a marked method does not fit Route.
    /// </summary>
    static readonly FrozenDictionary<string, Route> routes = Dispatcher.MethodsWith<ServesAttribute>()
        .ToFrozenDictionary(
            method => method.GetCustomAttribute<ServesAttribute>()!.Path, method => method.CreateDelegate<Route>());

    readonly MemoryStream received = new();
    WebRequest? request;

    delegate WebReply Route(WebRequest request, PracticeServer server);

    /// <summary>A switch keeps the reply back.</summary>
    public bool IsHeld => IsEnding
        ? Peer.BytesQueued > 0 && Peer.HasNothingDue(Server.RealNow)
        : request != null && Server.Switches.Lobby == LobbyState.Silent;

    protected override bool Take(ReadOnlySpan<byte> bytes)
    {
        if (received.Length + bytes.Length > LongestRequest)
            throw new InvalidDataException("its request is too long");

        received.Write(bytes);
        // Parses all that has arrived so far, since a request may come in pieces. The slice is
        // needed because GetBuffer also exposes unused room past Length.
        request ??= WebRequest.Parse(received.GetBuffer().AsSpan(0, (int)received.Length));
        return request != null;
    }

    protected override void Prepare(double now)
    {
        if (request == null || IsEnding || Server.Switches.Lobby == LobbyState.Silent)
            return;

        var reply = Answer(request);
        double due = Due(now);
        string head = $"HTTP/1.1 {(int)reply.Status} {reply.Status}\r\nContent-Type: {reply.ContentType}\r\n"
            + $"Content-Length: {reply.Body.Length}\r\nConnection: close\r\n\r\n";
        Peer.Enqueue(Encoding.ASCII.GetBytes(head), due);
        if (reply.Body.Length > 0)
            Peer.Enqueue(reply.Body, due);
        // Keeps the next Prepare from answering the same request twice.
        IsEnding = true;
    }

    WebReply Answer(WebRequest asked)
    {
        if (Server.Switches.Lobby == LobbyState.Broken)
            return WebReply.Failure(System.Net.HttpStatusCode.InternalServerError);
        if (Server.Switches.Lobby == LobbyState.Rubbish)
            return WebReply.Of("<html><body>Back soon.</body></html>"u8.ToArray(), "text/html");

        // Only the nearest folder is tried after the exact path: a/b/c.txt looks up a/b/c.txt,
        // then a/b/, but not a/.
        string folder = asked.Path[..(asked.Path.LastIndexOf('/') + 1)];
        return (routes.GetValueOrDefault(asked.Path) ?? routes.GetValueOrDefault(folder))?.Invoke(asked, Server)
            ?? WebReply.NotFound;
    }
}
