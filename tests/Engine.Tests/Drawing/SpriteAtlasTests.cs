namespace Orvane.Tests;

public sealed class SpriteAtlasTests : PictureTest
{
    static readonly Rect Whole = new(0, 0, 4, 2);

    [Fact]
    public void SpritesOfManySheetsAndPalettesKeepTheirPlacesAndShareOneCall()
    {
        var place = new Sprite(Pixels("WWWW", "WWWW"));
        var (hat, coat, clear) = (Pixels("..R.", "...."), Pixels("....", "RG.."), Pixels("....", "...."));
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

        Assert.Equal(["KKRKKKKK", "RGKKKKGB"], Letters(picture));
        Assert.Equal(1, Renderer.DrawCalls);
    }

    [Fact]
    public void ATrimmedSpriteKeepsItsPlaceBetweenFourCorners()
    {
        var sprite = new Sprite(Pixels(".R", ".."));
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

    [Fact]
    public void AFullAtlasServesThePictureUnderWayAndThenStartsAfresh()
    {
        var atlas = new SpriteAtlas(pageSide: 16, mostPages: 1);
        var sheets = Enumerable.Range(0, 8).Select(_ => Pixels("RRRR", "RRRR", "RRRR")).ToList();

        var before = sheets.ConvertAll(sheet => atlas.Get(sheet, new Rect(0, 0, 4, 3), null).Page!);
        Assert.DoesNotContain(before, page => page.IsDestroyed);
        atlas.BeginPicture();

        Assert.All(before, page => Assert.True(page.IsDestroyed));
        Assert.False(atlas.Get(sheets[0], new Rect(0, 0, 4, 3), null).Page!.IsDestroyed);
    }
}
