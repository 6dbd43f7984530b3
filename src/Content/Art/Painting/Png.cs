/*
 * Turns a canvas into the bytes of a PNG file, built in memory. Encode first has Index number the
 * distinct colours; the outcome decides the colour type in the header, whether PLTE and tRNS are
 * written, and which samples Compress packs. When Index returns null the table is ignored and Rgba
 * supplies four bytes a pixel. WriteChunk frames each part, in the order that the format demands.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Orvane.Formats;

namespace Orvane.Content.Art;

/// <summary>Writes pictures as PNG: with a colour table when 256 colours are enough, which keeps the packs small.</summary>
static class Png
{
    const byte WithTable = 3, FullColour = 6;
    const int TableSize = 256;

    public static byte[] Encode(Canvas picture)
    {
        var table = new OrderedDictionary<uint, byte>();
        byte[]? indices = Index(picture.Pixels, table);
        byte[] header = [0, 0, 0, 0, 0, 0, 0, 0, 8, indices == null ? FullColour : WithTable, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(header, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), picture.Height);

        var file = new MemoryStream();
        file.Write([137, 80, 78, 71, 13, 10, 26, 10]);
        WriteChunk(file, [.. "IHDR"u8, .. header]);
        if (indices != null)
        {
            // Keys come in the order they were added, so a colour's place here equals the index
            // stored for its pixels; tRNS must keep the same order.
            WriteChunk(file, [.. "PLTE"u8, .. table.Keys.SelectMany(c => new[] { (byte)(c >> 16), (byte)(c >> 8), (byte)c })]);
            WriteChunk(file, [.. "tRNS"u8, .. table.Keys.Select(c => (byte)(c >> 24))]);
        }
        WriteChunk(file, [.. "IDAT"u8, .. Compress(indices ?? Rgba(picture.Pixels), picture.Height)]);
        WriteChunk(file, "IEND"u8);
        return file.ToArray();
    }

    static byte[]? Index(uint[] pixels, OrderedDictionary<uint, byte> table)
    {
        byte[] indices = new byte[pixels.Length];
        for (int i = 0; i < pixels.Length; i++)
        {
            if (i > 0 && pixels[i] == pixels[i - 1])
            {
                indices[i] = indices[i - 1];
            }
            else if (!table.TryGetValue(pixels[i], out indices[i]))
            {
                // The 257th distinct colour ends the attempt, since an index has to fit in one
                // byte.
                if (table.Count == TableSize)
                    return null;
                table[pixels[i]] = indices[i] = (byte)table.Count;
            }
        }
        return indices;
    }

    /// <summary>
    /// Rotating moves alpha from the top byte to the bottom: 0x80112233 becomes 0x11223380, written
    /// as 11 22 33 80.
    /// </summary>
    static byte[] Rgba(uint[] pixels)
    {
        byte[] bytes = new byte[pixels.Length * 4];
        for (int i = 0; i < pixels.Length; i++)
            BinaryPrimitives.WriteUInt32BigEndian(bytes.AsSpan(i * 4), uint.RotateLeft(pixels[i], 8));
        return bytes;
    }

    /// <summary>
    /// Every row gets a leading 0, the PNG filter type for unchanged bytes. With a stride of 3, row
    /// 1 is copied to offset 5 and offset 4 stays 0. The row count must not be 0, as the stride is
    /// divided by it.
    /// </summary>
    static byte[] Compress(byte[] samples, int rows)
    {
        int stride = samples.Length / rows;
        byte[] unfiltered = new byte[samples.Length + rows];
        for (int row = 0; row < rows; row++)
            samples.AsSpan(row * stride, stride).CopyTo(unfiltered.AsSpan(row * (stride + 1) + 1));

        var packed = new MemoryStream();
        // Closing the stream writes the last compressed bytes and the checksum, so it must happen
        // before ToArray.
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal))
            zip.Write(unfiltered);
        return packed.ToArray();
    }

    static void WriteChunk(Stream file, ReadOnlySpan<byte> nameAndData)
    {
        Span<byte> word = stackalloc byte[4];
        // The length counts the data without the four-byte name, while the checksum covers both;
        // IEND therefore has length 0.
        BinaryPrimitives.WriteInt32BigEndian(word, nameAndData.Length - 4);
        file.Write(word);
        file.Write(nameAndData);
        BinaryPrimitives.WriteUInt32BigEndian(word, PNGCRC.Check(nameAndData[..4], nameAndData[4..]));
        file.Write(word);
    }
}
