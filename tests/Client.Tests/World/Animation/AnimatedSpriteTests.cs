/*
 * Drives a sprite player over small generated sheets and reads back which frame shows as time
 * passes. The constructor puts the player beside a renderer and gives it a sheet; a test then
 * starts an action and compares a string of frame digits from Watch, which advances the stage. The
 * sheets have a four-frame "walk" and a one-frame "still".
 */
namespace Orvane.Tests;

public class AnimatedSpriteTests : StoreTest
{
    readonly SpriteRenderer renderer;
    readonly AnimatedSprite player;

    public AnimatedSpriteTests()
    {
        renderer = new SceneObject().Add<SpriteRenderer>();
        player = renderer.Object.Add<AnimatedSprite>();
        player.resSprite = Sheet("first", delay: 100);
    }

    /// <summary>
    /// A shot's X equals its index in the walk, so the area's X tells the frame.
    /// </summary>
    int Frame => (int)renderer.Sprite!.Area.X;

    /// <summary>
    /// Zero passes play like one. Two passes of four frames fill eight tenths, and the last frame
    /// then stays.
    /// </summary>
    [Theory]
    [InlineData(0, "0123333333")]
    [InlineData(1, "0123333333")]
    [InlineData(2, "0123012333")]
    [InlineData(AnimatedSprite.Endless, "0123012301")]
    public void ItPlaysItsPassesAndRestsOnTheLastFrame(int loops, string frames)
    {
        player.Play("walk", loops);

        Assert.Equal(frames, Watch(frames.Length));
    }

    [Fact]
    public void AMissingActionLeavesThePictureAsItWas()
    {
        Assert.True(player.Play("still", AnimatedSprite.Endless));
        Assert.False(player.Play("nothing", AnimatedSprite.Endless));

        // "still" shows shot 1, and the failed Play leaves that picture while the length drops to
        // 0.
        Assert.Equal(("11", 0), (Watch(2), player.animationLength));
    }

    [Fact]
    public void AfterAStopOnlyAResetWakesTheSameAction()
    {
        player.defaultIdx = 2;
        player.Play("walk", AnimatedSprite.Endless);
        player.Stop();

        Assert.True(player.Play("walk", AnimatedSprite.Endless));
        // Stop shows defaultIdx, and Play of the same action returns true without leaving it.
        Assert.Equal("22", Watch(2));
        player.Reset();
        Assert.Equal("01", Watch(2));
    }

    [Theory]
    [InlineData(true, "012")]
    [InlineData(false, "000")]
    public void AnotherSheetGoesOnPlayingOrStanding(bool isPlaying, string frames)
    {
        player.Play("walk", AnimatedSprite.Endless);
        Watch(2);
        if (!isPlaying)
            player.Stop();

        player.resSprite = Sheet("second", delay: 100);

        // A playing action starts over from frame 0 on the new sheet; a stopped one stands on its
        // frame 0.
        Assert.Equal((frames, "second"), (Watch(3), renderer.Sprite!.Texture.Name));
    }

    [Fact]
    public void FramesWithoutLengthAndLoopsWithoutFramesDoNoHarm()
    {
        using var log = new LogCapture();
        renderer.Object.Add<EasySprite>();
        player.resSprite = Sheet("instant", delay: 0);
        player.Play("walk", 1);

        // With no delay the whole pass is over at the first look.
        Assert.Equal("3", Watch(1));
        Assert.Empty(log.Errors);
    }

    static ResourceSprite Sheet(string name, int delay)
    {
        SheetShot[] shots = [.. Enumerable.Range(0, 4).Select(x => new SheetShot(x, 0, 1, 1, 0, 0))];
        var descriptor = new SheetDescriptor(name + ".png", [new("walk", delay, shots), new("still", delay, [shots[1]])]);
        Open(name, (name + ".png", new Texture(4, 1)), (name + ".txt", descriptor.ToJson()));
        ResourceSprite.ClearCache();
        return ResourceSprite.Load(name);
    }

    /// <summary>The frame in the middle of each tenth of a second.</summary>
    string Watch(int tenths) => string.Concat(Enumerable.Range(0, tenths).Select(_ =>
    {
        // Looking halfway through a 100 ms frame keeps the reading away from the moment of change.
        Stage.Play(0.05);
        int seen = Frame;
        Stage.Play(0.05);
        return seen;
    }));
}
