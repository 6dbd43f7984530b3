/*
 * Checks the framing of packets in a byte stream: four bytes of length, highest first, then the
 * scrambled body. FrameWriter makes the frames, and FrameReader collects pieces through Append and
 * hands out bodies through TryRead until it returns false.
 */
namespace Orvane.Tests;

public class FrameTests
{
    [Fact]
    public void TheLengthIsPlainAndTheBodyScrambled() =>
        Assert.Equal(Bytes.Of("00000005 F7 99 4D F9 FF"), new FrameWriter(0xFF).Encode(Packet.Of(new Ping())).ToArray());

    [Fact]
    public void AWrappedRecordMakesTheFrameOfItsPacket()
    {
        var record = new Test { text = new string('x', 300) };
        var writer = new FrameWriter();
        Assert.Equal(writer.Encode(Packet.Of(record, 7)).ToArray(), writer.Wrap(record, 7).ToArray());
        Assert.Equal(writer.Encode(Packet.Of(new Ping())).ToArray(), writer.Wrap(new Ping()).ToArray());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(81_920)]
    [InlineData(1_000_000)]
    public void FramesAreFoundHoweverTheBytesAreCut(int cut)
    {
        string[] texts = ["one", "", new string('x', 300_000), "after the large one"];
        var writer = new FrameWriter();
        var stream = texts.SelectMany(text => writer.Encode(Packet.Of(new Test { text = text })).ToArray());
        var reader = new FrameReader();
        var read = new List<string>();

        foreach (byte[] piece in stream.Chunk(cut))
        {
            reader.Append(piece);
            // One piece may hold several frames or just part of one: a cut of 1 splits even the
            // length, a cut of 1,000,000 delivers all four at once.
            while (reader.TryRead(out var body))
                read.Add(WireCodec.Decode<Packet>(body).Get<Test>()!.text);
        }

        Assert.Equal(texts, read);
    }

    [Theory]
    [InlineData("FFFFFFFF")]
    [InlineData("7FFFFFFF")]
    [InlineData("02000001")]
    public void AnImpossibleLengthIsRefused(string header)
    {
        var reader = new FrameReader();
        reader.Append(Bytes.Of(header));

        Assert.Throws<InvalidDataException>(() => reader.TryRead(out _));
    }

    [Fact]
    public void NeitherLongTrafficNorAnAnnouncedLengthTakesMemory()
    {
        byte[] traffic = Bytes.Of(string.Concat(Enumerable.Repeat("00000003 010203", 7000)) + "02000000");
        var reader = new FrameReader();
        int frames = 0;
        // Read after the traffic has been built, so what counts is the reader's own memory. It
        // must stay within 10,000 bytes for 49,000 bytes of frames and an announced 32 MiB.
        long before = GC.GetAllocatedBytesForCurrentThread();

        for (int at = 0; at < traffic.Length; at += 100)
        {
            reader.Append(traffic.AsSpan(at, Math.Min(100, traffic.Length - at)));
            while (reader.TryRead(out _))
                frames++;
        }

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
        Assert.Equal(7000, frames);
    }
}
