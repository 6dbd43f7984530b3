/*
 * Scrolls a list by drags, wheel, bar and code, and checks where it comes to rest. The constructor
 * builds a view 200 high around rows of 50, 100 and 1050, so there is 1000 to scroll, and most
 * tests count on these numbers. A pull upwards raises Position.Y, and its first 10 are used up
 * before the drag takes hold. Pull leaves the pointer down, so what happens on release needs
 * ReleasePointer and then time to play.
 */
namespace Orvane.Tests;

public sealed class ScrollViewTests : ScreenTest
{
    readonly ScrollView view, inner;
    int clicks;

    public ScrollViewTests()
    {
        Build("""
            <ScrollView name="view" size="300 200">
              <Column name="rows">
                <ScrollView name="inner" axis="horizontal" bars="never"><Box size="900 50" /></ScrollView>
                <Button name="row" height="100" />
                <Box name="rest" height="1050" />
              </Column>
            </ScrollView>
            """);
        view = Part<ScrollView>("view");
        inner = Part<ScrollView>("inner");
        Part<Button>("row").Click = () => clicks++;
    }

    [Fact]
    public void AFlingFromARowScrollsOnAndClicksNothing()
    {
        Pull(Middle("row"), new Vector2(0, 100));
        // A pull of 100 less the 10 of the threshold.
        Assert.Equal(90, view.Position.Y, 0.1f);
        Assert.False(Part<Button>("row").IsPressed);
        ReleasePointer();
        Stage.Play(4);

        Assert.InRange(view.Position.Y, 200, 500);
        Assert.Equal((Vector2.Zero, 0), (view.Velocity, clicks));
    }

