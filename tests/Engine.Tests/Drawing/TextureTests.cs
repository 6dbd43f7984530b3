/*
 * Checks that textures survive PNG encoding and decoding exactly, that decoded pictures take
 * little memory where their pixels allow it, and that Paste clips at the edges.
 */
namespace Orvane.Tests;

public sealed class TextureTests
{
    [Fact]
    public void APngComesBackPixelForPixelAndHalfAOneNotAtAll()
    {
        var texture = new Texture(2, 2, [0xFF0000FF, 0x80FF8001, 0x01020304, 0xFFFFFFFF]);
        byte[] file = texture.EncodePng();
        Assert.Equal(texture.Pixels, Texture.Decode(file)!.Pixels);
        Assert.Null(Texture.Decode(file.AsSpan(0, file.Length / 2)));
        Assert.Null(Texture.Decode([]));
    }

    [Fact]
    public void AMostlyClearPictureIsKeptSmallAndLosesNothing()
    {
        var sheet = new Texture(301, 203);
        // The indices lie on both sides of a multiple of 16 and at the very end; 301 x 203 is
        // 61103 pixels, which 16 does not divide.
        foreach (int index in new[] { 0, 15, 16, 17, 4000, sheet.Pixels.Length - 1 })
            sheet.Pixels[index] = 0xFF000000 + (uint)index;
        byte[] file = sheet.EncodePng();

        long before = GC.GetAllocatedBytesForCurrentThread();
        var decoded = Texture.Decode(file)!;
        // Allows one byte for each pixel, a quarter of the plain four. Pixels is read only after
        // measuring, so that what reading it allocates is not counted.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, sheet.Pixels.Length);
        Assert.Equal(sheet.Pixels, decoded.Pixels);
    }

    [Theory]
    [InlineData(255, 128, true)]
    [InlineData(256, 128, false)]
    [InlineData(200, 1100, false)]
    public void PixelArtIsKeptSmallAndWhatHasTooManyColoursOrNoRepeatsWhole(int colors, int side, bool isCompact)
    {
        var random = new Random(1);
        var picture = new Texture(side, side);
        // The first pixels take each colour once, so the number of colours is exact and not left
        // to chance.
        for (int i = 0; i < picture.Pixels.Length; i++)
            picture.Pixels[i] = 0xFF000000 + (uint)(i < colors ? i : random.Next(colors));

        Assert.Equal(isCompact, CompactPixels.Of(picture.Pixels) != null);
        Assert.True(picture.Pixels.AsSpan().SequenceEqual(Texture.Decode(picture.EncodePng())!.Pixels));
    }

    [Theory]
    [InlineData(0, 0, new uint[] { 0, 0, 0, 1, 2, 0, 3, 4, 0 })]
    [InlineData(-1, 2, new uint[] { 4, 0, 0, 0, 0, 0, 0, 0, 0 })]
    [InlineData(5, 0, new uint[] { 0, 0, 0, 0, 0, 0, 0, 0, 0 })]
    public void PastingCountsFromTheLowerLeftAndStaysInside(int x, int y, uint[] expected)
    {
        // Rows are stored from the top. At (-1, 2) only the 4, lower right in the pasted picture,
        // falls inside, at the upper left.
        var texture = new Texture(3, 3);
        texture.Paste(new Texture(2, 2, [1, 2, 3, 4]), x, y);
        Assert.Equal(expected, texture.Pixels);
    }
}
