/*
 * Checks what cameras make of a scene: order, culling, viewports, masks, materials and steady
 * motion. Most tests place one-row sprites with Add, capture the screen and compare it as a string
 * of letters, one per pixel, with K where nothing but black shows. The constructor sets up a
 * screen of four pixels and one camera, and tests that need more room change the window size and
 * the camera before they capture. Effects too rich for letters are compared with an approved
 * picture.
 */
namespace Orvane.Tests;

public sealed class CameraTests : PictureTest
{
    readonly Camera camera;

    /// <summary>The world's x from 0 to 4 fills a screen of four pixels.</summary>
    public CameraTests()
    {
        Window.Size = new Vector2(4, 1);
        camera = AddCamera();
    }

    string Screen => Letters(Capture())[0];

    [Fact]
    public void SpritesStandOnTheirPivotAndMirrorAboutIt()
    {
        var shown = Add("RG");
        shown.Object.Position2D = new Vector2(2, 0);
        // The pivot is the left edge at x = 2, so mirroring about it moves the sprite from 2..4 to
        // 0..2 with G outermost. The negative scale below mirrors it a second time and brings it
        // back.
        Assert.Equal("KKRG", Screen);
        shown.FlipX = true;
        Assert.Equal(("GRKK", new Rect(0, 0, 2, 1)), (Screen, shown.WorldBounds));
        shown.Object.LocalScale = new Vector2(-1, 1);
        Assert.Equal("KKRG", Screen);
    }

    [Fact]
    public void LayerCountsBeforeOrderOrderBeforeDepthAndDepthBeforeAge()
    {
        Add("R").SortingLayer = SortingLayer.UI;
        Add("GG").SortingOrder = int.MaxValue;
        Add("BBB").Object.Position = new Vector3(0, 0, -1);
        var older = Add("RRRR");
        Add("WWWW");
        // Switching the older sprite off and on must not make it the newest: W, added later, still
        // covers it in the last column.
        older.SetActive(false);
        older.SetActive(true);
        // The sprites overlap from the left, so each column shows the winner of one rule: layer
        // for R, order for G, depth for B and age for W.
        Assert.Equal("RGBW", Screen);
    }

    [Fact]
    public void GroupsSortAsOneAlsoWithinGroupsUntilTheyAreDisabled()
    {
        var outer = new SceneObject().Add<SortingGroup>();
        var inner = new SceneObject(parent: outer.Object).Add<SortingGroup>();
        Add("RRRR", inner.Object).SortingOrder = 9;
        Add("GG", outer.Object).SortingOrder = 5;
        Add("B").SortingOrder = 1;
        // Within the outer group, GG with order 5 covers the inner group, whose own order is 0
        // whatever its content says. The outer group as a whole also has 0, so B with order 1
        // covers both.
        Assert.Equal("BGRR", Screen);
        outer.Enabled = false;
        // Without the outer group, GG competes with its own 5 and beats B, while the inner group
        // still counts as 0. Once that is disabled too, the 9 of RRRR beats everything.
        Assert.Equal("GGRR", Screen);
        inner.Enabled = false;
        Assert.Equal("RRRR", Screen);
    }

    [Fact]
    public void ACameraSeesOnlyItsLayersItsDepthsAndNothingThatAnOverlayHolds()
    {
        var shown = Add("RRRR");
        Assert.True(shown.IsVisible);
        shown.Object.Position = new Vector3(0, 0, 10000);
        Assert.Equal(("KKKK", false), (Screen, shown.IsVisible));
        shown.Object.Position = new Vector3(4, 0, 0);
        // The sprite now starts at x = 4, just where the view ends. No picture is captured in
        // between, so the answer must follow from the present place.
        Assert.False(shown.IsVisible);
        shown.Object.Position = default;
        camera.CullingMask = LayerMask.All.Without(Layer.Default);
        Assert.Equal(("KKKK", false), (Screen, shown.IsVisible));
        camera.CullingMask = LayerMask.All;
        // What hangs below an Easel belongs to that overlay, so the camera must leave it out.
        shown.Object.SetParent(new SceneObject().Add(new Easel(_ => { })).Object);
        Assert.Equal("KKKK", Screen);
    }

