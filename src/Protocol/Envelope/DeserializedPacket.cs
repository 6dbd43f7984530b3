namespace Orvane.Wire;

/// <summary>A received envelope together with its record, decoded ahead so that the main thread need not.</summary>
public sealed class DeserializedPacket(Packet p, IExtensible? extensible)
{
    public readonly Packet p = p;
    public readonly Packet.Type type = p.type;

    /// <summary>Null when the type is not decoded ahead, or its record was missing or damaged.</summary>
    public readonly IExtensible? extensible = extensible;

    public static DeserializedPacket Of<T>(Packet p) where T : class, IExtensible => new(p, p.Get<T>());

    /// <summary>The record, or null when it is missing, damaged or of another class.</summary>
    public T? Get<T>() where T : class, IExtensible => extensible is null ? p.Get<T>() : extensible as T;
}
