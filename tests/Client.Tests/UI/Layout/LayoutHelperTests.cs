/*
 * Builds small pieces of screen from markup, changes the window, a parent or a child, and compares
 * the resulting positions and sizes with worked numbers. Where a test runs Frames or Pass between
 * the change and the check, the helper does its work as time advances; where it does not, the
 * effect has to be there at once. A chat field, a lookup of parts by name and a shuffle are tried
 * in the same way, by their results alone.
 */
namespace Orvane.Tests;

public class LayoutHelperTests : ScreenTest
{
    /// <summary>
    /// A 4:3 window is 0.75 times as wide for its height as a 16:9 one, so 960 of 1280 are left.
    /// The excepted width does not shrink: with 640 excepted the scale is (960 - 640) / (1280 -
    /// 640) = 0.5. Excepting all 1280 leaves nothing to divide by and gives 1, as the square window
    /// does.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 0, 1)]
    [InlineData(1024, 768, 0, 0.75f)]
    [InlineData(1024, 768, 640, 0.5f)]
    [InlineData(1024, 768, 1280, 1)]
    [InlineData(800, 800, 0, 1)]
    public void ASquatWindowShrinksWhatAsksForIt(int width, int height, int except, float scale)
    {
        var panel = Build($"""<AutoSizeLayout exceptSize="{except}" />""");
        Window.Size = new Vector2(width, height);
        Pass(0.3);
        Assert.Equal(scale, panel.LocalScale.X, 0.001f);
    }

    [Fact]
    public void RelativePartsFollowTheirParent()
    {
        var parent = Build("""
            <Box at="center" size="400 100">
              <Box with="UIRelativePosition, UIRelativeSize" UIRelativePosition.relative_x="1" UIRelativeSize.relative_w="0.25" />
            </Box>
            """);
        Frames(2);
        // A relative x of 1 is the parent's edge, half its width from the centre: 400 / 2 = 200.
        // The width is 0.25 * 400 = 100, and both halve with the parent.
        Assert.Equal((200, 100), (parent.Children[0].LocalPosition.X, parent.Children[0].Rect.Width));
        parent.Box.Width = 200;
        Frames(2);
        Assert.Equal((100, 50), (parent.Children[0].LocalPosition.X, parent.Children[0].Rect.Width));
    }

    /// <summary>
    /// Elements stand 100 + 10 = 110 apart, and the first is at minus half of that times the number
    /// shown: -165 for three, -110 for two. A hidden middle leaves no hole.
    /// </summary>
    [Theory]
    [InlineData(true, -165, 55)]
    [InlineData(false, -110, 0)]
    public void AnAlignmentCentresWhatIsShown(bool showsMiddle, float first, float last)
    {
        const string Part = """<Box into="alignmentElements" at="center" size="100 20" />""";
        var row = Build($"""<UIComponentAlignment spacing="10" at="center">{Part}{Part}{Part}</UIComponentAlignment>""");
        row.Children[1].SetActive(showsMiddle);
        row.Get<UIComponentAlignment>()!.set(0.1f);
        Pass(0.2);
        Assert.Equal((first, last), (row.Children[0].LocalPosition.X, row.Children[2].LocalPosition.X));
    }

    [Fact]
    public void AFrameKeepsItsMarginsAroundAChildThatGrows()
    {
        var frame = Build("""
            <ContentSizeFitterExtended at="center" size="120 60"><Box at="center" size="100 20" /></ContentSizeFitterExtended>
            """);
        var fitter = frame.Get<ContentSizeFitterExtended>()!;
        var child = frame.Children[0].Rect;
        TurnWindow();
        fitter.horizontalData.target = child;
        // Called while the child is still 100 wide, which fixes the margins at 120 - 100 = 20;
        // growing the child first would change them. Only the horizontal side has a target, so the
        // width becomes 200 + 20 and the height stays 60.
        fitter.SetTarget();
        child.Size = new Vector2(200, 90);
        Frames(2);
        Assert.Equal(new Vector2(220, 60), frame.Rect.Size);
    }

