namespace Orvane;

/// <summary>One message on the event bus. Records are pooled: a listener must not keep one after its handler returns.</summary>
public sealed class GameEvent : IDisposable
{
    public const int MostArguments = 3;

    // Shared by all threads, because the connections take records too. A pooled record carries nothing over.
    static readonly Queue<GameEvent> Pool = new();

    public readonly object?[] args = new object?[MostArguments];

    /// <summary>Further kinds that this event stands for; empty for most.</summary>
    public readonly HashSet<GameEventType> subTypes = [];

    bool isPooled;

    GameEvent() { }

    public GameEventType type { get; private set; }

    public bool used { get; private set; }

    /// <summary>The received packet, if that is what the event brings.</summary>
    public DeserializedPacket? Packet => type == GameEventType.SOCKET_GOT_PACKET ? args[0] as DeserializedPacket : null;

    /// <summary>While set, the record waits for a later dispatch and a publisher does not recycle it.</summary>
    public bool IsHeld { get; set; }

    public static GameEvent Get(
        GameEventType type, object? arg0 = null, object? arg1 = null, object? arg2 = null,
        IEnumerable<GameEventType>? subTypes = null)
    {
        var e = Take();
        e.type = type;
        e.used = false;
        e.IsHeld = false;
        e.args[0] = arg0;
        e.args[1] = arg1;
        e.args[2] = arg2;
        e.subTypes.Clear();
        // A list is walked as a list: through the interface its walker would be garbage.
        if (subTypes is List<GameEventType> list)
        {
            foreach (var subType in list)
                e.subTypes.Add(subType);
        }
        else if (subTypes != null)
        {
            e.subTypes.UnionWith(subTypes);
        }
        return e;
    }

    /// <summary>Whether it is of one of these kinds, or stands for one.</summary>
    public bool IsAnyOf(ReadOnlySpan<GameEventType> types)
    {
        foreach (var one in types)
        {
            if (one == type || subTypes.Contains(one))
                return true;
        }
        return false;
    }

    public void Use() => used = true;

    /// <summary>Gives the record back. A second return is ignored, or two takers would share one record.</summary>
    public void Recycle()
    {
        lock (Pool)
        {
            if (isPooled)
                return;
            isPooled = true;
            Pool.Enqueue(this);
        }
    }

    public void Dispose() => Recycle();

    static GameEvent Take()
    {
        lock (Pool)
        {
            if (!Pool.TryDequeue(out var e))
                return new GameEvent();
            e.isPooled = false;
            return e;
        }
    }
}
