/*
 * Encodes a record into the bytes of one frame, ready to queue, and decodes a received body into
 * its envelope and record.
 */
namespace Orvane.Practice;

/// <summary>Records as whole frames, and back.</summary>
static class Frames
{
    /// <summary>
    /// Starts out empty on each thread, so the writer needs a null check even where the key already
    /// matches.
    /// </summary>
    [ThreadStatic] static (byte Key, FrameWriter? Writer) kept;

    public static byte[] Of(IExtensible record, byte key, long id = 0)
    {
        if (kept.Writer == null || kept.Key != key)
            kept = (key, new FrameWriter(key));
        // The copy is independent of the kept writer, so it can wait in several outboxes.
        return kept.Writer.Wrap(record, id).ToArray();
    }

    /// <exception cref="InvalidDataException">The envelope or its record cannot be read.</exception>
    public static (Packet Packet, IExtensible Record) Open(ReadOnlyMemory<byte> body)
    {
        Packet packet;
        try
        {
            packet = WireCodec.Decode<Packet>(body);
        }
        catch (Exception error)
        {
            throw new InvalidDataException("it sent an unreadable frame", error);
        }

        // An unlisted type and a missing record fail alike.
        return MessageCatalogue.RecordOf(packet.type) is { } kind && packet.Get(kind) is { } record
            ? (packet, record)
            : throw new InvalidDataException($"it sent {packet.type} without a readable record");
    }
}
