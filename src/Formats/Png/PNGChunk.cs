/*
 * Keeps a chunk's type, data and CRC as given, and works out the rest on request; a wrong CRC
 * shows only when CheckCRC is called.
 */
using System.IO.Compression;
using System.Text;

namespace Orvane.Formats;

/// <summary>One chunk of a PNG file. The case of each letter of its type says one thing about it.</summary>
public sealed record PNGChunk(byte[] chunkType, byte[] data, uint crc)
{
    public const int TypeLength = 4;

    const int LowerCaseBit = 1 << 5, BufferSize = 4096;

    public int Length => data.Length;

    public string chunkName => Encoding.ASCII.GetString(chunkType);

    public bool ancillaryBit => IsLowerCase(0);

    public bool privateBit => IsLowerCase(1);

    public bool reservedBit => IsLowerCase(2);

    public bool safeToCopyBit => IsLowerCase(3);

    public bool CheckCRC() => PNGCRC.Check(chunkType, data) == crc;

    /// <summary>Inflates this chunk's data alone.</summary>
    public void DecompressData(Stream dcmp)
    {
        using var inflater = new ZLibStream(new MemoryStream(data), CompressionMode.Decompress);
        byte[] buffer = new byte[BufferSize];
        for (int count, written = 0; (count = inflater.Read(buffer)) > 0; written += count)
        {
            // Checked before the write, so dcmp gets at most MaxBytes however far the data would
            // inflate.
            if (written + count > PNGImageDataDecoder.MaxBytes)
                throw new PNGChunkException("The chunk inflates to more than is allowed.");
            dcmp.Write(buffer, 0, count);
        }
        dcmp.Flush();
    }

    bool IsLowerCase(int letter) => (chunkType[letter] & LowerCaseBit) != 0;
}
