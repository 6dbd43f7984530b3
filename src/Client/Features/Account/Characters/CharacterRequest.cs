using ProtoBuf;

namespace Orvane;

/// <summary>A request about a character, which the player waits for under the loading overlay.</summary>
static class CharacterRequest
{
    /// <summary>Without a reply nothing changes, and the player is told to try again.</summary>
    public static void Send<TReply>(IExtensible request, Action<TReply> onReply) where TReply : class, IExtensible =>
        WorldClient.Get().Request<TReply>(request, reply =>
        {
            // A lost connection has its own alert.
            if (reply != null)
                onReply(reply);
            else if (WorldClient.Get().Connected)
                MyGameManager.Get().ShowFailure("Alert_ServerSilent".L());
        }, withLoading: true);
}
