/*
 * Computes a CRC over a chunk's type and then its data, one byte at a time through a table of 256
 * entries.
 */
namespace Orvane.Formats;

/// <summary>The CRC-32 that ends each chunk.</summary>
public static class PNGCRC
{
    const uint Polynomial = 0xEDB88320;

    static readonly uint[] crcTable = MakeTable();

    public static uint[] MakeTable()
    {
        uint[] table = new uint[byte.MaxValue + 1];
        for (uint n = 0; n < table.Length; n++)
        {
            table[n] = n;
            for (int bit = 0; bit < 8; bit++)
                table[n] = (table[n] >> 1) ^ ((table[n] & 1) * Polynomial);
        }
        return table;
    }

    /// <summary>
    /// The type's unfinished sum feeds the data's, as if both were one run of bytes; only the end
    /// is inverted.
    /// </summary>
    public static uint Check(ReadOnlySpan<byte> type, ReadOnlySpan<byte> data) => ~Add(Add(uint.MaxValue, type), data);

    static uint Add(uint crc, ReadOnlySpan<byte> bytes)
    {
        foreach (byte next in bytes)
            crc = crcTable[(byte)(crc ^ next)] ^ (crc >> 8);
        return crc;
    }
}
