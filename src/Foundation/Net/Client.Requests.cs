using ProtoBuf;

namespace Orvane;

// Sending, and the table of requests that wait for their replies.
public abstract partial class Client
{
    public const double ReplySeconds = 15;

    readonly Dictionary<long, PacketCallbackInfo> callbacks = [];

    /// <summary>The requests since whose time-out the server has said nothing, so that the line may be dead.</summary>
    readonly List<long> unheard = [];

    readonly List<long> removables = [];
    long packetID = 1;

    /// <param name="packet">The reply; null when none came in time or the connection was down.</param>
    public delegate void PacketCallback(DeserializedPacket? packet);

    /// <summary>
    /// Sends a message. Another thread encodes it, so leave the record alone afterwards. The callback runs once: with the reply,
    /// with null after <see cref="ReplySeconds"/>, or with null at once while not connected. Only a new connect drops it
    /// uncalled. The game's own code gives none: for a reply it calls <c>Ask</c>.
    /// </summary>
    /// <param name="withLoading">Shows the loading overlay while the request waits.</param>
    /// <param name="loadingType">1 for the full screen with a tip, else the small dark one.</param>
    public void SendPacket(
        Packet.Type type, IExtensible ext, PacketCallback? callback = null, bool withLoading = false, int loadingType = 0)
    {
        bool isRequest = callback != null || withLoading;
        if (!Connected)
        {
            // A request uses up its number all the same.
            if (isRequest)
                packetID++;
            callback?.Invoke(null);
            return;
        }
        if (isRequest)
            SendAndWait(ext, new(Time.Unscaled + ReplySeconds, type, callback, withLoading), loadingType);
        else
            Transmit(id: 0, type, ext);
    }

    /// <summary>No record waits to be encoded, so all that were handed in may be changed again.</summary>
    public bool HasSentAll => !Connected || link?.HasSentAll != false;

    /// <summary>Sends a record under the message type of its class.</summary>
    public void SendPacket(IExtensible ext, PacketCallback? callback = null, bool withLoading = false, int loadingType = 0) =>
        SendPacket(MessageCatalogue.TypeOf(ext.GetType()), ext, callback, withLoading, loadingType);

    /// <summary>Sends a request whose callback always runs, from a pump: the next, if the connection is down or lost.</summary>
    /// <param name="onFinished">Gets the reply or null, and whether the connection was lost.</param>
    /// <param name="loadingType">Null for no overlay.</param>
    /// <param name="onLate">
    /// Runs after a time-out: with the reply that comes after all, or with null if the connection is lost before the server is
    /// heard again.
    /// </param>
    internal void SendRequest(
        IExtensible request, Action<DeserializedPacket?, bool> onFinished, int? loadingType, PacketCallback onLate)
    {
        var type = MessageCatalogue.TypeOf(request.GetType());
        if (!Connected)
        {
            // Not at once: the caller may be a screen in the middle of opening, which a failure closes.
            callbacks.Add(
                packetID++, new(double.MinValue, type, _ => onFinished(null, true), showsOverlay: false, endsWithLink: true));
            return;
        }

        var sentOn = link;
        var waiting = new PacketCallbackInfo(
            Time.Unscaled + ReplySeconds, type, reply => onFinished(reply, !Connected || link != sentOn),
            showsOverlay: loadingType != null, endsWithLink: true, onLate);
        SendAndWait(request, waiting, loadingType ?? 0);
    }

    /// <summary>Gives a reply to the request that waits for it. Always false: a subclass routes it all the same.</summary>
    protected virtual bool HandlePacket(DeserializedPacket packet)
    {
        if (unheard.Count > 0)
            TrustLine();
        if (packet.id > 0)
            Finish(packet.id, packet);
        return false;
    }

    /// <summary>Sends a message under a number of its own, which its reply will bear too.</summary>
    void SendAndWait(IExtensible ext, PacketCallbackInfo waiting, int loadingType)
    {
        long id = packetID++;
        Transmit(id, waiting.type, ext);
        callbacks.Add(id, waiting);
        if (waiting.showsOverlay)
            RequestOverlay.Get().Show(loadingType);
    }

    /// <param name="id">0 for a message without a reply.</param>
    void Transmit(long id, Packet.Type type, IExtensible ext)
    {
        if (Diversion != null)
            Diversion(this, id, ext);
        else
            link!.Send(new PacketSendInfo(id, type, ext));
    }

    void Finish(long id, DeserializedPacket? reply)
    {
        if (!callbacks.Remove(id, out var request))
            return;
        if (reply == null && Connected && request.onLate != null)
        {
            callbacks.Add(
                id, new(double.PositiveInfinity, request.type, request.onLate, showsOverlay: false, endsWithLink: true));
            unheard.Add(id);
        }
        try
        {
            if (request.showsOverlay)
                RequestOverlay.Get().Hide();
            request.callback?.Invoke(reply);
        }
        catch (Exception error)
        {
            Log.Error($"The callback of {request.type} (id {id}) failed", error);
        }
    }

    void ExpireRequests()
    {
        removables.Clear();
        foreach (var (id, request) in callbacks)
        {
            if (request.untilAt < Time.Unscaled)
                removables.Add(id);
        }

        // In the order in which they were asked.
        removables.Sort();
        foreach (long id in removables)
            Finish(id, null);
    }

    /// <summary>The server has only left them unanswered. Their replies may still come, but none of them is lost.</summary>
    void TrustLine()
    {
        foreach (long id in unheard)
            callbacks[id] = callbacks[id] with { endsWithLink = false };
        unheard.Clear();
    }

    /// <summary>No reply can come any more. The requests still expire, but must not hide a later overlay when they do.</summary>
    void AbandonRequests()
    {
        unheard.Clear();
        bool isOverlayShown = callbacks.Values.Any(request => request.showsOverlay);
        foreach (var (id, request) in callbacks.ToList())
        {
            double untilAt = request.endsWithLink ? double.MinValue : request.untilAt;
            callbacks[id] = request with { showsOverlay = false, untilAt = untilAt, onLate = null };
        }
        if (isOverlayShown)
            RequestOverlay.Get().Hide();
    }

    void DropCallbacks()
    {
        foreach (var (id, request) in callbacks)
        {
            if (!request.endsWithLink)
                callbacks.Remove(id);
        }
    }

    internal readonly record struct PacketSendInfo(long packetID, Packet.Type type, IExtensible ext);

    readonly record struct PacketCallbackInfo(
        double untilAt, Packet.Type type, PacketCallback? callback, bool showsOverlay, bool endsWithLink = false,
        PacketCallback? onLate = null);
}
