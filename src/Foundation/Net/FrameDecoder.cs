using System.Collections.Concurrent;

namespace Orvane;

/// <summary>Turns received frames into decoded packets. What cannot be read is logged by type, never by content.</summary>
static class FrameDecoder
{
    /// <summary>Queues the frame's message, or those of its batch, and gives its type; an unreadable frame is skipped.</summary>
    public static Packet.Type? Unpack(ReadOnlyMemory<byte> frame, ConcurrentQueue<DeserializedPacket> queue)
    {
        Packet envelope;
        try
        {
            envelope = WireCodec.Decode<Packet>(frame);
        }
        catch (Exception error)
        {
            Log.Once(LogLevel.Warning, $"Skipped an unreadable frame: {error.Message}");
            return null;
        }

        var packet = DeserializedPacketMapper.Decode(envelope);
        if (packet.extensible is PacketGathering batch)
        {
            foreach (var carried in DeserializedPacketMapper.Open(batch))
                Enqueue(carried, queue);
        }
        else if (packet.type == Packet.Type.PacketGathering)
        {
            Log.Once(LogLevel.Warning, "Skipped an unreadable batch with all its messages.");
        }
        else
        {
            Enqueue(packet, queue);
        }
        return packet.type;
    }

    static void Enqueue(DeserializedPacket packet, ConcurrentQueue<DeserializedPacket> queue)
    {
        if (packet.extensible == null && DeserializedPacketMapper.TryGetValue(packet.type, out _))
            Log.Once(LogLevel.Warning, $"{packet.type} (id {packet.id}) came without a readable record.");
        queue.Enqueue(packet);
    }
}
