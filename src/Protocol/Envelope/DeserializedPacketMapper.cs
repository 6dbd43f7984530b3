using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;

namespace Orvane.Wire;

/// <summary>Decodes the record of a received envelope by its message type. One table serves all connections.</summary>
public static class DeserializedPacketMapper
{
    const string LoadTestPrefix = "Stress_";

    static readonly FrozenDictionary<Packet.Type, Func<Packet, DeserializedPacket>> decoders = Enum.GetValues<Packet.Type>()
        .Where(type => MessageCatalogue.RecordOf(type) != null && !IsDecodedOnDemand(type))
        .ToFrozenDictionary(type => type, type => DecoderOf(MessageCatalogue.RecordOf(type)!));

    public static bool TryGetValue(Packet.Type type, [NotNullWhen(true)] out Func<Packet, DeserializedPacket>? invoker) =>
        decoders.TryGetValue(type, out invoker);

    /// <summary>Never fails: without a decoder or a readable record, the packet comes back holding none.</summary>
    public static DeserializedPacket Decode(Packet p) => TryGetValue(p.type, out var decode) ? decode(p) : new(p, null);

    /// <summary>The messages of a batch in the order of delivery: its envelopes, then its moves of either form.</summary>
    public static IEnumerable<DeserializedPacket> Open(PacketGathering batch) =>
        batch.packets.Select(Decode)
            .Concat(batch.unitMoves.Select(move => new DeserializedPacket(Packet.Type.UnitMove, move)))
            .Concat(batch.unitMoves2.Select(move => new DeserializedPacket(Packet.Type.UnitMove2, move)));

    static Func<Packet, DeserializedPacket> DecoderOf(Type record) => p => new DeserializedPacket(p, p.Get(record));

    static bool IsDecodedOnDemand(Packet.Type type) =>
        type is Packet.Type.JoinRaceDropItem or Packet.Type.ShowRaceDropItem or Packet.Type.HideRaceDropItem
            or Packet.Type.GetCollectionResult
        || type.ToString().StartsWith(LoadTestPrefix, StringComparison.Ordinal);
}
