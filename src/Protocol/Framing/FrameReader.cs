using System.Buffers.Binary;

namespace Orvane.Wire;

/// <summary>
/// Finds the frames in the bytes of one socket, however they were cut. It grows with the bytes that arrive, never with a length
/// that a header announces. For one thread at a time.
/// </summary>
public sealed class FrameReader(byte key = FrameFormat.DefaultKey, int maxBodyLength = FrameFormat.MaxBodyLength)
{
    byte[] buffer = [];
    int start;
    int end;

    public void Append(ReadOnlySpan<byte> received)
    {
        if (received.Length > buffer.Length - end || (start == end && buffer.Length > FrameFormat.KeptBufferLength))
            MakeRoom(received.Length);

        received.CopyTo(buffer.AsSpan(end));
        end += received.Length;
    }

    /// <summary>Takes the next whole frame and gives its unscrambled body, valid until the next <see cref="Append"/>.</summary>
    /// <exception cref="InvalidDataException">An impossible length: the stream is out of step for good, so close it.</exception>
    public bool TryRead(out ReadOnlyMemory<byte> body)
    {
        body = default;
        if (end - start < FrameFormat.HeaderLength)
            return false;

        int length = BinaryPrimitives.ReadInt32BigEndian(buffer.AsSpan(start));
        if (length < 0 || length > maxBodyLength)
            throw new InvalidDataException($"A frame announces {length} bytes.");

        if (end - start - FrameFormat.HeaderLength < length)
            return false;

        var bytes = buffer.AsMemory(start + FrameFormat.HeaderLength, length);
        FrameFormat.MakeXor(bytes.Span, key);
        start += FrameFormat.HeaderLength + length;
        body = bytes;
        return true;
    }

    /// <summary>Moves the unread bytes to the front, of a new buffer when this one is too small or needlessly large.</summary>
    void MakeRoom(int incoming)
    {
        var unread = buffer.AsSpan(start..end);
        int needed = unread.Length + incoming;
        if (needed > buffer.Length)
            buffer = new byte[Math.Max(needed, 2 * unread.Length)];
        else if (buffer.Length > FrameFormat.KeptBufferLength && needed <= FrameFormat.KeptBufferLength)
            buffer = new byte[FrameFormat.KeptBufferLength];

        unread.CopyTo(buffer);
        start = 0;
        end = unread.Length;
    }
}