    [Fact]
    public void ASliderMovesTallContentsInLandscapeOnly()
    {
        var screen = Build("""
            <Popup_PayBackInfo>
              <Box name="contents" at="bottom" size="100 1000" />
              <Slider with="Popup_Scroll" />
            </Popup_PayBackInfo>
            """);
        var contents = screen.Find("contents")!.Rect;
        var slider = screen.GetInChildren<Slider>()!;
        Frames(2);
        slider.Value = 0.5f;
        Assert.Equal((-260, true), (contents.AnchoredPosition.Y, slider.IsActive));
        TurnWindow();
        // The contents must return to 0 although the slider's value was left at 0.5.
        Assert.Equal((0, false), (contents.AnchoredPosition.Y, slider.IsActive));
    }

    [Fact]
    public void ACellFindsItsPartsByNameAndKind()
    {
        var cell = Build("""<MultiPurposeCell><Image name="Rank" /><Row><Label name="Rank" /></Row></MultiPurposeCell>""")
            .Get<MultiPurposeCell>()!;
        // Both parts are called Rank, so the type argument decides which one is found.
        Assert.NotSame(cell.Get<Image>("Rank")!.Object, cell.Get<Label>("Rank")!.Object);
        Assert.Same(cell.Get<SceneObject>("Rank")!.Rect, cell.Get<UIRect>("Rank"));
        Assert.Null(cell.Get<Button>("Rank"));
        Assert.Null(cell.Get<SceneObject>(""));
    }

    [Fact]
    public void AChatFieldKeepsTheKeyboardFromLineToLine()
    {
        List<string> lines = [];
        var field =
            Build("""<InputFieldNativeKeyboard at="center" m_ContinueIfReturn="true" />""").Get<InputFieldNativeKeyboard>()!;
        field.Submitted = line => (field.Text, lines) = ("", [.. lines, line]);
        field.ActivateInputField();
        Frames(2);
        // The field was activated only once, so the second line arrives only if Enter left it
        // focused.
        foreach (string line in new[] { "hello", "there" })
        {
            Type(line);
            Press(Key.Enter);
        }
        Assert.Equal(["hello", "there"], lines);
        Assert.Equal("field", field.Get<Panel>()!.Skin!.Name);
        field.DeactivateInputField();
        Assert.False(field.isFocused);
    }

    [Fact]
    public void ASidePanelMakesRoomAtOnceAndAFitterTellsOfIt()
    {
        var column = Build("""<Column at="top" with="ContentSizeFitterCustom"><Box size="50" /><Box size="50" /></Column>""");
        SideBase panel = column.Children[0].Add(new Side());
        List<float> heights = [];
        // Lays the column out before the callback is set, so that heights holds just the two later
        // changes. No frame runs after this one: the new height must be there when SetActive
        // returns.
        Frame();
        column.Get<ContentSizeFitterCustom>()!.SetCallbackDimensionsChange(() => heights.Add(column.Rect.Height));
        panel.SetActive(false);
        Assert.Equal(50, column.Rect.Height);
        panel.SetActive(true);
        Assert.Equal([50, 100], heights);
    }

    [Fact]
    public void WordsOnAMirroredParentStayReadable()
    {
        var unit = Build("""<Box><Box with="AlwaysScaleOne" /></Box>""");
        // The repeated -1 catches a correction that merely flips the sign each frame: it would
        // pass once and then fail.
        foreach (int facing in new[] { -1, -1, 1 })
        {
            unit.LocalScale = new Vector2(facing, 1);
            Frame();
            Assert.True(unit.Children[0].Scale.X > 0);
        }
    }

    [Fact]
    public void AShuffleReachesEveryOrder()
    {
        var orders = Enumerable.Range(0, 600).CountBy(_ =>
        {
            List<char> letters = ['a', 'b', 'c'];
            letters.Shuffle();
            return string.Concat(letters);
        }).ToList();
        Assert.Equal(6, orders.Count);
        // 600 shuffles over 3! = 6 orders give 100 each on average, with a standard deviation of
        // about 9, so the bounds lie more than three deviations away.
        Assert.All(orders, order => Assert.InRange(order.Value, 70, 130));
    }

    sealed class Side : SideBase;
}
