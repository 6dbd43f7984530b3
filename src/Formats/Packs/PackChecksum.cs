using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Orvane.Formats;

/// <summary>The CRC-32C that ends a pack. It finds damage, at gigabytes a second; it does not stop forgery.</summary>
static class PackChecksum
{
    public const int Size = sizeof(uint);

    const int ChunkSize = 1 << 16;

    public static bool Holds(Stream pack) => Of(pack, pack.Length - Size) == new BinaryReader(pack).ReadUInt32();

    /// <summary>Of the stream's first bytes, after which it then stands.</summary>
    public static uint Of(Stream pack, long length)
    {
        byte[] buffer = new byte[ChunkSize];
        uint sum = uint.MaxValue;
        pack.Position = 0;
        for (long left = length; left > 0; left -= ChunkSize)
        {
            var chunk = buffer.AsSpan(0, (int)Math.Min(left, ChunkSize));
            pack.ReadExactly(chunk);
            sum = Add(sum, chunk);
        }
        return ~sum;
    }

    // It runs at the start, before the runtime would come round to optimising it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint Add(uint sum, ReadOnlySpan<byte> bytes)
    {
        for (; bytes.Length >= sizeof(ulong); bytes = bytes[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (byte rest in bytes)
            sum = BitOperations.Crc32C(sum, rest);
        return sum;
    }
}
