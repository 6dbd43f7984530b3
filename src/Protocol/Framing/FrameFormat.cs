namespace Orvane.Wire;

/// <summary>
/// The form of a message on a socket: the body's length in four bytes, highest first, then the body, an encoded
/// <see cref="Packet"/> with every byte XORed with a key. The key hides nothing from anybody who looks.
/// </summary>
public static class FrameFormat
{
    public const int HeaderLength = sizeof(int);
    public const int MaxBodyLength = 32 * 1024 * 1024;
    public const byte DefaultKey = 0x5A;

    /// <summary>A buffer that one large frame has grown beyond this is given up afterwards.</summary>
    internal const int KeptBufferLength = 16 * 1024;

    /// <summary>Scrambles in place, or unscrambles: it is the same operation.</summary>
    public static void MakeXor(Span<byte> body, byte key)
    {
        foreach (ref byte value in body)
            value ^= key;
    }
}
