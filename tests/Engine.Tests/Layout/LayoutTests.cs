/*
 * Builds small pieces of markup on a canvas and checks where the layout puts them. Build makes the
 * objects and steps one frame, and the places are read afterwards with PlaceOf, in whole window
 * pixels from the upper left. Tests that change something later must step the stage again before
 * they read, because places are settled during a frame. The expected numbers follow from sizes in
 * the markup and from a window of 1280 by 720, unless a test sets its own.
 */
namespace Orvane.Tests;

public sealed class LayoutTests : ScreenTest
{
    const string A = "<Box name='a' size='40 20' />", B = "<Box name='b' size='60 30' />";

    /// <summary>
    /// The outer box is 300 by 100. With a gap of 10 and a padding of 5, b starts at 5 + 40 + 10 =
    /// 55, and without a cross word it is centred: (100 - 30) / 2 = 35. In the grid, two columns
    /// share 300 - 20, so each is 140 wide, and a ratio of 7 makes a 20 high. In the wrap, 40 + 10
    /// + 200 + 10 + 60 is more than 300, so b goes to a second line at 20 + 10.
    /// </summary>
    [Theory]
    [InlineData("flow='row' gap='10' padding='5'", A + B, "5 40 40 20", "55 35 60 30")]
    [InlineData("flow='row' align='end' cross='start'", A + B, "200 0 40 20", "240 0 60 30")]
    [InlineData("flow='row' align='between' cross='end'", A + B, "0 80 40 20", "240 70 60 30")]
    [InlineData("flow='row' cross='start'", A + "<Spacer />" + B, "0 0 40 20", "240 0 60 30")]
    [InlineData(
        "flow='row' cross='stretch'", "<Box name='a' width='fill' /><Box name='b' width='2*' />", "0 0 100 100", "100 0 200 100")]
    [InlineData("flow='row' cross='stretch'", "<Box name='a' width='fill' minWidth='200' /><Box name='b' width='fill' />",
        "0 0 200 100", "200 0 100 100")]
    [InlineData("flow='row' cross='stretch'", "<Box name='a' width='fill' maxWidth='50' /><Box name='b' width='fill' />",
        "0 0 50 100", "50 0 250 100")]
    [InlineData("flow='column'", "<Box name='a' height='25%' margin='5' /><Box name='b' height='fill' width='50%' />",
        "5 5 290 25", "0 35 150 65")]
    [InlineData(
        "flow='column' gap='4'", $"{A}<Box size='9' active='false' /><Box size='9' at='center' />{B}", "0 0 40 20", "0 24 60 30")]
    [InlineData("flow='column'", "<Box size='9 5' order='7' /><Box name='b' size='60 30' order='2' /><Box name='a' size='40 20' />",
        "0 0 40 20", "0 20 60 30")]
    [InlineData("flow='grid' columns='2' gap='20'", "<Box name='a' ratio='7' /><Box /><Box name='b' height='8' />", "0 0 140 20",
        "0 40 140 8")]
    [InlineData(
        "flow='grid' cell='140 30' align='center'", "<Box name='a' /><Box /><Box name='b' />", "10 0 140 30", "10 30 140 30")]
    [InlineData("flow='wrap' gap='10'", $"{A}<Box size='200 20' />{B}", "0 0 40 20", "0 30 60 30")]
    [InlineData("padding='10'", "<Box name='a' /><Box name='b' at='bottom-right' size='20' margin='4' offset='0 6' />",
        "10 10 280 80", "276 70 20 20")]
    [InlineData("", "<Box name='a' at='top' width='fill' height='8' /><Box name='b' size='900 20' maxWidth='100%' />",
        "0 0 300 8", "0 40 300 20")]
    public void ChildrenArePlaced(string words, string children, string a, string b)
    {
        // The outer box sits in the window's upper left corner, so places in the window are also
        // places within the box.
        Build($"<Box at='top-left' size='300 100' {words}>{children}</Box>");

        Assert.Equal((a, b), (PlaceOf("a"), PlaceOf("b")));
    }

    [Fact]
    public void ABoxFollowsItsTextAndTheLongestTextGivesWay()
    {
        Build("""
            <Row name='row' at='top-left' maxWidth='300' padding='10'>
              <Label name='text' text='Hi' /><Button name='ok' text='Take it' />
            </Row>
            """);
        // This rectangle is read again after the text grows, whereas the button's size below is a
        // copied value from before. That is how the last checks tell what changed from what
        // stayed.
        var row = Part("row").Rect;
        var text = Part<Label>("text");
        var button = Part("ok").Rect.Size;
        Assert.Equal(text.Rect.Width + button.X + 20, row.Width);

        // The text now wants more than the row's 300 allows. It has to wrap and make the row
        // higher, while the button keeps its size.
        text.Text = string.Concat(Enumerable.Repeat("A text that needs several lines. ", 4));
        Stage.Step();

        Assert.Equal(300, row.Width);
        Assert.Equal(button, Part("ok").Rect.Size);
        Assert.Equal(text.Rect.Height + 20, row.Height);
        Assert.False(text.IsCut);
    }

