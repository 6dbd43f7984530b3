namespace Orvane.Formats;

/// <summary>Narrows a range of numbers with each bit, and writes the leading bytes as soon as they are settled.</summary>
sealed class BitWriter(List<byte> target) : IBitCoder
{
    const uint Smallest = 1 << 24;

    ulong low;
    uint range = uint.MaxValue;

    /// <summary>The last settled byte, and how many of 255 follow it: a carry would still change them all.</summary>
    byte held;
    int pending;
    bool isBegun;

    public int Code(ref ushort chance, int bit)
    {
        uint share = (range >> IBitCoder.Precision) * chance;
        if (bit == 0)
        {
            range = share;
        }
        else
        {
            low += share;
            range -= share;
        }

        IBitCoder.Learn(ref chance, bit);
        for (; range < Smallest; range <<= 8)
            Shift();
        return bit;
    }

    public void Finish()
    {
        for (int i = 0; i <= sizeof(uint); i++)
            Shift();
    }

    void Shift()
    {
        int carry = (int)(low >> 32);
        byte top = (byte)(low >> 24);
        if (carry == 0 && top == byte.MaxValue)
        {
            pending++;
        }
        else
        {
            if (isBegun)
                target.Add((byte)(held + carry));
            for (; pending > 0; pending--)
                target.Add((byte)(byte.MaxValue + carry));
            held = top;
            isBegun = true;
        }
        low = (uint)low << 8;
    }
}
