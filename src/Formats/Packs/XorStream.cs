using System.Numerics;
using System.Runtime.CompilerServices;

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
        int key = (int)(position % keys.Length);
        Span<byte> repeated = stackalloc byte[Vector<byte>.Count];
        if (repeated.Length % keys.Length == 0)
        {
            for (int i = 0; i < repeated.Length; i++)
                repeated[i] = keys[(key + i) % keys.Length];
            var mask = new Vector<byte>(repeated);
            for (; bytes.Length >= repeated.Length; bytes = bytes[repeated.Length..])
                (new Vector<byte>(bytes) ^ mask).CopyTo(bytes);
        }

        foreach (ref byte one in bytes)
        {
            one ^= keys[key];
            key = key + 1 == keys.Length ? 0 : key + 1;
        }
    }
}
