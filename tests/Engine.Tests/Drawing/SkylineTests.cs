/*
 * Fills one page with rectangles of random size until Skyline.Place returns null, then checks that
 * at least 80 percent of it is used.
 */
namespace Orvane.Tests;

public sealed class SkylineTests
{
    [Fact]
    public void PicturesOfMixedSizesFillAPageCloselyWithoutTouchingEachOther()
    {
        const int Side = 512;
        var random = new Random(1);
        var skyline = new Skyline(Side, Side);
        bool[,] taken = new bool[Side, Side];
        int filled = 0;
        for (int width = 8, height = 8; skyline.Place(width, height) is var (left, bottom);
            width = random.Next(4, 64), height = random.Next(4, 64))
        {
            for (int i = 0; i < width * height; i++)
            {
                // Counts i row by row through the rectangle; a place beyond the page fails too, by
                // an index out of range.
                Assert.False(taken[left + i % width, bottom + i / width]);
                taken[left + i % width, bottom + i / width] = true;
            }
            filled += width * height;
        }
        Assert.InRange(filled, Side * Side * 8 / 10, Side * Side);
    }
}
