/*
 * Checks the store of rasterised pictures and the choice of the sizes they are made at. An atlas
 * is first driven directly with tiny pages, then through a painter until it has thrown out the
 * glyphs of a text. The sizes are tested alone, frame after frame.
 */
namespace Orvane.Tests;

public sealed class AtlasTests : PictureTest
{
    [Fact]
    public void AFullAtlasEmptiesThePageUnusedForLongestButNeverOneInUse()
    {
        var atlas = new Atlas(pageWidth: 64, pageHeight: 64, maxPages: 2);
        // Two squares of 48 do not fit on a page of 64, so each name takes a page of its own.
        void Add(int name) => atlas.Add(new AtlasKey(null, name), new(0, 0, 48, 48), _ => { });
        bool Has(int name) => atlas.TryGet(new AtlasKey(null, name), out _);

        Add(1);
        Add(2);
        atlas.BeginPicture();
        Assert.True(Has(1));
        // Looking up 1 after BeginPicture marks its page as used, so 3 takes the page of 2. Now
        // both pages are in use, and 4 opens a third beyond maxPages rather than spoil the
        // picture.
        Add(3);
        Assert.Equal((true, false, 2), (Has(1), Has(2), atlas.Pages.Count));
        Add(4);
        Assert.Equal((true, true, 3), (Has(1), Has(3), atlas.Pages.Count));
    }

    [Fact]
    public void ATextWhoseGlyphsWereThrownOutLooksTheSameAgain()
    {
        var text = new TextBlock { Text = "Kept 한글" };
        Texture Shown() => Painted(80, 24, painter => text.Draw(painter, new Rect(0, 0, 80, 24), Color.White));

        var before = Shown();
        int generation = 0, first = 0;
        Painted(1, 1, painter => first = painter.Atlas.Generation);

        // Each of these takes half a page; more than twice as many as there are room for leave none untouched.
        for (int i = 0; i < 14; i++)
        {
            var blot = new Shape(Vector2.One, canvas => canvas.Clear(SkiaSharp.SKColors.Red));
            Painted(1, 1, painter =>
            {
                painter.Draw(blot, new Rect(0, 0, 1000, 1000), Color.White);
                generation = painter.Atlas.Generation;
            });
        }

        Assert.True(generation - first >= 3);
        Assert.Equal(before.Pixels, Shown().Pixels);
    }

    [Fact]
    public void ATextThatGrowsIsRasterisedAtFewSizesAndIsCrispAgainAtRest()
    {
        var scale = new RasterScale();
        float[] chosen = [.. Enumerable.Range(0, 61).Select(frame => scale.Follow(1 + frame / 120f))];
        Assert.InRange(chosen.Distinct().Count(), 2, 4);
        // The last frame above already asked for 1.5, so asking again means rest, where the size
        // must be exact.
        Assert.Equal(1.5f, scale.Follow(1.5f));
    }
}
