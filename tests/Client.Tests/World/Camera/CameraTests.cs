/*
 * Checks the camera that follows the player: its limits at the map's edge, size, pins, shaking,
 * dragging and zoom, and also the taps and the day and night that go with it. The constructor
 * loads an open map of 50 by 50 tiles and lets the camera follow a target at Start, far enough
 * from the edges that the view is not held back. Tests then move the target, post input or let
 * time pass and read the camera's position and orthoHeight. At zoom 1 in this window one world
 * unit is two pixels, which explains most of the numbers.
 */
namespace Orvane.Tests;

// The window is 1280 × 720, and at zoom 1 the view 640 × 360.
public sealed class CameraTests : TerrainTest
{
    static readonly Vector2 Middle = new(640, 360), Start = new(800, 800);

    public CameraTests()
    {
        Load(Open(50, 50));
        Follow(Start.X, Start.Y);
    }

    [Fact]
    public void SoundsAreHeardFromWhereItLooks() => Assert.Equal(Start, AudioController.Current.Listener?.Position2D);

    /// <summary>
    /// On 1600 units the view stops half its size from the edges: X at 320 and Y at 1600 - 180 =
    /// 1420. A map of 320 units is smaller than the view and is centred at 160. Zoomed in, the
    /// camera stands 10 or 20 above the target.
    /// </summary>
    [Theory]
    [InlineData(50, 1, 10, 1590, 320, 1420)]
    [InlineData(10, 1, 10, 10, 160, 160)]
    [InlineData(50, 0.75f, 800, 800, 800, 810)]
    [InlineData(50, 0.1f, 800, 800, 800, 820)]
    public void ItFollowsWithinTheMapAndIsLiftedWhenClose(int tiles, float zoom, float x, float y, float cameraX, float cameraY)
    {
        Load(Open(tiles, tiles));
        Follower.zoom = zoom;

        Follow(x, y);

        // A pixel is half a unit at zoom 1, and the camera may be moved by up to half a pixel to
        // meet the pixel grid.
        const float HalfPixel = 0.25f;
        Assert.InRange(Vector2.Distance(new Vector2(cameraX, cameraY), Follower.position), 0, HalfPixel);
    }

    // Upright, the strip that the HUD leaves free is 208 of 640 points from both ends, and 60 and 52 from the sides.
    [Theory]
    [InlineData(50, 50)]
    [InlineData(50, 12)]
    [InlineData(8, 6)]
    public void UprightTheTargetIsInTheFreeStripWhereverItStandsAndHoweverNearTheViewIs(int columns, int rows)
    {
        Window.Size = new(720, 1280);
        // The same margins in pixels, two to a point: 416 above and below, 120 on the left and 104
        // on the right.
        var strip = new Rect(120, 416, 720 - 224, 1280 - 832);
        var canvas = Canvas.Create();
        var box = new SceneObject("Strip", canvas.Object).Box;
        (box.At, box.Margin) = (Spot.Fill, new Edges(208, 52, 208, 60));
        Follower.viewport = box.Rect;
        Load(Open(columns, rows));
        var map = new Rect(0, 0, columns * Terrain2D.TileSize, rows * Terrain2D.TileSize);

        foreach (float zoom in (float[])[0.5f, 1, 1.5f])
        {
            Follower.zoom = zoom;
            foreach (var corner in (Vector2[])[new(0, 0), new(1, 0), new(0, 1), new(1, 1), new(0.5f, 0.5f)])
            {
                // Corners are tried from half a tile inside the map, where a unit can stand.
                var target = new Vector2(16) + corner * (map.Size - new Vector2(32));
                Follow(target.X, target.Y);
                Assert.True(strip.Contains(Follower.Camera.WorldToScreen(target)), $"{target} is hidden at zoom {zoom}.");
                // The name floats above the target and has to be visible as well, except when the
                // view is so near that there is no room for both.
                var name = target + new Vector2(0, 70);
                Assert.True(zoom < 1 || strip.Contains(Follower.Camera.WorldToScreen(name)), $"{name} is hidden at zoom {zoom}.");

                // What is free shows the map alone, if that is large enough, and a name over its upper end.
                var shown = Rect.FromCorners(
                    Follower.Camera.ScreenToWorld(strip.Min), Follower.Camera.ScreenToWorld(strip.Max));
                var seen = shown.Intersect(map).Size;
                // The visible part can be no larger than the strip or the map. On 8 by 6 tiles at
                // zoom 1 the strip covers 248 by 224 units and the map 256 by 192, so 248 by 192
                // is possible.
                var possible = Vector2.Min(shown.Size, map.Size);
                // At the upper edge the strip may reach beyond the map to make room for the name,
                // so the height is not judged there.
                if (shown.Top > map.Top && corner.Y == 1)
                    possible.Y = seen.Y;
                Assert.True(Vector2.Distance(seen, possible) < 1, $"Of {possible} only {seen} is seen from {target}.");
            }
        }
    }

