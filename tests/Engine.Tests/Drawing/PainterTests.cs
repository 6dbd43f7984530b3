/*
 * Checks the painter's drawing calls by painting small pictures and reading them back as letters,
 * one per pixel, top row first. Coordinates count from the lower left. Painted gives a test a
 * painter, runs its drawing and returns the pixels. Clips, masks, transform and opacity are state
 * of the painter that lasts from call to call, so pushes and pops must pair up. Shapes and texts
 * are compared with approved pictures, and further tests cover uploads to the graphics card and
 * the number of batches.
 */
namespace Orvane.Tests;

public sealed class PainterTests : PictureTest
{
    static readonly Color Linen = Color.FromBytes(242, 233, 216);
    static readonly Color Gold = Color.FromBytes(243, 195, 79);
    static readonly Color Ink = Color.FromBytes(46, 45, 61);

    [Fact]
    public void ASpriteStandsUprightAndShowsOnlyItsOwnArea()
    {
        var sprite = new Sprite(Pixels("WWW", "RGW", "BRW"), new Rect(0, 0, 2, 2), default);
        var picture = Painted(4, 3, painter => painter.Draw(sprite, new Rect(0, 0, 4, 2), Color.White));
        // The area is the lower left 2 by 2 of the sheet, RG above BR, stretched to twice its
        // width. Any W would be a texel from outside it.
        Assert.Equal(["KKKK", "RRGG", "BBRR"], Letters(picture));
    }

    [Fact]
    public void SlicingKeepsTheBorderAndTilingCutsTheLastTile()
    {
        var frame = new Sprite(Pixels("RGR", "BWB", "RGR")) { Border = Vector4.One };
        var sliced = Painted(5, 4, painter => painter.DrawSliced(frame, new Rect(0, 0, 5, 4), Color.White));
        // Corners keep their one pixel while the edges and the middle stretch.
        Assert.Equal(["RGGGR", "BWWWB", "BWWWB", "RGGGR"], Letters(sliced));
        var tiled = Painted(5, 4, painter => painter.DrawTiled(frame, new Rect(0, 0, 5, 4), Color.White));
        // Tiles start at the lower left and are cut, not squeezed: two of the three columns remain
        // at the right and one of the three rows at the top. The border plays no part here.
        Assert.Equal(["RGRRG", "RGRRG", "BWBBW", "RGRRG"], Letters(tiled));
    }

    /// <summary>
    /// The full picture is RG above BW. Radial fillings run clockwise from the top, so a quarter
    /// uncovers G, and three quarters reversed uncover all but G. A start of 90 begins at the right
    /// and uncovers the lower half. An amount of 7 counts as full and NaN as empty.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, 0.5f, false, 0, "RK BK")]
    [InlineData(FillMethod.Horizontal, 0.5f, true, 0, "KG KW")]
    [InlineData(FillMethod.Vertical, 0.5f, false, 0, "KK BW")]
    [InlineData(FillMethod.Vertical, 7, true, 0, "RG BW")]
    [InlineData(FillMethod.Radial, 0.25f, false, 0, "KG KK")]
    [InlineData(FillMethod.Radial, 0.75f, true, 0, "RK BW")]
    [InlineData(FillMethod.Radial, 0.5f, false, 90, "KK BW")]
    [InlineData(FillMethod.Radial, float.NaN, false, 0, "KK KK")]
    public void AFillingUncoversWithoutSqueezing(FillMethod method, float amount, bool reverse, float start, string rows)
    {
        var filling = new Filling(method, amount, reverse, start);
        var sprite = new Sprite(Pixels("RG", "BW"));
        var picture = Painted(2, 2, painter => painter.DrawFilled(sprite, new Rect(0, 0, 2, 2), Color.White, filling));
        Assert.Equal(rows.Split(' '), Letters(picture));
    }

