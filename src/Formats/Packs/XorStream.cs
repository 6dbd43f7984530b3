using System.Numerics;
using System.Runtime.CompilerServices;

using System.Runtime.InteropServices;

namespace Orvane.Formats;

/// <summary>
/// Scrambles and unscrambles a stream with a repeating key. The key byte follows the position, so seeking is free.
/// </summary>
public sealed class XorStream(Stream baseStream, byte[] keys) : Stream
{
    public override bool CanRead => baseStream.CanRead;

    public override bool CanSeek => baseStream.CanSeek;

    public override bool CanTimeout => baseStream.CanTimeout;

    public override bool CanWrite => baseStream.CanWrite;

    public override long Length => baseStream.Length;

    public override long Position { get => baseStream.Position; set => baseStream.Position = value; }

    public override int ReadTimeout { get => baseStream.ReadTimeout; set => baseStream.ReadTimeout = value; }

    public override int WriteTimeout { get => baseStream.WriteTimeout; set => baseStream.WriteTimeout = value; }

    public override void Flush() => baseStream.Flush();

    public override long Seek(long offset, SeekOrigin origin) => baseStream.Seek(offset, origin);

    public override void SetLength(long value) => baseStream.SetLength(value);

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override int Read(Span<byte> buffer)
    {
        long start = Position;
        int read = baseStream.Read(buffer);
        Apply(buffer[..read], start);
        return read;
    }

    public override void Write(byte[] buffer, int offset, int count) => Write(buffer.AsSpan(offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        byte[] scrambled = buffer.ToArray();
        Apply(scrambled, Position);
        baseStream.Write(scrambled);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            baseStream.Dispose();
        base.Dispose(disposing);
    }

    // Every byte of every sound passes here at the start, before the runtime would come round to optimising it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Apply(Span<byte> bytes, long position)
    {
        // A whole number of keys fills a vector, so that every vector of the bytes takes the same mask.
        Span<byte> pattern = stackalloc byte[Vector<byte>.Count];
        for (int i = 0; i < pattern.Length; i++)
            pattern[i] = keys[(position + i) % keys.Length];

        var mask = new Vector<byte>(pattern);
        var vectors = pattern.Length % keys.Length == 0 ? MemoryMarshal.Cast<byte, Vector<byte>>(bytes) : [];
        foreach (ref var vector in vectors)
            vector ^= mask;
        for (int i = vectors.Length * pattern.Length; i < bytes.Length; i++)
            bytes[i] ^= keys[(position + i) % keys.Length];
    }
}
