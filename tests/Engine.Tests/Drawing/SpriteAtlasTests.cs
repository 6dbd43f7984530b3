/*
 * Checks that sprites copied into the shared pages of a SpriteAtlas look as if drawn from their
 * own textures, and that pages are reused in time. The first three tests paint through Painted and
 * compare letters, top row first. The last one calls the atlas directly, where BeginPicture marks
 * the passing of pictures.
 */
namespace Orvane.Tests;

public sealed class SpriteAtlasTests : PictureTest
{
    static readonly Rect Whole = new(0, 0, 4, 2);

    [Fact]
    public void SpritesOfManySheetsAndPalettesKeepTheirPlacesAndShareOneCall()
    {
        var place = new Sprite(Pixels("WWWW", "WWWW"));
        var hat = Pixels("..R.", "....");
        var coat = Pixels("....", "RG..");
        var clear = Pixels("....", "....");
        var dyed = new Material { Texture = coat };
        dyed.SwapPalette([Color.Red], [Color.Blue]);

        var picture = Painted(8, 2, painter =>
        {
            foreach (var (material, rect) in new[]
            {
                (new Material { Texture = hat }, Whole), (new Material { Texture = clear }, Whole),
                (new Material { Texture = coat }, Whole), (dyed, new Rect(8, 0, -4, 2)),
            })
            {
                painter.Material = material;
                painter.DrawPacked(place, rect, Color.White);
            }
        });

        // The hat's R is at x 2 of the upper row, the coat's R and G at 0 and 1 of the lower. The
        // dyed coat has a negative width from x 8, so its first pixel, now blue, lands at 7 and
        // its G at 6.
        Assert.Equal(["KKRKKKKK", "RGKKKKGB"], Letters(picture));
        Assert.Equal(1, Renderer.DrawCalls);
    }

    [Fact]
    public void ATrimmedSpriteKeepsItsPlaceBetweenFourCorners()
    {
        var sprite = new Sprite(Pixels(".R", ".."));
        // The lower left corner is given at x 4, so the R of the upper right, doubled in width,
        // must show at x 0 and 1.
        var mirrored = new Quad(new(4, 0), new(0, 0), new(0, 2), new(4, 2), default);

        Assert.Equal(["RRKK", "KKKK"], Letters(Painted(4, 2, painter => painter.Draw(sprite, mirrored, Color.White))));
    }

    [Fact]
    public void ASheetThatChangesOrGoesDoesNotLiveOnInItsCopy()
    {
        var sprite = new Sprite(Pixels("R"));
        string Shown() => Letters(Painted(1, 1, painter => painter.DrawPacked(sprite, new Rect(0, 0, 1, 1), Color.White)))[0];
        Assert.Equal("R", Shown());

        sprite.Texture.Paste(Pixels("G"), 0, 0);
        Assert.Equal("G", Shown());
        sprite.Texture.Destroy();
        Assert.Equal("K", Shown());
    }

    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(4, 1, true)]
    [InlineData(12, 3, true)]
    public void AFullAtlasServesThePictureUnderWayAndLaterStartsAfreshOnItsFirstPage(int sprites, int pages, bool startsAfresh)
    {
        var atlas = new SpriteAtlas(pageWidth: 20, pageHeight: 20);
        var area = new Rect(0, 0, 16, 2);
        // The sheets look alike but are separate textures, so each takes a place of its own:
        // twelve need three pages.
        var sheets = Enumerable.Range(0, sprites).Select(_ => Pixels(new string('R', 16), new string('R', 16))).ToList();
        var before = sheets.ConvertAll(sheet => atlas.Get(sheet, area, null));
        atlas.BeginPicture();
        Assert.Equal(before[^1], atlas.Get(sheets[^1], area, null));
        Assert.Equal(pages, before.Select(sprite => sprite.Page).Distinct().Count(page => !page!.IsDestroyed));

        for (int picture = 0; picture < SpriteAtlas.FewestPicturesBetweenStarts; picture++)
            atlas.BeginPicture();

        var newcomer = atlas.Get(Pixels(new string('G', 16), new string('G', 16)), area, null);
        // A fresh start gives the newcomer the very place that the first sprite had.
        Assert.Equal(startsAfresh, newcomer == before[0]);
        Assert.Same(before[0].Page, Assert.Single(before.Select(sprite => sprite.Page).Distinct(), page => !page!.IsDestroyed));
    }
}