    [Fact]
    public void ClipsAndMasksNestAndEnd()
    {
        var all = new Rect(0, 0, 6, 1);
        var picture = Painted(6, 2, painter =>
        {
            Mask(".WWWW.");
            painter.Fill(all, Color.Red);
            Mask("WW.W.W");
            // Both masks hold only in columns 1 and 3, so green lands there and the red between
            // them stays.
            painter.Fill(all, Color.Green);
            painter.PopMask();
            // The outer mask is in force again and ends after column 4, so the blue for column 5
            // is cut off. White can go there once that mask is popped as well.
            painter.Fill(new Rect(4, 0, 2, 1), Color.Blue);
            painter.PopMask();
            painter.Fill(new Rect(5, 0, 1, 1), Color.White);

            painter.Transform = Matrix3x2.CreateTranslation(0, 1);
            painter.PushClip(new Rect(1, 0, 3, 1));
            // Clips intersect: 1..4 and 3..6 leave column 3 alone for the green. After one pop the
            // first clip still holds and cuts the red down to column 1.
            painter.PushClip(new Rect(3, 0, 3, 1));
            painter.Fill(all, Color.Green);
            painter.PopClip();
            painter.Fill(new Rect(0, 0, 2, 1), Color.Red);
            painter.PopClip();
            painter.Fill(new Rect(5, 0, 1, 1), Color.Blue);

            void Mask(string form)
            {
                // What is drawn between BeginMask and EndMask is not shown but becomes the mask,
                // which stays in force until PopMask.
                painter.BeginMask();
                painter.Draw(new Sprite(Pixels(form)), all, Color.White);
                painter.EndMask();
            }
        });
        Assert.Equal(["KRKGKB", "KGRGBW"], Letters(picture));
    }

    [Fact]
    public void WhatIsClippedFadesTowardsTheEndsThatHideMore()
    {
        var picture = Painted(8, 1, painter =>
        {
            painter.PushClip(new Rect(0, 0, 8, 1), left: 2, right: 4);
            // The bar sticks out by 3 on both sides, so something is hidden at each end and both
            // may fade.
            painter.Fill(new Rect(-3, 0, 14, 1), Color.White);
            painter.PopClip();
        });
        // Brightness is taken at pixel centres: 0.5 of 2 gives 0.25 or 64 at the left, and 0.5 of
        // 4 gives 0.125 or 32 at the right.
        Assert.Equal([64, 191, 255, 255, 223, 159, 96, 32], Enumerable.Range(0, 8).Select(x => (int)(picture[x, 0].R * 255 + 0.5f)));
    }