    [Fact]
    public void CamerasPaintInTheirOrderEachWithinItsViewport()
    {
        Add("RG.W");
        var inset = AddCamera();
        inset.Viewport = new Rect(0.5f, 0, 0.5f, 1);
        inset.Background = Color.Blue;
        // The inset is two pixels wide and centred on x = 2, so it sees 1..3: the G and then the
        // gap, which its own background fills with blue.
        Assert.Equal("RGGB", Screen);
        inset.Order = -1;
        // Painted first, the inset now lies beneath. Its G shows through the gap in the row of the
        // other camera, whose W covers the blue.
        Assert.Equal("RGGW", Screen);
    }

    [Fact]
    public void ScreenAndWorldPointsMatch()
    {
        Window.Size = new Vector2(800, 400);
        camera.OrthographicSize = 100;
        camera.Object.Position2D = new Vector2(10, 20);
        camera.Viewport = new Rect(0.5f, 0, 0.5f, 1);
        // The right half of the window is 400 by 400 pixels and the view is 2 * 100 units high, so
        // it is 200 wide too. Around (10, 20) that starts at (-90, -80), which is pixel (400, 0).
        Assert.Equal(new Rect(-90, -80, 200, 200), camera.ViewRect);
        Assert.Equal(new Vector2(110, 120), camera.ScreenToWorld(new Vector2(800, 400)));
        Assert.Equal(new Vector2(400, 0), camera.WorldToScreen(new Vector2(-90, -80)));
    }

    [Fact]
    public void WhatACameraDrawsIntoATextureShowsUprightInTheSameFrame()
    {
        var film = new RenderTexture(2, 2) { Smooth = false };
        camera.Target = film;
        camera.OrthographicSize = 1;
        camera.Object.Position2D = Vector2.One;
        new SceneObject().Add<SpriteRenderer>().Sprite = new Sprite(Pixels("RG", "B."), new Rect(0, 0, 2, 2), default);
        var picture = Painted(3, 2, painter => painter.Draw(new Sprite(film), new Rect(0, 0, 2, 2), Color.White));
        // Letters lists the top row first, so RG above B proves that the film is not upside down.
        // The third column lies outside the sprite.
        Assert.Equal(["RGK", "BKK"], Letters(picture));
    }

    [Fact]
    public void APhotographKeepsWhatIsTranslucentAsItIs()
    {
        Stage.Renderer = Renderer;
        camera.Enabled = false;
        Add("W").Color = new Color(1, 0.5f, 0, 0.5f);
        var photo = camera.Capture(4, 1);
        // The colour must come back with its full red of 1, neither multiplied by its alpha nor
        // mixed with a background. The camera is disabled, so Capture must work without it taking
        // part in frames.
        AssertNear(new Color(1, 0.5f, 0, 0.5f), photo[0, 0]);
        Assert.Equal(Color.Clear, photo[1, 0]);
    }

    [Fact]
    public void AMaskCutsOneDrawableAndNeedNotShowItself()
    {
        var mask = Add(".W.W");
        mask.Enabled = false;
        Add("RRRR").Mask = mask;
        Add("G");
        // The mask lets R through in columns 1 and 3 only. G has no mask and shows in column 0,
        // where the mask would have cut it.
        Assert.Equal("GRKR", Screen);
    }

