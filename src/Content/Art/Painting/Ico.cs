/*
 * Packs canvases into one icon file: a header, an entry for each size, then the PNG pictures in
 * the same order.
 */
using System.Buffers.Binary;

namespace Orvane.Content.Art;

/// <summary>Writes the same picture in several sizes as one icon file, as desktops want it.</summary>
static class Ico
{
    const int HeaderSize = 6, EntrySize = 16;

    public static byte[] Encode(params Canvas[] sizes)
    {
        // The pictures are encoded first because each entry needs its picture's length and start.
        byte[][] pictures = [.. sizes.Select(Png.Encode)];
        byte[] head = new byte[HeaderSize + EntrySize * sizes.Length];
        BinaryPrimitives.WriteInt16LittleEndian(head.AsSpan(2), 1);
        BinaryPrimitives.WriteInt16LittleEndian(head.AsSpan(4), (short)sizes.Length);
        // Starts count from the beginning of the file: three sizes make a head of 6 + 3 * 16 = 54
        // bytes, so the first picture starts at 54.
        int start = head.Length;
        for (int i = 0; i < sizes.Length; i++)
        {
            var entry = head.AsSpan(HeaderSize + EntrySize * i, EntrySize);
            // 256, the largest, is written as 0.
            entry[0] = (byte)sizes[i].Width;
            entry[1] = (byte)sizes[i].Height;
            BinaryPrimitives.WriteInt16LittleEndian(entry[4..], 1);
            BinaryPrimitives.WriteInt16LittleEndian(entry[6..], 32);
            BinaryPrimitives.WriteInt32LittleEndian(entry[8..], pictures[i].Length);
            BinaryPrimitives.WriteInt32LittleEndian(entry[12..], start);
            start += pictures[i].Length;
        }
        return [.. head, .. pictures.SelectMany(picture => picture)];
    }
}
