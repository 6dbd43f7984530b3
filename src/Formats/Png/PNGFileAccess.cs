using System.Buffers.Binary;

namespace Orvane.Formats;

/// <summary>Reads a PNG file in memory, chunk by chunk.</summary>
public sealed class PNGFileAccess
{
    readonly byte[] file;
    int position;

    /// <exception cref="PNGHeaderException">The file does not begin with the signature.</exception>
    public PNGFileAccess(byte[] bytes)
    {
        file = bytes;
        position = correctHeaderBytes.CommonPrefixLength(bytes);
        if (position < Math.Min(bytes.Length, correctHeaderBytes.Length))
            throw new PNGHeaderException($"Incorrect header byte at position {position}");
    }

    public bool eof => position >= file.Length;

    static ReadOnlySpan<byte> correctHeaderBytes => [137, 80, 78, 71, 13, 10, 26, 10];

    public int ReadInt() => BinaryPrimitives.ReadInt32BigEndian(Read(sizeof(int)));

    /// <summary>Its CRC is read, but not compared.</summary>
    /// <exception cref="PNGChunkException">The chunk does not lie within the file.</exception>
    public PNGChunk ReadChunk()
    {
        int length = ReadInt();
        return new(Read(PNGChunk.TypeLength).ToArray(), Read(length).ToArray(), (uint)ReadInt());
    }

    public void Close() => position = file.Length;

    ReadOnlySpan<byte> Read(int count)
    {
        if (count < 0 || count > file.Length - position)
            throw new PNGChunkException("A chunk runs past the end of the file.");
        position += count;
        return file.AsSpan(position - count, count);
    }
}
