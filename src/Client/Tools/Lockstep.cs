using Orvane.Practice;

namespace Orvane;

/// <summary>
/// Keeps the current stage's connections in step with a practice server, for frames that run faster than real time.
/// </summary>
public static class Lockstep
{
    /// <summary>
    /// Ticks the server and returns once all that either side has sent, over HTTP too, has arrived; the next pump delivers it.
    /// Called after each frame, it makes every reply come in the frame after its request, however loaded the machine is.
    /// </summary>
    public static void Settle(PracticeServer server) => server.Settle(() =>
    {
        if (HttpExchange.CountUnderWay(server.LobbyUrl) > server.HeldWebRequests)
            return null;
        if (PackWork.IsUnderWay && server.HeldWebRequests == 0)
            return null;

        var world = WorldClient.Get().Links;
        var chat = WorldClient.Get().Chat?.Links;
        List<Traffic> all = [];
        foreach (var link in (ReadOnlySpan<Link?>)[world.Current, world.Closed, chat?.Current, chat?.Closed])
        {
            if (link?.Traffic is { } traffic)
                all.Add(traffic);
            else if (link != null)
                return null;
        }
        return all;
    });
}
