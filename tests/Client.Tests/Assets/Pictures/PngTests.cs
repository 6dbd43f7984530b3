/*
 * Checks how PNG pictures are encoded, read back, decoded and refused. Whole files go through
 * Load, which hands them to the TextureManager and steps the stage until the callback answers.
 * Single filters and sizes go through Header and Decode, which build a header and a compressed
 * pixel stream by hand and give them straight to the decoder.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Orvane.Tests;

public sealed class PngTests : StageTest
{
    [Fact]
    public void APictureOfTheImageLibraryComesOutPixelForPixel()
    {
        var random = new Random(1);
        var picture = new Texture(97, 131, [.. Enumerable.Range(0, 97 * 131).Select(i => (uint)(i * 773 + random.Next(9)))]);
        byte[] file = picture.EncodePng();
        var reader = new PNGFileAccess(file);
        var first = reader.ReadChunk();

        Assert.True(first.CheckCRC() && new PNGImageHeader(first).IsPlainRgba);
        Assert.Equal(picture.Pixels, Load(file)!.Pixels);
        Assert.Null(Load(file[..(file.Length / 2)]));
    }

    [Theory]
    [InlineData(1, 7, 8)]
    [InlineData(2, 1, 11)]
    [InlineData(3, 132, 72)]
    [InlineData(4, 1, 2)]
    [InlineData(5, 7, 1)]
    public void EachFilterIsUndone(byte filter, byte left, byte right)
    {
        // Sums wrap at 256: filter 2 gives 250 + 7 = 257, so 1. Filter 3 adds the halved sum of
        // left and above: 7 + 125 = 132, then 1 + (132 + 10) / 2 = 72. The unknown filter 5 leaves
        // bytes as they are.
        byte[] above = filter == 4 ? [250, 250] : [250, 10];

        Assert.Equal([.. above, left, right], Decode(Header(2, 2), [0, .. above, filter, 7, 1]));
    }

    /// <summary>
    /// The last case needs two rows of three bytes, filter byte included, but gets only one. Header
    /// is called inside the lambda, so a refusal by the header or by the decoder counts.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(8193, 1, 0)]
    [InlineData(8192, 8192, 6)]
    [InlineData(2, 2, 0)]
    public void WhatIsTooLargeOrCutOffIsRefused(int width, int height, byte colorType) =>
        Assert.ThrowsAny<PNGException>(() => Decode(Header(width, height, colorType), [0, 1, 2]));

    [Fact]
    public void AWrongSignatureIsNamedByItsPosition() => Assert.Equal(
        "Incorrect header byte at position 4",
        Assert.Throws<PNGHeaderException>(() => new PNGFileAccess([137, 80, 78, 71, 0])).Message);

    [Theory]
    [InlineData("424D", TextureManager.ImageFormat.bmp)]
    [InlineData("42", TextureManager.ImageFormat.unknown)]
    [InlineData("FFD8FFE1", TextureManager.ImageFormat.jpeg)]
    [InlineData("89504E470D0A1A0AFFFFFFFF49484452", TextureManager.ImageFormat.png)]
    public void TheFirstBytesTellTheFormatButMakeNoPicture(string hex, TextureManager.ImageFormat format)
    {
        byte[] bytes = Convert.FromHexString(hex);

        Assert.Equal((format, null), (TextureManager.GetImageFormat(bytes), Load(bytes)));
    }

    static Texture? Load(byte[] file)
    {
        // A list tells "answered with null" from "not answered yet", which a plain variable could
        // not.
        List<Texture?> answers = [];
        TextureManager.LoadImageAsync(null, file, answers.Add);
        WebStub.StepUntil(() => answers.Count > 0);
        return answers[0];
    }

    static PNGImageHeader Header(int width, int height, byte colorType = 0)
    {
        byte[] data = [.. new byte[8], 8, colorType, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(data, width);
        BinaryPrimitives.WriteInt32BigEndian(data.AsSpan(4), height);
        return new(new PNGChunk([.. "IHDR"u8], data, 0));
    }

    /// <summary>Each byte of the stream comes in a block of its own.</summary>
    static byte[] Decode(PNGImageHeader header, byte[] rows)
    {
        var packed = new MemoryStream();
        // The stream must be closed before packed is read, because closing writes the last block
        // and the checksum.
        using (var deflater = new ZLibStream(packed, CompressionLevel.Optimal))
            deflater.Write(rows);
        var decoder = new PNGImageDataDecoder();
        foreach (byte next in packed.ToArray())
            decoder.Accumulate([next]);
        return decoder.DecodeToByteRGBA(header);
    }
}
