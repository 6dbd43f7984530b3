using System.Buffers.Binary;

namespace Orvane.Wire;

/// <summary>Makes the frames for one socket, in a buffer that it reuses. For one thread at a time.</summary>
public sealed class FrameWriter(byte key = FrameFormat.DefaultKey)
{
    readonly Packet envelope = new();
    MemoryStream buffer = new();

    /// <summary>The whole frame, valid until the next call. Throws when the packet cannot be encoded or is too long.</summary>
    public ReadOnlyMemory<byte> Encode(Packet packet) => Encode(packet, null);

    /// <summary>The same frame as that of <see cref="Packet.Of"/>, without the copies that a filled envelope costs.</summary>
    public ReadOnlyMemory<byte> Wrap(IExtensible record, long id = 0)
    {
        envelope.type = MessageCatalogue.TypeOf(record.GetType());
        envelope.id = id;
        return Encode(envelope, record);
    }

    ReadOnlyMemory<byte> Encode(Packet packet, IExtensible? record)
    {
        if (buffer.Capacity > FrameFormat.KeptBufferLength)
            buffer = new MemoryStream();

        buffer.SetLength(FrameFormat.HeaderLength);
        buffer.Position = FrameFormat.HeaderLength;
        WireCodec.Encode(buffer, packet);
        if (record != null)
            WireCodec.EncodeField(buffer, (int)packet.type, record);

        var frame = buffer.GetBuffer().AsMemory(0, (int)buffer.Length);
        var body = frame.Span[FrameFormat.HeaderLength..];
        if (body.Length > FrameFormat.MaxBodyLength)
            throw new InvalidDataException($"{packet.type} takes {body.Length} bytes, more than a frame may hold.");

        BinaryPrimitives.WriteInt32BigEndian(frame.Span, body.Length);
        FrameFormat.MakeXor(body, key);
        return frame;
    }
}