    /// <summary>
    /// The first press only halts the list and is not passed on to the button as a click; the next
    /// one is.
    /// </summary>
    [Fact]
    public void APressStopsARunningListWithoutClicking()
    {
        view.Velocity = new Vector2(0, 400);
        Click("row");
        Assert.Equal((Vector2.Zero, 0), (view.Velocity, clicks));

        Click("row");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// After the threshold, 60 leaves 50, which is a row's place, and 90 leaves 80, which is nearer
    /// to 100 than to 50.
    /// </summary>
    [Theory]
    [InlineData(-30, 0)]
    [InlineData(60, 50)]
    [InlineData(90, 100)]
    public void ADragEndsOnAWholeRow(float drag, float rest)
    {
        view.RestsEvery = 50;
        Pull(Middle("row"), new Vector2(0, drag));
        // Holding still lets the speed of the drag die away, so that only the position decides the
        // row.
        Stage.Play(0.5f);
        ReleasePointer();
        Stage.Play(1);
        Assert.Equal(rest, view.Position.Y, 0.5f);

        // A fifth of a notch would move about 14, less than half a row, and yet must go one whole
        // row on.
        Do(InputEvent.Wheel(Middle("view"), new Vector2(0, -0.2f)));
        Stage.Play(1);
        Assert.Equal(rest + 50, view.Position.Y, 0.5f);
    }

    /// <summary>
    /// An elastic view follows a pull past its edge only in part, at most 45 for the 90 that count;
    /// a stiff one stays at 0.
    /// </summary>
    [Theory]
    [InlineData(true, -45, -10)]
    [InlineData(false, 0, 0)]
    public void AnEdgeGivesAndSpringsBack(bool elastic, float least, float most)
    {
        view.Elastic = elastic;
        Pull(Middle("row"), new Vector2(0, -100));
        Assert.InRange(view.Position.Y, least, most);
        ReleasePointer();
        Stage.Play(1);

        Assert.Equal(0, view.Position.Y, 0.01f);
    }

    /// <summary>
    /// The margin at an end shrinks by the distance scrolled away from it: 2 from the top leaves 6
    /// - 2 = 4, and from 6 on there is none.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 0)]
    [InlineData(2, 4, 0)]
    [InlineData(500, 0, 0)]
    [InlineData(1000, 0, 6)]
    public void RingsShowBeyondAnEndThatHidesNoMore(float position, float above, float below)
    {
        view.Position = new Vector2(0, position);
        Stage.Play(0.1f);

        Assert.Equal(new Edges(above, 6, below, 6), view.Get<Clipper>()!.Margin);
    }

    [Theory]
    [InlineData(-100, 40, true)]
    [InlineData(-40, 100, false)]
    public void NestedViewsShareADragByItsMainAxis(float x, float y, bool isInner)
    {
        Pull(Middle("inner"), new Vector2(x, y));

        Assert.Equal((isInner, !isInner), (inner.Position.X > 0, view.Position.Y > 0));
    }

    [Fact]
    public void TheWheelGoesOnToTheOuterViewAtAnEnd()
    {
        Do(InputEvent.Wheel(Middle("inner"), new Vector2(0, -99)));
        Stage.Play(1);
        // The inner view uses up the whole turn even though it reaches its end; the rest is not
        // handed to the outer one. Only a turn that starts at the end goes on.
        Assert.Equal((1, 0), (MathF.Round(inner.NormalizedPosition.X, 3), view.Position.Y));

        Do(InputEvent.Wheel(Middle("inner"), new Vector2(0, -1)));
        Stage.Play(1);
        Assert.Equal(72, view.Position.Y, 0.1f);
    }

    [Fact]
    public void TheBarMovesTheContentAndGoesWhenAllFits()
    {
        var bar = view.VerticalBar!;
        Pull(bar.Rect.World.Center + new Vector2(0, 90), new Vector2(0, -400));
        ReleasePointer();
        Assert.Equal(1000, view.Position.Y, 0.1f);

        Part("rest").SetActive(false);
        Stage.Play(1);
        // With 150 of content left in 200 the bar goes, and the rows get back the width it took.
        Assert.Equal((false, 300), (bar.IsActive, Part("rows").Rect.Width));
        Assert.Equal(0, view.Position.Y, 0.01f);
    }

    /// <summary>
    /// Without a bar both boxes fit side by side, 40 high. With one they wrap to 80 and seem to
    /// need it, so the view must also judge the layout without the bar, or the bar would never go.
    /// </summary>
    [Fact]
    public void TheBarGoesWhenItsOwnRoomIsAllThatTheContentLacks()
    {
        var note = Build("""
            <ScrollView at="top-left" size="100 30">
              <Box flow="wrap"><Box size="50 40" /><Box size="50 40" /></Box>
            </ScrollView>
            """).Get<ScrollView>()!;
        Assert.True(note.VerticalBar!.IsActive);

        note.Object.Box.Height = 40;
        Stage.Step();
        Assert.Equal((false, Vector2.Zero), (note.VerticalBar.IsActive, note.Range));
    }

    /// <summary>
    /// At full width the square is 100 high and overflows 95; beside a bar it is narrower and may
    /// fit. Deciding afresh each frame would switch the bar on and off.
    /// </summary>
    [Fact]
    public void ContentThatTheBarMakesShorterDoesNotFlicker()
    {
        var picture = Build("<ScrollView at='top-left' size='100 95'><Box ratio='1' /></ScrollView>").Get<ScrollView>()!;
        int changes = 0;
        picture.Changed = _ => changes++;
        Stage.Step(5);

        Assert.Equal(0, changes);
    }

    [Fact]
    public void ContentThatIsCaughtBeyondItsEdgeStaysUnderThePointer()
    {
        var pointer = Middle("view");
        Pull(pointer, new Vector2(0, -300));
        ReleasePointer();
        Do(InputEvent.Down(pointer));
        float caught = view.Position.Y;
        Do(InputEvent.Move(pointer - new Vector2(0, 10)));

        Assert.True(view.IsDragging && caught < -30);
        // The move of 10 starts the drag but is used up by its threshold, so the content must not
        // jump from where it was caught.
        Assert.Equal(caught, view.Position.Y, 0.1f);
    }

    [Fact]
    public void AGlideEndsWithinContentThatShrinksOnTheWay()
    {
        view.GlideTo(view.Range, rate: 5);
        // The content is now 50 + 100 + 150 = 300 high, which leaves 100 to scroll instead of
        // 1000.
        Part("rest").Box.Height = 150;
        for (int frame = 0; frame < 30; frame++)
        {
            Stage.Step();
            Assert.True(frame == 0 || view.Position.Y <= 100.01f, $"At {view.Position.Y} in frame {frame}.");
        }
    }

    [Fact]
    public void ListenersHearOnceOfWhatCodeDoesAndItSeesNewRows()
    {
        List<Vector2> received = [];
        view.Changed = received.Add;
        Part("rest").Box.Height = 2050;
        // No frame has passed since the row grew, so the new end at 2000 is found only if the
        // layout is brought up to date here.
        view.ScrollToBottom();
        Stage.Step(3);

        Assert.Equal(2000, view.Position.Y, 0.01f);
        Assert.Equal([Vector2.Zero], received);
    }

    [Fact]
    public void ContentThatCodePlacesIsLeftToIt()
    {
        var table = Build("<Box at='top-left' size='100' />");
        var content = new SceneObject("Content", table).Rect;
        content.Pivot = Vector2.UnitY;
        content.Set(Vector2.UnitY, Vector2.One, Vector2.Zero, new Vector2(0, 400));
        var added = table.Add(new ScrollView { Content = content });
        Stage.Step();
        // Content of 400 in a view of 100 leaves 300 to scroll, and half of that is 150. Its size
        // and anchors stay as the code set them.
        added.NormalizedPosition = new Vector2(0, 0.5f);
        Stage.Step();

        Assert.Equal((new Vector2(0, 150), new Vector2(100, 400)), (content.AnchoredPosition, content.Size));
    }

    [Fact]
    public void ScrollingMakesNoGarbage()
    {
        view.Velocity = new Vector2(0, 900);

        Assert.Equal(0, GarbageOf(20));
    }
}
