/*
 * Checks how single icons are packed into shared atlas pages. The constructor opens a pack of
 * icons and creates an atlas whose pages hold four slots, and Request queues icons whose sprites
 * are collected in the order they arrive. Nothing is placed until frames are stepped. The list
 * also keeps the sprites alive, which matters for the reuse of slots.
 */
namespace Orvane.Tests;

public sealed class DynamicAtlasTests : StoreTest
{
    readonly List<Sprite> sprites = [];
    readonly DynamicAtlas.Atlas atlas;

    public DynamicAtlasTests()
    {
        // Every icon gets its own colour, 0xFF000000 plus its number, so a pixel on the page tells
        // which icon was drawn there.
        var files = Enumerable.Range(0, 5)
            .ToDictionary(n => $"{n}.png", n => new Texture(1, 1, [0xFF000000 + (uint)n]).EncodePng());
        // At 129 pixels it is one wider than a slot.
        files["large.png"] = new Texture(129, 1).EncodePng();
        Assets.Open(Pack.InMemory("Icons", files));
        // A page of 256 by 256 with slots of 128 has 2 x 2 = 4 places, which is also the number of
        // tasks for one frame.
        atlas = DynamicAtlas.Get()!.CreateAtlas("test", DynamicAtlas.Size.X_256, 128, 128, maxTaskInFrame: 4);
    }

    [Fact]
    public void IconsFillTheColumnsAndThenANewPageAFewInEachFrame()
    {
        Request("0", "1", "2", "3", "4");
        WebStub.StepUntil(() => sprites.Count > 0);
        // Four sprites arrive in the same frame; the fifth waits for a later one.
        Assert.Equal(4, sprites.Count);
        Stage.Step(2);

        // Slots fill a column upwards before moving right. The fifth icon finds the page full and
        // starts at (0, 0) on the next.
        Assert.Equal([new(0, 0), new(0, 128), new(128, 0), new(128, 128), new Vector2(0, 0)], sprites.Select(s => s.Area.Min));
        Assert.Equal("DAtlas_test_1", sprites[4].Texture.Name);
        // Areas count y from the bottom but pixels are stored from the top row, so the slot at
        // (128, 0) has its lowest row at 255 and starts at index 255 * 256 + 128.
        Assert.Equal(0xFF000002, sprites[2].Texture.Pixels[255 * 256 + 128]);
    }

    [Fact]
    public void AnIconIsPlacedOnceAndOneThatFailsTakesNoSlot()
    {
        Request("large", "missing", "0", "0");
        Stage.Step(4);
        Request("0");

        // Three requests for "0" share one sprite. The two failures never call back and leave the
        // first slot free, as the sprite sits at zero.
        Assert.Equal((3, Vector2.Zero), (sprites.Count, Assert.Single(sprites.Distinct()).Area.Min));
        Assert.Equal(2, TakeErrors().Count());
    }

    [Fact]
    public void TheSlotOfASpriteThatNobodyHoldsIsUsedAgain()
    {
        Request("0", "1", "2", "3");
        Stage.Step(4);
        // The sprite of icon 1 loses its last holders here: the list lets go first, then the
        // atlas, and the collection makes that visible. Without any one of these steps the slot
        // would still count as taken.
        sprites.RemoveAt(1);
        atlas.ClearReferences();
        GC.Collect();

        Request("4");
        Stage.Step(4);

        // Icon 4 gets the freed slot of icon 1 at (0, 128) on the first page, and no second page
        // is begun.
        Assert.Equal(("DAtlas_test_0", new Vector2(0, 128)), (sprites[^1].Texture.Name, sprites[^1].Area.Min));
    }

    void Request(params string[] names)
    {
        foreach (string name in names)
            atlas.AddTask($"Icons/{name}.png", sprite => sprites.Add(sprite!));
    }
}
