/*
 * Finds each bit by repeating the arithmetic of BitWriter: range is the width of the current
 * interval, and offset is where the file's number lies in it. Rewind has to run before the first
 * Code, as it loads the first four bytes. The caller must pass the same chances in the same order
 * as the writer did.
 */
namespace Orvane.Formats;

/// <summary>Reads what <see cref="BitWriter"/> has written. Past the end there are zeros, so a cut file only sounds wrong.</summary>
sealed class BitReader(byte[] source, int start) : IBitCoder
{
    const uint Smallest = 1 << 24;

    int position;
    uint range, offset;

    public void Rewind()
    {
        position = start;
        range = uint.MaxValue;
        offset = 0;
        for (int i = 0; i < sizeof(uint); i++)
            offset = offset << 8 | Next();
    }

    public int Code(ref ushort chance, int bit = 0)
    {
        uint share = (range >> IBitCoder.Precision) * chance;
        bit = offset < share ? 0 : 1;
        if (bit == 0)
        {
            range = share;
        }
        else
        {
            offset -= share;
            range -= share;
        }

        IBitCoder.Learn(ref chance, bit);
        // Keeps range at 2^24 or more, so that range >> 12 is at least 4096 for the next share.
        for (; range < Smallest; range <<= 8)
            offset = offset << 8 | Next();
        return bit;
    }

    byte Next() => position < source.Length ? source[position++] : (byte)0;
}
