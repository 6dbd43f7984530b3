/*
 * Scenes are loaded and followed through TerrainTest and then drawn off screen, so that ground,
 * water, night, light and shadow are judged by pixels or bounds. Middle captures the whole stage
 * and reads its centre, so a test first brings what it measures there with Follow. The last test
 * counts garbage instead of looking at a picture.
 */
namespace Orvane.Tests;

public sealed class WorldPictureTests : TerrainTest
{
    readonly OffscreenRenderer renderer = new();

    public override void Dispose()
    {
        renderer.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(99)]
    [InlineData(100)]
    public void TheGroundHasNoSeamOrHoleAfterAnyJumpZoomOrResize(int side)
    {
        Load(Open(side, side));
        // Seeding with the side repeats the same jumps on each run, so a failure can be replayed.
        var random = new Random(side);
        for (int i = 0; i < 24; i++)
        {
            if (i % 2 == 0)
            {
                Follower.zoom = 0.5f + random.NextSingle();
                Window.Size = new Vector2(random.Next(300, 1100), random.Next(200, 300));
            }
            Follow(random.NextSingle() * 3200, random.NextSingle() * 3200);

            // One distinct colour over the entire capture is the proof: a seam or a hole would add
            // a second.
            Assert.Equal([ColorOfCell(0).Packed], renderer.Capture(Stage).Pixels.Distinct());
        }
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 1)]
    public void WaterRunsThroughItsFramesIfTheSettingAllows(bool environment, int frames)
    {
        Load(["~"]);
        Follow(0, 0);
        GameSettingsWithPlayer.Get().environment = environment;
        Shell.DispatchEvent(GameEventType.SETTINGS_CHANGED);

        HashSet<uint> seen = [];
        for (int tick = 0; tick < 5; tick++, Pass(0.2))
            seen.Add(Middle().Packed);

        // Only the seen colours are sorted, so ColorOfCell must give packed values that rise from
        // cell 1 to cell 4.
        Assert.Equal(Enumerable.Range(1, frames).Select(cell => ColorOfCell(cell).Packed), seen.Order());
    }

    [Fact]
    public void NightDarkensTheWorldButNeitherNamesNorWhatIsLit()
    {
        Load(Open(40, 40));
        var place = Follow(600, 600);
        Cameras.SetActiveDayNightCamera(true);
        DayNightCycle.Get()!.SetSeconds(0);
        Pass(1.5);
        float dark = Middle().R;
        Assert.InRange(dark, 0.25f, 0.5f);

        var plate = new SceneObject("Name", place).Add(new QuadMesh { SortingLayer = SortingLayer.UI });
        plate.Add(new Rect(-5, -5, 10, 10), default);
        Assert.Equal(Color.White, Middle());
        // The white plate covers the centre pixel, so it must go before the halo's light is
        // measured there.
        plate.Clear();

        place.Add(new Halo { radius = 60 });
        Assert.InRange(Middle().R, dark + 0.3f, 1);

        Cameras.SetActiveDayNightCamera(false);
        Assert.Equal(ColorOfCell(0), Middle());
    }

    [Fact]
    public void AShadowLeansRightWhicheverWayItsBodyFaces()
    {
        var body = new SceneObject { Position2D = new(100, 200) };
        body.Add(new SpriteRenderer { Sprite = new Sprite(new Texture(20, 40), new Rect(0, 0, 20, 40), new(0.5f, 0)) });
        var shadow = new SceneObject("Shadow", body).Add<ShadowRenderer>();
        Frames(1);

        foreach (float facing in (float[])[1, -1])
        {
            body.LocalScale = new(facing, 1);
            shadow.DoUpdate(forced: false);
            // The sprite is 20 wide with its pivot at the middle of its foot, so at x 100 it spans
            // 90 to 110. The shadow reaches 10 further right, to 120, also when the body is
            // mirrored.
            Assert.Equal(0, Vector2.Distance(new(90, 200), shadow.WorldBounds.Min), 0.01f);
            Assert.Equal(0, Vector2.Distance(new(120, 217.32f), shadow.WorldBounds.Max), 0.01f);
        }
    }

    [Fact]
    public void AWalkThroughTheTownAtNightMakesNoGarbage()
    {
        Terrain.Load(Town);
        Cameras.SetActiveDayNightCamera(true);
        DayNightCycle.Get()!.SetSeconds(0);
        Follow(300, 600).Add<Body>().Velocity = new(120, 0);

        Assert.Equal(0, GarbageOf(130));
    }

    Color Middle() => renderer.Capture(Stage)[(int)Window.Size.X / 2, (int)Window.Size.Y / 2];
}