    [Fact]
    public void MaterialsChangeWhatTheyAreAskedTo()
    {
        camera.Background = new Color(0, 0.5f, 0.5f);
        var shown = Add("RG");
        Color Seen(Material material)
        {
            shown.Material = material;
            return Capture()[0, 0];
        }

        var dye = new Material();
        dye.SwapPalette([Color.Green, Color.Red], [Color.White, Color.Blue]);
        // Red is second in the list of old colours, so it becomes blue, the second of the new.
        // Drawing with a copy shows that Copy takes the palette along.
        AssertNear(Color.Blue, Seen(dye.Copy()));
        AssertNear(new Color(0.299f, 0.299f, 0.299f), Seen(Material.Grey));
        // The red pixel (1, 0, 0) is added to the background (0, 0.5, 0.5).
        AssertNear(new Color(1, 0.5f, 0.5f), Seen(Material.Additive));
        AssertNear(new Color(1, 0, 0.5f), Seen(new Material { Flash = new Color(0, 0, 0.5f) }));
        var shade = new Material { Blend = BlendMode.Multiply, Texture = Pixels("WK"), Tint = Color.Gray };
        // The material's texture stands in for the sprite's: white times the grey tint halves the
        // background to 0.25. The sprite's own red would have left black.
        AssertNear(new Color(0, 0.25f, 0.25f), Seen(shade));
        // A reversed filling of one half keeps the right pixel, so the left one shows the
        // background.
        AssertNear(camera.Background, Seen(new Material { CutOut = new Filling(FillMethod.Horizontal, 0.5f, Reverse: true) }));
    }

    [Fact]
    public void AGlowReachesBeyondTheSpriteButNotIntoTheNextCellOfItsSheet()
    {
        var shown = new SceneObject { Position2D = Vector2.UnitX }.Add<SpriteRenderer>();
        shown.Sprite = new Sprite(Pixels("BR.BB"), new Rect(1, 0, 2, 1), default);
        shown.Material = new Material { GlowWidth = 1, GlowColor = Color.Green };
        var picture = Capture();
        // The cell holds R and a gap, shown at pixels 1 and 2, and the glow reaches one pixel to
        // either side of R. If the blue neighbours on the sheet counted, pixel 3 would glow or
        // pixel 0 would hold blue.
        Assert.Equal("?R?K", Letters(picture)[0]);
        Assert.True(picture[0, 0] is { G: > 0.5f, B: 0 });
    }

    [Fact]
    public void ALargeMeshShowsItsTilesInViewWithoutCracksAtAnyZoom()
    {
        const int Side = 200, Tile = 32;
        var mesh = new SceneObject().Add(new QuadMesh { Texture = Pixels("GR") });
        var green = new Sprite(mesh.Texture!, new Rect(0, 0, 1, 1), default);
        // A rectangle without size in the middle of the second texel, so a whole tile takes the
        // one colour.
        var red = new Rect(0.75f, 0.5f, 0, 0);
        for (int i = 0; i < Side * Side; i++)
            mesh.Add(new Rect(i % Side * Tile, i / Side * Tile, Tile, Tile), green.UV);

        Window.Size = new Vector2(321, 180);
        // The fraction and the odd window width keep tile edges off the pixel grid, where cracks
        // or red from the next texel would show. Even at the largest size the view spans about 713
        // to 5707, well inside the mesh of 6400.
        camera.Object.Position2D = new Vector2(3210.37f);
        foreach (float size in (float[])[45, 182, 2800 / 2f])
        {
            camera.OrthographicSize = size;
            Assert.Equal([Color.Green.Packed], Capture().Pixels.Distinct());
        }

        // Tiles are numbered row by row, so this is the one from 3200 to 3232 on both axes, which
        // lies under the centre of the screen.
        mesh.SetUV(100 * Side + 100, red);
        camera.OrthographicSize = 90;
        Assert.Equal(Color.Red, Capture()[160, 90]);
    }

