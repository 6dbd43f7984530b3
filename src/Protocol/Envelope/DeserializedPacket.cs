namespace Orvane.Wire;

/// <summary>A received envelope together with its record, decoded ahead so that the main thread need not.</summary>
public sealed class DeserializedPacket
{
    public readonly Packet.Type type;

    /// <summary>The request that this answers; 0 for none.</summary>
    public readonly long id;

    /// <summary>Null when the type is not decoded ahead, or its record was missing or damaged.</summary>
    public readonly IExtensible? extensible;

    public DeserializedPacket(Packet p, IExtensible? extensible)
    {
        this.p = p;
        type = p.type;
        id = p.id;
        this.extensible = extensible;
    }

    /// <summary>For the moves of a batch, which come without envelopes.</summary>
    internal DeserializedPacket(Packet.Type type, IExtensible record)
    {
        this.type = type;
        extensible = record;
    }

    /// <summary>A move of a batch gets its envelope only when asked: making one costs more than decoding the move.</summary>
    public Packet p => field ??= new Packet { type = type }.Set(extensible!);

    public static DeserializedPacket Of<T>(Packet p) where T : class, IExtensible => new(p, p.Get<T>());

    /// <summary>The record, or null when it is missing, damaged or of another class.</summary>
    public T? Get<T>() where T : class, IExtensible => extensible == null ? p.Get<T>() : extensible as T;
}