    [Fact]
    public void AWindowStaysOnTheCanvasAndItsListGivesWay()
    {
        Build("""
            <Column name="window" at="center" maxHeight="100%" margin="10" width="200">
              <ScrollView name="list"><Box name="rows" height="100" /></ScrollView>
              <Box name="foot" height="40" />
            </Column>
            """);
        // The height is 100 + 40, so the window lies at (1280 - 200) / 2 = 540 and (720 - 140) / 2
        // = 290.
        Assert.Equal("540 290 200 140", PlaceOf("window"));

        // The margins leave 720 - 20 = 700. The foot keeps its 40, so the list shrinks to 660 and
        // the foot starts at 10 + 660.
        Part("rows").Box.Height = 5000;
        Stage.Step();

        Assert.Equal(("540 10 200 660", "540 670 200 40"), (PlaceOf("list"), PlaceOf("foot")));
    }

    [Fact]
    public void WhatCodeMovesOrSizesStaysSo()
    {
        Build("<Column name='tip' at='center'><Label name='text' text='a' /><Box name='bar' /></Column>");
        Part("tip").Rect.AnchoredPosition = new Vector2(70, 80);
        Part("bar").Rect.Height = 33;
        // An object without markup still takes up room in the column: its height of 7 is added to
        // the bar's 33 below.
        var loose = new SceneObject("loose", Part("tip"));
        loose.Rect.Size = new Vector2(5, 7);
        Part<Label>("text").Text = "something longer";
        Stage.Step();

        Assert.Equal(new Vector2(70, 80), Part("tip").Rect.AnchoredPosition);
        Assert.Equal(Part("text").Rect.Size + new Vector2(0, 33 + 7), Part("tip").Rect.Size);
    }

    [Fact]
    public void WhatChangedWhileHiddenIsRightWhenShown()
    {
        var root = Build($"<Row at='top-left' cross='start'><Row name='inner' active='false'>{A}</Row>{B}</Row>");
        root.SetActive(false);
        Part("a").Box.Width = 100;
        Part("inner").SetActive(true);
        // This frame passes while everything is hidden, so the new width must not be forgotten in
        // it. Once shown, the inner row is 100 wide and b starts at 100.
        Stage.Step();
        root.SetActive(true);
        Stage.Step();

        Assert.Equal("100 0 60 30", PlaceOf("b"));
    }

    /// <summary>
    /// World is in window pixels and Size in points, with one scale for both directions: 1920 by
    /// 1080 is drawn at 1.5, 480 by 450 at 0.5 and 720 by 1600 at 2.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 1280, 720)]
    [InlineData(2560, 720, 2560, 720)]
    [InlineData(480, 450, 960, 900)]
    [InlineData(720, 1600, 360, 800)]
    [InlineData(1280, 1280, 960, 960)]
    [InlineData(600, 700, 600, 700)]
    public void TheCanvasCoversTheWindow(int width, int height, int pointsWide, int pointsHigh)
    {
        Build("<Box name='all' at='fill' />");
        Window.Size = new Vector2(width, height);
        Stage.Step();

        Assert.Equal($"0 0 {width} {height}", PlaceOf("all"));
        Assert.Equal(new Vector2(pointsWide, pointsHigh), Part("all").Rect.Size);
    }

    [Fact]
    public void AnIncludedWindowKeepsBothFormsThroughTurns()
    {
        var library = new TemplateLibrary();
        library.Add("Frame.xml", "<Box look='window' height='100'><Box name='side' only='landscape' /></Box>");
        library.Add("Screen.xml", "<Frame name='w' width='500' />");
        Window.Size = new Vector2(360, 640);
        Stage.Step();
        library.Find("Screen")!.Create(Canvas.Object);

        // Upright, the window spans the full width at the bottom, at 640 - 100 = 540. Lying, it
        // has its own width in the middle, at (1280 - 500) / 2 = 390. The first size comes again
        // to show that the turn lost nothing.
        foreach (var (size, place) in new[] { (new Vector2(360, 640), "0 540 360 100"), (new(1280, 720), "390 310 500 100"),
            (new(360, 640), "0 540 360 100") })
        {
            Window.Size = size;
            Stage.Step();
            Assert.Equal((place, Stage.IsLandscape), (PlaceOf("Screen"), Part("side").ActiveSelf));
        }
    }

    [Fact]
    public void OnlyWhatChangedIsLaidOutAndWithoutGarbage()
    {
        Build($"""
            <Column at='center'>
              <Row>{A}</Row><Row name='line'><Label name='count' /></Row><Row>{B}</Row><Box size='200 0' />
            </Column>
            """);
        var count = Part<Label>("count");
        var queue = Stage.Local<LayoutQueue>();
        int before = queue.Arranged;
        Stage.Step(3);
        Assert.Equal(before, queue.Arranged);

        count.Text = "1";
        Stage.Step();
        // One changed label costs two arrangements, although the column holds three rows.
        Assert.Equal(before + 2, queue.Arranged);

        // Shows one to seven digits in turn, so the layout has work in the measured frames. A span
        // of a constant string is passed because building strings here would itself count as
        // garbage.
        Stage.Each(FramePhase.Late, () => count.SetText("1234567".AsSpan(0, 1 + (int)(Time.FrameCount % 7))));
        Do(InputEvent.Move(Middle("count")));
        Assert.Equal(0, GarbageOf(30));
    }
}
