namespace Orvane.Practice;

/// <summary>What the server can do to its frames. A sound client shrugs off all but the last.</summary>
public enum Rubbish
{
    None,

    /// <summary>Every byte is sent by itself.</summary>
    SingleBytes,

    /// <summary>A frame of a message type that does not exist.</summary>
    UnknownType,

    /// <summary>A frame whose envelope is sound and whose record is cut short.</summary>
    BrokenRecord,

    /// <summary>A frame that is no envelope at all.</summary>
    Noise,

    /// <summary>A header that announces more than a frame may hold, after which the stream is lost.</summary>
    HugeLength,
}

/// <summary>Makes the <see cref="Rubbish"/>.</summary>
static class RubbishExtensions
{
    public static void Enqueue(this Rubbish rubbish, Peer peer, byte[] frame, double due, byte key)
    {
        if (rubbish == Rubbish.SingleBytes)
        {
            for (int i = 0; i < frame.Length; i++)
                peer.Enqueue(frame.AsMemory(i, 1), due);
            return;
        }

        if (rubbish != Rubbish.None)
            peer.Enqueue(rubbish.ToBytes(key), due);
        peer.Enqueue(frame, due);
    }

    public static byte[] ToBytes(this Rubbish rubbish, byte key) => rubbish switch
    {
        // Field 1, the type, is 105.
        Rubbish.UnknownType => Frame([0x08, 105], key),

        // The type is 142, UnitJoined; field 142 holds two bytes, which begin a unit of nine.
        Rubbish.BrokenRecord => Frame([0x08, 0x8E, 0x01, 0xF2, 0x08, 2, 0x0A, 9], key),
        Rubbish.Noise => Frame([0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF], key),
        Rubbish.HugeLength => [0x7F, 0xFF, 0xFF, 0xFF],
        _ => [],
    };

    static byte[] Frame(byte[] body, byte key)
    {
        FrameFormat.MakeXor(body, key);
        return [0, 0, 0, (byte)body.Length, .. body];
    }
}