    [Fact]
    public void AnOverlayThatFailsHalfwayIsLoggedAndSpoilsNoOther()
    {
        new SceneObject().Add(new Easel(painter =>
        {
            // Leaves an empty clip, an unfinished mask and zero opacity behind. The red pixel
            // below appears only if none of them outlives the failure.
            painter.PushClip(default);
            painter.BeginMask();
            painter.Opacity = 0;
            throw new InvalidOperationException("spilt");
        }));
        Assert.Equal(["R"], Letters(Painted(1, 1, painter => painter.Fill(new Rect(0, 0, 1, 1), Color.Red))));
        Assert.Contains("spilt", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void AChangedTextureIsUploadedAgainAndADestroyedOneDrawsNothingAndIsFreed()
    {
        var sprite = new Sprite(Pixels("RR"));
        string Shown() => Letters(Painted(2, 1, painter => painter.Draw(sprite, new Rect(0, 0, 2, 1), Color.White)))[0];

        Assert.Equal("RR", Shown());
        // Pasted at x = 1, only the G fits, and the B falls outside the texture.
        sprite.Texture.Paste(Pixels("GB"), 1, 0);
        Assert.Equal("RG", Shown());
        sprite.Texture.Destroy();
        Assert.Equal("KK", Shown());
        // The copy on the card is not expected to go at once: the stage needs a renderer and some
        // frames to free it.
        Stage.Renderer = Renderer;
        Stage.Step(30);
        Assert.Null(sprite.Texture.GpuCopy);
    }

    [Fact]
    public void PanelsTextsAndMarksTogetherTakeOneCall()
    {
        // A painter of its own: the shared one's first page may have been filled by other tests.
        var painter = new Painter();
        painter.BeginView(new Rect(0, 0, 200, 100), Matrix3x2.Identity);
        painter.Fill(new Rect(0, 0, 200, 100), Linen);
        painter.DrawRounded(new Rect(10, 10, 100, 44), 10, Gold);
        new TextBlock { Text = "OK", OutlineWidth = 1 }.Draw(painter, new Rect(10, 10, 100, 44), Ink);
        painter.Fill(new Rect(0, 0, 200, 1), Ink);
        // A plain fill, a rounded panel, an outlined text and another fill follow each other, so a
        // single batch means that changing from one kind to another does not split the list.
        Assert.Equal(1, painter.List.Batches.Length);
    }

    [Fact]
    public void ShapesLookAsApproved()
    {
        var check = Shape.FromPaths(24, "M5 13 L10 18 L19 7", stroke: 2.5f);
        var ring = Shape.FromPaths(24, "M12 2 A10 10 0 1 1 12 22 A10 10 0 1 1 12 2", stroke: 3);
        var picture = Painted(480, 180, painter =>
        {
            // Brings the 480 by 180 pixels down to 320 by 120 units, in which everything below is
            // placed.
            painter.Transform = Matrix3x2.CreateScale(1.5f);
            painter.Fill(new Rect(0, 0, 320, 120), Linen);
            painter.DrawRounded(new Rect(12, 62, 90, 44), 10, Ink with { A = 0.5f }, blur: 6);
            painter.DrawRounded(new Rect(12, 65, 90, 44), 10, Gold);
            painter.DrawRounded(new Rect(115.3f, 65, 60, 44), 10, Ink, stroke: 1);
            painter.DrawRounded(new Rect(185, 65, 60, 44), 18, Ink, corners: Corners.Upper);
            // A radius of 99 is far more than half the box, here and for the bar that follows.
            painter.DrawRounded(new Rect(260, 65, 45, 45), 99, Ink with { A = 0.5f });
            painter.DrawRounded(new Rect(12, 40, 90, 6), 99, Ink);
            painter.DrawRounded(new Rect(12, 12, 90, 18), 0, Ink, stroke: 2);
            painter.Draw(check, new Rect(120, 14, 32, 32), Ink);
            painter.DrawFilled(ring, new Rect(170, 10, 40, 40), Color.Red, new Filling(FillMethod.Radial, 0.65f));
            // Factors apply from left to right: the panel turns about the origin, on which its
            // rectangle is centred, then moves to (270, 30), and is scaled last with everything
            // else.
            painter.Transform = Matrix3x2.CreateRotation(0.3f) * Matrix3x2.CreateTranslation(270, 30) * painter.Transform;
            painter.DrawRounded(new Rect(-30, -14, 60, 28), 8, Gold);
        });
        AssertApproved(picture, "shapes");
    }

    [Fact]
    public void TextsLookAsApproved()
    {
        const string Long = "The quick brown fox jumps over the lazy dog by the river";
        TextBlock[] blocks =
        [
            new() { Text = Long, Wrap = true },
            new() { Text = "오르반에 오신 것을 <b>환영</b>합니다, Größe 123", Rich = true, Wrap = true, Anchor = TextAnchor.MiddleCenter },
            new() { Text = "<color=#F44>red <b>bold <i>both</i></b></color> <size=24>big</size> <i>slant</i>", Rich = true },
            new()
            {
                Text = "Rim 외곽선",
                Size = 26,
                Weight = FontWeight.SemiBold,
                OutlineWidth = 2,
                Anchor = TextAnchor.MiddleRight,
            },
            new() { Text = Long, Overflow = TextOverflow.Ellipsis, ShadowOffset = new(1, -1), Anchor = TextAnchor.LowerLeft },
            new() { Text = Long + " " + Long, Wrap = true, Overflow = TextOverflow.Shrink, ShownCharacters = 100 },
        ];
        var picture = Painted(570, 218, painter =>
        {
            painter.Transform = Matrix3x2.CreateScale(1.25f);
            foreach (var (i, block) in blocks.Index())
            {
                // Two columns 224 apart and three rows 56 apart, filled from the top down, since y
                // grows upwards: block 0 lies at (8, 118) and block 5 at (232, 6).
                var box = new Rect(8 + i % 2 * 224, 118 - i / 2 * 56, 216, 48);
                painter.Fill(box, i < 2 ? Linen : Color.FromBytes(70, 110, 90));
                block.Draw(painter, box, i < 2 ? Ink : Color.White);
            }
        });
        AssertApproved(picture, "texts");
    }

    [Fact]
    public void APictureThatLeftTheCardComesBackWhenItIsDrawn()
    {
        var sprite = new Sprite(Pixels("R"));
        var place = new Quad(new(0, 0), new(1, 0), new(1, 1), new(0, 1), default);
        string Shown() => Letters(Painted(1, 1, painter => painter.Draw(sprite, place, Color.White)))[0];
        Assert.Equal("R", Shown());

        sprite.Texture.ReleaseGpuCopy();
        // A picture without the sprite comes in between, so that its return has to come from
        // drawing it again.
        Assert.Equal("K", Letters(Painted(1, 1, static _ => { }))[0]);
        Assert.Equal("R", Shown());
    }
}
