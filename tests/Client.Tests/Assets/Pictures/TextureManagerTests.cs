/*
 * Checks how the TextureManager brings pictures to Image components from the web, from packs and
 * from its cache. A WebStub answers with a 200 by 100 picture unless a test replaces its Answer.
 * Downloads finish only while the stage is stepped, so tests wait with StepUntil before they look
 * at a sprite.
 */
namespace Orvane.Tests;

public sealed class TextureManagerTests : StoreTest
{
    readonly WebStub server = new(_ => new Texture(200, 100).EncodePng());

    static TextureManager Manager => TextureManager.Get();

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void OneDownloadGivesEachWaiterItsShapeAndIsThenCached()
    {
        // Both first images ask before the answer is in and must share one request. The square is
        // cut from the middle: (200 - 100) / 2 = 50. No step follows the third call, so its sprite
        // has to come from the cache at once.
        var whole = NewImage();
        var square = NewImage();
        var later = NewImage();
        whole.LoadImage(server.Address + "a");
        square.LoadImage(server.Address + "a", square: true);
        WebStub.StepUntil(() => square.Sprite != null);
        later.LoadImage(server.Address + "a", square: true);

        Assert.Equal((new Rect(0, 0, 200, 100), new Rect(50, 0, 100, 100)), (whole.Sprite!.Area, square.Sprite!.Area));
        Assert.Same(square.Sprite, later.Sprite);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void ALatePictureLeavesAnImageAloneThatHasMovedOn()
    {
        var changed = NewImage();
        var cancelled = NewImage();
        var destroyed = NewImage();
        var waiting = NewImage();
        foreach (var image in new[] { changed, cancelled, destroyed, waiting })
            image.LoadImage(server.Address + "a");
        changed.LoadImage("");
        Manager.CancelLoad(cancelled);
        destroyed.Object.DestroyNow();

        // The fourth image proves that the picture did arrive; without it, the nulls below would
        // show nothing.
        WebStub.StepUntil(() => waiting.Sprite != null);

        Assert.Equal([Manager.spriteDefault, null, null], new[] { changed.Sprite, cancelled.Sprite, destroyed.Sprite });
    }

    [Theory]
    [InlineData("{0}gone")]
    [InlineData("{0}gif")]
    [InlineData("file://{1}")]
    [InlineData("res://Pictures/img_preview.png")]
    public void ThePreviewStandsInForWhatIsNoPictureFromTheWeb(string address)
    {
        string local = Path.Combine(ContentFolders.WorkingCopy!.Sources, "builtin", "img_preview.png");
        server.Answer = path => path == "/gif" ? [.. "GIF89a"u8] : null;
        var image = NewImage();

        image.LoadImage(string.Format(address, server.Address, local));
        WebStub.StepUntil(() => image.Sprite != null);

        // The very same object is asked for, so a sprite freshly loaded from the preview's own
        // file would fail.
        Assert.Same(Manager.spriteDefault, image.Sprite);
    }

    [Fact]
    public void APictureMissingFromThePacksIsLookedForAgain()
    {
        var image = NewImage();
        var stopgap = new Sprite(new Texture(1, 1));
        image.LoadImage("patchRes://Image/a.png", failSprite: stopgap);
        // The pack is not open yet, so the stopgap shows at once. That miss must not be
        // remembered, or the second call would bring the stopgap again.
        Assert.Same(stopgap, image.Sprite);

        Open("Image", ("a.png", new Texture(8, 4)));
        image.LoadImage("patchRes://Image/a.png", failSprite: stopgap);

        Assert.Equal(8, image.Sprite!.Texture.Width);
    }

    static Image NewImage() => new SceneObject("Image").Add<Image>();
}