    [Theory]
    [InlineData(3, 2.5f)]
    [InlineData(3, 3.1667f)]
    [InlineData(2.47f, 2)]
    public void AFigureThatTheCameraFollowsStandsStillOnTheScreenToTheLastPixel(float pixelsPerUnit, float stride)
    {
        Window.Size = new Vector2(31, 24);
        camera.OrthographicSize = Window.Size.Y / 2 / pixelsPerUnit;
        var figure = new SceneObject().Add<SortingGroup>().Object;
        Add("RGBWRG", figure);
        var pictures = Enumerable.Range(0, 40).Select(step =>
        {
            // Figure and camera share one place, so all 40 pictures must be equal. A stride of 2.5
            // at 3 pixels per unit is 7.5 pixels, and rounding the two differently would make the
            // figure jump by one.
            figure.Position2D = camera.Object.Position2D = new Vector2(752 + step * stride, 300.5f - step * stride);
            return string.Join("|", Letters(Capture()));
        });
        Assert.Single(pictures.Distinct());
    }

    [Fact]
    public void AMovingWorldWithChangingTextsMakesNoGarbage()
    {
        Window.Size = new Vector2(64, 64);
        Stage.Renderer = Renderer;
        camera.OrthographicSize = 32;
        var unit = new SceneObject().Add<SortingGroup>().Object;
        Add("RG", unit).Material = Material.Grey;
        unit.Add(new ParticleSystem { Rate = 30, Looping = true, Lifetime = 0.2f, Speed = 9, StaysInWorld = true });
        var label = unit.Add(new TextRenderer { Rich = true, OutlineWidth = 1, MaxWidth = 30 });
        Stage.Each(FramePhase.Late, () =>
        {
            // The text differs from one frame to the next, so its layout cannot simply be kept,
            // and even that must allocate nothing.
            label.Block.SetText(Time.FrameCount % 2 == 0 ? "<color=#F00>1 2</color> 한" : "<size=9>34</size>");
            unit.Position2D = new Vector2(Time.FrameCount % 7, 0);
        });
        // Enough to have the shader compiler let go while warming up.
        Assert.Equal(0, GarbageOf(frames: 70));
    }

    [Fact]
    public void EffectsLookAsApproved()
    {
        Window.Size = new Vector2(400, 140);
        camera.OrthographicSize = 35;
        camera.Object.Position2D = new Vector2(100, 35);
        camera.Background = Color.FromBytes(40, 60, 70);
        var gem = new Sprite(Pixels("..W..", ".WBB.", "WBBBB", ".BBB.", "..B.."));
        new SceneObject { Position2D = new Vector2(25, 40), LocalScale = new Vector2(4) }
            .Add(new SpriteRenderer { Sprite = gem, Material = new() { GlowWidth = 2, GlowColor = new(1, 0.8f, 0.2f) } });
        new SceneObject { Position2D = new Vector2(25, 12) }
            .Add(new TextRenderer { Text = "Sapphire", Size = 9, OutlineWidth = 1 });
        new SceneObject { Position2D = new Vector2(85, 8) }.Add(new ParticleSystem
        {
            Sprite = gem,
            Material = Material.Additive,
            Rate = 40,
            Looping = true,
            Speed = 100,
            Spread = 40,
            Gravity = new Vector2(0, -100),
            Lifetime = 1.2f,
            FadeOut = 0.5f,
            FacesMotion = true,
        });
        // Longer than the lifetime of 1.2, so the first particles are already gone and the stream
        // is in its steady state.
        Stage.Play(1.5);
        AssertApproved(Capture(), "effects");
    }

    /// <summary>
    /// A half height of 0.5 on a screen one pixel high makes one unit one pixel.
    /// </summary>
    static Camera AddCamera() =>
        new SceneObject { Position2D = new Vector2(2, 0.5f) }.Add(new Camera { OrthographicSize = 0.5f });

    /// <summary>
    /// One letter is one texel and one unit wide. The sprite starts at its object's place and
    /// extends to the right, and a dot leaves a gap.
    /// </summary>
    static SpriteRenderer Add(string row, SceneObject? parent = null) =>
        new SceneObject(parent: parent)
            .Add(new SpriteRenderer { Sprite = new Sprite(Pixels(row), new Rect(0, 0, row.Length, 1), default) });
}
