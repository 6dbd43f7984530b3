/*
 * Shortcuts that hand their work to Packet, WireCodec and BinaryPrimitives: records go in and out
 * of envelopes, envelopes and records become bytes and back, and integers have their byte order
 * turned. No method keeps state between calls.
 */
using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using ProtoBuf;

namespace Orvane;

// Records and envelopes as bytes. All of these are safe on any thread.
public static partial class Utility
{
    public static Packet Set(Packet packet, IExtensible record) => packet.Set(record);

    /// <summary>
    /// Does just what Set does, replacing rather than adding as far as this method decides, but
    /// drops the returned packet.
    /// </summary>
    public static void AppendValue(Packet packet, IExtensible record) => packet.Set(record);

    public static T? Get<T>(Packet? packet) where T : class, IExtensible => packet?.Get<T>();

    public static void SerializePacket(Stream stream, Packet packet) => WireCodec.Encode(stream, packet);

    public static T DeserializeProtobuf<T>(byte[] bytes) where T : class, IExtensible =>
        WireCodec.Decode<T>(bytes ?? throw new ArgumentNullException(nameof(bytes)));

    /// <summary>
    /// Blocks until length bytes are read from the stream's current position; a stream that ends
    /// sooner throws EndOfStreamException.
    /// </summary>
    public static T DeserializeProtobuf<T>(Stream stream, int length) where T : class, IExtensible
    {
        byte[] bytes = new byte[length];
        stream.ReadExactly(bytes);
        return WireCodec.Decode<T>(bytes);
    }

    /// <summary>A copy that shares nothing with the record.</summary>
    [return: NotNullIfNotNull(nameof(record))]
    public static T? Clone<T>(T? record) where T : class, IExtensible => record == null ? null : WireCodec.Clone(record);

    /// <summary>
    /// The list is new and so is each record in it, while a null list stays null.
    /// </summary>
    [return: NotNullIfNotNull(nameof(records))]
    public static List<T>? DeepClone<T>(List<T>? records) where T : class, IExtensible => records?.ConvertAll(WireCodec.Clone);

    /// <summary>
    /// Swaps whatever the machine's own byte order is: 1 becomes 16777216 (0x01000000), and a
    /// second call restores it.
    /// </summary>
    public static int convertEndian(int value) => BinaryPrimitives.ReverseEndianness(value);

    public static uint ReverseBytes(uint value) => BinaryPrimitives.ReverseEndianness(value);
}