    /// <summary>
    /// Heights of 720, 1080 and 1280 give 2, 3 and 2 whole pixels for a unit. 900 over 360 would be
    /// 2.5, and there the view grows to 364.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 360)]
    [InlineData(1920, 1080, 360)]
    [InlineData(720, 1280, 640)]
    [InlineData(1600, 900, 364)]
    public void ItsSizeBendsALittleForWholePixels(int width, int height, float seen)
    {
        Window.Size = new(width, height);
        Pass(1);

        Assert.Equal(seen, Follower.orthoHeight);
    }

    [Fact]
    public void APinGlidesOrJumpsAndSoDoesItsRelease()
    {
        Follower.SetFixCamera(new(400, 800), quick: false);
        Pass(0.2);
        Assert.InRange(Follower.position.X, 450, 790);
        Pass(2);
        Assert.Equal(400, Follower.position.X);

        Follower.SetFixCamera(null, quick: false);
        Pass(0.2);
        Assert.InRange(Follower.position.X, 410, 750);

        // A pin that is not a number must leave no trace in the position, or the release could not
        // find its way back.
        Follower.SetFixCamera(new(float.NaN, 0), quick: true);
        Follower.SetFixCamera(null, quick: true);
        Frames(1);
        Assert.Equal(Start, Follower.position);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ShakingLeavesItWhereItWas(bool hasTarget)
    {
        // Without a target nothing pulls the camera back, so the shake itself has to return it to
        // where it was.
        Follower.target = hasTarget ? Follower.target : null;
        float farthest = 0;
        for (int frame = 0; frame < 40; frame++)
        {
            // The second shake must not take a shaken position for the place of rest.
            if (frame is 0 or 8)
                Follower.Shake(0.3f, 5, false, 0);
            Frames(1);
            farthest = Math.Max(farthest, Vector2.Distance(Start, Follower.position));
        }

        // The shake's strength is 5; the extra 0.01 leaves room for rounding.
        Assert.InRange(farthest, 3, 5.01f);
        Assert.Equal(Start, Follower.position);
    }

    [Fact]
    public void AFreeCameraStaysWhereItIsDraggedAndAFollowingOneComesBack()
    {
        // 200 pixels are 100 units, and the view moves against the finger, from 800 towards 700.
        Drag(Middle, Middle + new Vector2(200, 0));
        Assert.InRange(Follower.position.X, 700, 750);
        Pass(1.5);
        Assert.Equal(Start, Follower.position);

        Follower.draggable = true;
        Drag(Middle, Middle + new Vector2(200, 0));
        Pass(1.5);
        Assert.Equal(700, Follower.position.X, 0.01f);
    }

    /// <summary>
    /// The free camera zooms out as the fingers come closer. The other one is first pulled aside by
    /// one finger, and the second must neither zoom it nor keep it from going back to Start.
    /// </summary>
    [Theory]
    [InlineData(true, 720)]
    [InlineData(false, 360)]
    public void ASecondFingerPinchesAFreeCameraAndLeavesNoViewPulledAside(bool isFree, float seen)
    {
        Follower.draggable = isFree;
        Vector2 one = Middle + new Vector2(isFree ? 0 : 200, 0), other = Middle + new Vector2(0, 200);

        Play(InputEvent.Down(Middle, 1));
        Play(InputEvent.Move(one, 1));
        Play(InputEvent.Down(other, 2));
        Play(InputEvent.Move(other - new Vector2(0, 30), 2));
        Play(InputEvent.Up(one, 1), InputEvent.Up(other - new Vector2(0, 30), 2));
        Pass(1.5);

        Assert.Equal((seen, Start), (Follower.orthoHeight, Follower.position));

        void Play(params InputEvent[] events)
        {
            Array.ForEach(events, Stage.Input.Post);
            Frames(1);
        }
    }

    [Fact]
    public void TheWheelZoomsThroughTheSetting()
    {
        // Many more notches than the range holds: the setting stops at 0, which halves the view to
        // 180.
        Wheel(Middle, 20);

        Assert.Equal((0, 180), (GameSettingsWithPlayer.Get().zoom, Follower.orthoHeight));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheZoomIsSavedOnlyOnceTheWheelRestsOrTheWorldIsLeft(bool leaves)
    {
        GameSettingsWithPlayer.Get().zoom = 1;
        string key = $"GameSettingsWithPlayer_{GameSettingsWithPlayer.GetPlayerID()}", before = Preferences.Current.GetText(key);
        for (int turn = 0; turn < 5; turn++)
        {
            Wheel(Middle, 1);
            // Each turn comes before the wait for saving is over and starts it again.
            Pass(0.5f);
        }
        Assert.Equal(before, Preferences.Current.GetText(key));

        // Leaving the world has to save at once, since the wait can no longer run out.
        if (leaves)
            Follower.Object.DestroyNow();
        else
            Pass(1);

        GameSettingsWithPlayer.SetPlayerID(GameSettingsWithPlayer.GetPlayerID());
        Assert.NotEqual(before, Preferences.Current.GetText(key));
        // Five turns of 0.1 each take the zoom from 1 to 0.5.
        Assert.Equal(0.5f, GameSettingsWithPlayer.Get().zoom, 0.001f);
    }

    [Fact]
    public void ATapReachesTheLaterListenerFirstAndADragIsNoTap()
    {
        List<string> taps = [];
        // Both listeners have the same priority, so the order of adding decides. The later one
        // claims the first tap, and the earlier one hears a tap only after its removal.
        var greedy = new Listener("later", taps);
        Follower.AddListener(1000, new Listener("earlier", taps));
        Follower.AddListener(1000, greedy);

        Click(Middle);
        Drag(Middle, Middle + new Vector2(60, 0));
        Follower.RemoveListener(greedy);
        Click(Middle);

        Assert.Equal(["later", "earlier"], taps);
    }

    [Fact]
    public void DuskAndDawnAreAnnouncedOnce()
    {
        var cycle = DayNightCycle.Get() ?? throw new InvalidOperationException();
        // The starting time is set before the ear exists, so only later changes are counted.
        cycle.SetSeconds(0);
        var ear = new SceneObject().Add<DawnEar>();

        // The limits are 6:00 (21600 s) and 18:00 (64800 s). Crossing one is announced once, and
        // further times on the same side add nothing.
        var received = ((double[])[21599.9, 21600, 30000, 64799.9, 64800, 99999]).Select(second =>
        {
            cycle.SetSeconds(second);
            return ear.Count;
        });

        Assert.Equal([0, 1, 1, 1, 2, 2], received);
    }

    [Fact]
    public void NightFallsByTheServersClock()
    {
        var clock = GameTime.Get();
        // Shifts the server's clock by what is missing to local noon, so the test does not depend
        // on the hour it runs at.
        clock.SetServerTime(Time.Unscaled, clock.NowSeconds + (TimeSpan.FromHours(12) - clock.NowLocal.TimeOfDay).TotalSeconds);
        Cameras.SetActiveDayNightCamera(true);
        Assert.Equal(0, DayNightCycle.Get()!.Darkness);

        // Ten hours after noon it is 22:00. The darkness follows within about a second, not in the
        // same moment.
        clock.SetServerTime(Time.Unscaled, clock.NowSeconds + TimeSpan.FromHours(10).TotalSeconds);
        Pass(1.1);

        Assert.Equal(1, DayNightCycle.Get()!.Darkness);
    }

    sealed class DawnEar : EventBehaviour
    {
        public int Count { get; private set; }

        [OnEvent(GameEventType.GAME_DAY_NIGHT_UPDATED)]
        void Record() => Count++;
    }

    sealed class Listener(string name, List<string> taps) : TouchListener
    {
        public bool OnTouchClick(int touchID, Vector2 pt)
        {
            taps.Add(name);
            // True claims the tap, so the listeners after this one do not get it.
            return true;
        }
    }
}
