/*
 * Checks where page views, pickers and snapping scroll views come to rest, and what they report on
 * the way. The builders Pager and Picker open a widget and let its callback write to the shared
 * Calls list, so a test can compare both the order and the number of reports. Input goes in by
 * drag, wheel or key, or by setting position and speed directly; then time passes until the widget
 * has settled.
 */
namespace Orvane.Tests;

public sealed class PagingTests : WidgetTest
{
    const string Pages = "<Label text='One' /><Label text='Two' /><Label text='Three' /><Button text='Four' />";

    /// <summary>
    /// Pages are 400 wide, so 700 is 1.75 pages and rests on 2, and 600 is 1.5 and also rests on 2.
    /// A speed of 50 changes nothing, while 150 goes one page beyond the nearest: negative leads on
    /// to 3, positive back to 1. At 1200 and at 0 there is no further page, yet the page is still
    /// reported.
    /// </summary>
    [Theory]
    [InlineData(700, -50, 2)]
    [InlineData(700, -150, 3)]
    [InlineData(700, 150, 1)]
    [InlineData(600, 0, 2)]
    [InlineData(1200, -150, 3)]
    [InlineData(0, 150, 0)]
    public void APagerRestsOnTheNearestPageOrAfterAFlingOneFurther(float releasedAt, float speed, int page)
    {
        var pager = Pager();
        pager.Position = new Vector2(releasedAt, 0);
        pager.Velocity = new Vector2(speed, 0);
        pager.OnEndDrag(new PointerEvent());
        Pass(1.5);

        Assert.Equal([page], Calls);
        Assert.Equal(page * 400, pager.Position.X, 0.01);
    }

    [Fact]
    public void PagesAreTurnedByDragWheelAndKeys()
    {
        var pager = Pager();
        Pull(pager, new Vector2(-250, 0));
        Assert.Equal(["Two"], Texts);

        Wheel(pager.Rect.World.Center, -1);
        Press(Key.Left, Key.Home, Key.Left, Key.Tab);
        Pass(1.5);
        // The pull of 250 passes half of 400 and gives 1, the wheel gives 2, Left gives 1 and Home
        // gives 0. The second Left finds no earlier page and reports nothing. Tab moves the focus
        // to the button on the last page, which brings page 3 into view.
        Assert.Equal([1, 2, 1, 0, 3], Calls);
        Assert.Equal(["Four"], Texts);
    }

    [Fact]
    public void APagerKeepsItsPageWhenItsWidthChangesAndClosesTheGapOfAHiddenOne()
    {
        var pager = Pager();
        pager.selected = 3;
        pager.Object.Box.Width = 250;
        Frames(1);
        Assert.Equal(["Four"], Texts);

        // With the second page hidden, "Four" moves from index 3 to 2, and its place becomes 2 ×
        // 250 = 500.
        pager.activePages[1].SetActive(false);
        pager.Refresh();
        Pass(1.5);
        Assert.Equal((2, 500), (pager.selected, MathF.Round(pager.Position.X)));
    }

    /// <summary>
    /// The pull runs 10 across and 60 along the vertical, so the outer view takes it whole and the
    /// pager inside does not move.
    /// </summary>
    [Fact]
    public void ADragGoesToTheViewAlongWhoseAxisItRuns()
    {
        var pager = Open<UIPageView>(
            $"<ScrollView size='400 200'><Column><UIPageView height='300'>{Pages}</UIPageView></Column></ScrollView>");
        var outer = pager.Object.Parent!.GetInParents<ScrollView>()!;
        Pull(outer, new Vector2(-10, 60));

        Assert.Equal(0, pager.Position.X);
        Assert.InRange(outer.Position.Y, 55, 65);
    }

    /// <summary>
    /// Rows are 40 high, so a pull of 130 is 3.25 rows and rests on row 3 at 120. Down on the last
    /// row reports nothing. The chosen row stands in the middle of the view: (200 - 40) / 2 = 80.
    /// </summary>
    [Fact]
    public void APickerIsTurnedByDragClickWheelAndKeys()
    {
        var picker = Picker();
        Pull(picker, new Vector2(0, 130));
        Assert.Equal(120, picker.Position.Y, 0.01);

        Click("#5.");
        Wheel(picker.Rect.World.Center, 1);
        Press(Key.Up, Key.End, Key.Down);
        Pass(1.5);
        Assert.Equal([3, 5, 4, 3, 9], Calls);
        Assert.Equal(80, CornerOf(picker, 9).Y);
    }

    [Fact]
    public void APickerThatWasFlungSettlesOnlyOnceItIsSlow()
    {
        var picker = Picker();
        picker.Velocity = new Vector2(0, 400);
        picker.OnEndDrag(new PointerEvent());
        Pass(0.3);
        Assert.Empty(Calls);

        Pass(2);
        Assert.Equal((int)Assert.Single(Calls) * 40, picker.Position.Y, 0.01);
    }

    /// <summary>
    /// The row is cut to the last one there is: 8 of 5 rows becomes 4, 3 stays, and with no rows it
    /// is 0. Neither setting the row nor initializing again calls back.
    /// </summary>
    [Theory]
    [InlineData(8, 5, 4)]
    [InlineData(3, 5, 3)]
    [InlineData(3, 0, 0)]
    public void APickerKeepsItsRowAsFarAsTheNewRowsReachAndTellsNobody(int before, int count, int after)
    {
        var picker = Picker();
        picker.selected = before;
        picker.Initialize(count, Number, row => Calls.Add(row));
        Pass(0.5);

        Assert.Equal((after, after * 40f), (picker.selected, picker.Position.Y));
        Assert.Empty(Calls);
    }

    /// <summary>
    /// The content is 500 wide in a view of 100, which leaves 400 to scroll, and five pages put
    /// stops 0.25 apart. The one extra pixel matters: 151 / 400 is just past the middle between
    /// 0.25 and 0.5, so it goes on to 0.5. With one page the view returns to 0, and with none Snap
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData(5, 150, 0.5f)]
    [InlineData(5, 110, 0.25f)]
    [InlineData(1, 150, 0)]
    public void APlainViewSnapsToAPageAtTheEndOfADrag(int pages, float pulled, float rest)
    {
        var handler = Open<ScrollRectEventHandler>(
            "<ScrollView with='ScrollRectEventHandler' axis='horizontal' size='100'><Box width='500' /></ScrollView>");
        handler.SetOnEndDrag(() => handler.scrollRect.Snap(pages, handler.GetNormalizedPosition()));
        Pull(handler, new Vector2(-pulled - 1, 0));

        Assert.Equal(rest, handler.GetNormalizedPosition(), 0.001);
        Assert.Null(handler.scrollRect.Snap(0, 1));
    }

    UIPageView Pager()
    {
        var pager = Open<UIPageView>($"<UIPageView size='400 200'>{Pages}</UIPageView>");
        pager.onSelected = page => Calls.Add(page);
        return pager;
    }

    UIPickerView Picker()
    {
        var picker = Open<UIPickerView>("<UIPickerView size='200' rowHeight='40'><Label /></UIPickerView>");
        picker.Initialize(10, Number, row => Calls.Add(row));
        return picker;
    }
}
