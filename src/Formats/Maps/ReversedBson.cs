/*
 * Read undoes Write: it reverses the payload, inflates it up to a limit and builds the document
 * with its own recursive reader, which stops at a fixed depth. Write serializes, deflates and
 * reverses, in that order. Each, Int and Trimmed fetch entries and throw when one is missing or of
 * the wrong type; run inside Naming, such a failure becomes a DataException with the file's name.
 */
using System.IO.Compression;
using MongoDB.Bson;
using MongoDB.Bson.IO;
using MongoDB.Bson.Serialization;
using MongoDB.Bson.Serialization.Serializers;

namespace Orvane.Formats;

/// <summary>The payload of map files: one BSON document, deflated as a zlib stream, stored last byte first.</summary>
static class ReversedBson
{
    /// <summary>
    /// 64 MiB, held against the inflated bytes, since a tiny payload can inflate to a huge one.
    /// </summary>
    const int MaxInflatedBytes = 64 << 20;
    /// <summary>
    /// Values of the root are read at depth 1 and containers open only below 8, so seven levels fit
    /// under the root. A deeper one is skipped and reads as null.
    /// </summary>
    const int MaxDepth = 8;

    public static BsonDocument Read(ReadOnlySpan<byte> payload)
    {
        byte[] deflated = payload.ToArray();
        Array.Reverse(deflated);
        using var zlib = new ZLibStream(new MemoryStream(deflated), CompressionMode.Decompress);
        var inflated = new MemoryStream();
        Span<byte> chunk = stackalloc byte[16 << 10];
        for (int read; (read = zlib.Read(chunk)) > 0; inflated.Write(chunk[..read]))
        {
            // Comes before the loop's own step writes the chunk, so the stream never holds more
            // than the limit.
            if (inflated.Length + read > MaxInflatedBytes)
                throw new InvalidDataException("it inflates to more than any map needs");
        }

        // GetBuffer gives the stream's array without a copy but with its spare room, so the true
        // length must go with it.
        int length = (int)inflated.Length;
        using var bytes = new ByteBufferStream(new ByteArrayBuffer(inflated.GetBuffer(), length));
        using var reader = new BsonBinaryReader(bytes, new BsonBinaryReaderSettings { MaxDocumentSize = length });
        return ReadDocument(reader, 0);
    }

    public static byte[] Write(BsonDocument document)
    {
        var plain = new MemoryStream();
        using (var writer = new BsonBinaryWriter(plain))
            BsonDocumentSerializer.Instance.Serialize(BsonSerializationContext.CreateRoot(writer), document);

        var deflated = new MemoryStream();
        // The zlib stream has to be closed before the bytes are taken, because closing it writes
        // the last block and the checksum.
        using (var zlib = new ZLibStream(deflated, CompressionLevel.Optimal))
            plain.WriteTo(zlib);
        byte[] payload = deflated.ToArray();
        Array.Reverse(payload);
        return payload;
    }

    /// <summary>Runs a reading step and puts the file's name to whatever a damaged file makes it throw.</summary>
    public static T Naming<T>(string file, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or IOException or InvalidCastException
            or KeyNotFoundException or ArgumentException or NotSupportedException or InvalidOperationException or BsonException)
        {
            // Exceptions of other kinds pass through unchanged; the first one is kept as the inner
            // exception.
            throw new DataException($"{file} is damaged: {error.Message}", error);
        }
    }

    public static T[] Each<T>(this BsonDocument document, string key, Func<BsonDocument, T> read) =>
        [.. document[key].AsBsonArray.Select(entry => read(entry.AsBsonDocument))];

    public static int Int(this BsonDocument document, string key) =>
        document[key].IsNumeric ? document[key].ToInt32() : throw new FormatException($"\"{key}\" is not a number");

    public static string Trimmed(this BsonDocument document, string key) => document[key].AsString.Trim();

    // The library's own reader recurses without a limit, and a stack overflow cannot be caught.
    static BsonDocument ReadDocument(BsonBinaryReader reader, int depth)
    {
        var document = new BsonDocument();
        reader.ReadStartDocument();
        // The name precedes its value in the bytes, and C# evaluates the index before the
        // right-hand side, so the reader moves in the right order. A repeated name replaces the
        // earlier value.
        while (reader.ReadBsonType() != BsonType.EndOfDocument)
            document[reader.ReadName()] = ReadValue(reader, depth + 1);
        reader.ReadEndDocument();
        return document;
    }

    static BsonArray ReadArray(BsonBinaryReader reader, int depth)
    {
        var array = new BsonArray();
        reader.ReadStartArray();
        while (reader.ReadBsonType() != BsonType.EndOfDocument)
            array.Add(ReadValue(reader, depth + 1));
        reader.ReadEndArray();
        return array;
    }

    static BsonValue ReadValue(BsonBinaryReader reader, int depth) => reader.CurrentBsonType switch
    {
        BsonType.Document when depth < MaxDepth => ReadDocument(reader, depth),
        BsonType.Array when depth < MaxDepth => ReadArray(reader, depth),
        BsonType.Int32 => reader.ReadInt32(),
        BsonType.Int64 => reader.ReadInt64(),
        BsonType.Double => reader.ReadDouble(),
        BsonType.Boolean => reader.ReadBoolean(),
        BsonType.String => reader.ReadString(),
        BsonType.Binary => reader.ReadBinaryData(),
        _ => Skip(reader),
    };

    /// <summary>
    /// The value must still be consumed, or the reader could not go on to the next element.
    /// </summary>
    static BsonNull Skip(BsonBinaryReader reader)
    {
        reader.SkipValue();
        return BsonNull.Value;
    }
}
