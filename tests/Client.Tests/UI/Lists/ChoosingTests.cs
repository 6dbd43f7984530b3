/*
 * Tries the widgets with which a player chooses something: tabs, select boxes, picture boxes,
 * toggles and fold-outs. Each test opens a widget from markup, hangs a callback on it that writes
 * to Told where calls matter, and then works it by pointer, by keys or from code. What was told,
 * and in which order, is compared along with the texts in sight. Since Told is shared by the
 * callbacks of a test, it also shows how calls of different kinds interleave.
 */
namespace Orvane.Tests;

public sealed class ChoosingTests : WidgetTest
{
    [Fact]
    public void TabsShowTheirPageByPointerAndKeysAndTellOfEveryPress()
    {
        var tabs = Tabs();
        // No tab came before the default one, hence -1.
        Assert.Equal((-1, true, false), (tabs.LastIndex, Sees("First page"), Sees("Second page")));

        Click("B");
        Assert.Equal((false, true), (Sees("First page"), Sees("Second page")));
        Click("B");
        Press(Key.Right, Key.Enter);
        // The change is told before the page is entered, and pressing the chosen tab again repeats
        // both. The third tab has no page, so nothing follows (1, 2) and neither page stays in
        // sight.
        Assert.Equal([(0, 1), "page", (1, 1), "page", (1, 2)], Told);
        Assert.Equal(["A", "B", "C"], Texts);
        Assert.Equal([false, false, true], tabs.buttons.Select(button => button.Chosen));
    }

    /// <summary>
    /// OnTab asks for one row more than the tab's index, so the rows show which tab was told. A tab
    /// set before the first frame replaces the default: one load with two rows, not a load for
    /// each.
    /// </summary>
    [Theory]
    [InlineData(null, "#0.")]
    [InlineData(1, "#0. #1.")]
    public void AScreenHearsOfItsFirstTabOnceAndWhenItsListIsReady(int? openedOn, string rows)
    {
        var library = new TemplateLibrary();
        library.Add(typeof(UITabManager).Assembly);
        library.Add(typeof(TabbedList).Assembly);
        var screen = library.Add("Tabbed.xml", """
            <Column with='TabbedList' at='center' size='300'>
              <UITabManager name='tabs' onChanged='OnTab'><Button /><Button /></UITabManager>
              <UITableView name='list' rowHeight='40'><Label /></UITableView>
            </Column>
            """).Create<TabbedList>(Shell.scene!.Object);
        if (openedOn is { } tab)
            screen.tabs.SetCurrentIndex(tab);
        Frames(2);

        Assert.Equal((rows, 1), (string.Join(' ', Texts), screen.Loads));
    }

    [Theory]
    [InlineData(7, 2)]
    [InlineData(-5, 0)]
    public void ATabBeyondTheEndsIsTheNearest(int asked, int chosen)
    {
        var tabs = Tabs("defaultSet='false'");
        // With defaultSet off, neither page shows until a tab is set.
        Assert.Equal(["A", "B", "C"], Texts);
        tabs.SetCurrentIndex(asked, callBack: false);

        Assert.Equal(chosen, tabs.CurrentIndex);
        Assert.Empty(Told);
    }

    [Fact]
    public void BadgesSwitchOnceAndButtonsThatAreAddedAgainAnswerOnce()
    {
        var tabs = Tabs();
        // The result says whether anything switched: the second call finds the badge already on,
        // the first tab has no badge, and there is no tab 9.
        Assert.Equal([true, false, false, false],
            [tabs.BadgeActive(2, true, "count", "12"), tabs.BadgeActive(2, true),
                tabs.BadgeActive(0, true), tabs.BadgeActive(9, true)]);
        WaitFor("12");

        var (a, c) = (tabs.buttons[0], tabs.buttons[2]);
        tabs.ClearButtons();
        // C comes first and so gets index 0; adding it a second time must not make it answer
        // twice. B is left out, so its click tells nothing.
        Array.ForEach([c, a, c], tabs.AddButton);
        Click("B");
        Click("C");
        Assert.Equal([(0, 0)], Told);
        Assert.False(Sees("12"));
    }

    [Fact]
    public void ASelectBoxStopsAtItsEndsAndKeepsTheKeyboard()
    {
        var box = Open<UISelectBox>("<UISelectBox />");
        box.Initialize(3, index => $"#{index}.");
        Press(Key.Tab, Key.Enter, Key.Enter);
        WaitFor("#2.");
        // The box stands at its last entry, where the button for the next one has no use. The same
        // key now steps back, so the keyboard has passed to the other button.
        Press(Key.Enter);
        WaitFor("#1.");

        ClickPart(box, "btPrev", times: 3);
        Assert.Equal(0, box.value);
        box.value = 9;
        Assert.Equal(2, box.value);
    }

    /// <summary>
    /// Seven pictures in three places make pages 0 to 2, and picture 6 is on page 6 / 3 = 2. Steps
    /// stop at the ends unless isLastToStart joins them: seven steps on from 0 are then 0 again.
    /// Paging turns the page and leaves the choice alone. With no places, the page goes along with
    /// the picture.
    /// </summary>
    [Theory]
    [InlineData("", "btNext", 9, 6, 2)]
    [InlineData("isLastToStart='true'", "btPrev", 1, 6, 2)]
    [InlineData("isLastToStart='true'", "btNext", 7, 0, 0)]
    [InlineData("isPaging='true'", "btNext", 1, 0, 1)]
    [InlineData("slots='0'", "btNext", 2, 2, 2)]
    public void AnImageBoxStepsByPictureOrPage(string settings, string button, int times, int selected, int page)
    {
        var box = ImageBox(settings);
        ClickPart(box, button, times);

        Assert.Equal((selected, page), (box.selectedIndex, box.page));
    }

    [Fact]
    public void APictureIsChosenByClickOrKeyAndAnEmptyPlaceIsNot()
    {
        var box = ImageBox("");
        box.page = 1;
        // The second place of page 1 is picture 1 * 3 + 1 = 4. On page 2 the same place would be
        // picture 7, one past the last, so that click tells nothing.
        Click(box.btPreviews[1].Rect.World.Center);
        Press(Key.Right, Key.Enter);
        box.page = 2;
        Click(box.btPreviews[1].Rect.World.Center);

        Assert.Equal([4, 5], Told);
        Assert.Equal([true, false, false], box.imgPreviews.Select(image => image.IsActive));
    }

    /// <summary>
    /// Two texts give the states 0 and 1. Without texts there is only state 0, yet each press is
    /// still told.
    /// </summary>
    [Theory]
    [InlineData("texts='OK, Cancel'", 1)]
    [InlineData("", 0)]
    public void AMultiToggleGoesRound(string settings, int between)
    {
        var toggle = Open<UIMultiToggle>($"<UIMultiToggle {settings} />");
        toggle.onChanged = () => Told.Add(toggle.selected);
        Click(toggle.Rect.World.Center);
        Press(Key.Tab, Key.Space);

        Assert.Equal([between, 0], Told);
    }

    [Fact]
    public void TheFoldOutOfTheChosenTabIsOpenAndPushesTheNextDown()
    {
        var tabs = Open<UITabManager>("""
            <UITabManager with='UIDropdownController' flow='column' size='300'>
              <UIDropdownToggle text='Weapons'><Button text='Swords' /></UIDropdownToggle>
              <UIDropdownToggle text='Clothes'><Button text='Hats' /></UIDropdownToggle>
            </UITabManager>
            """);
        Assert.Equal((true, false), (Sees("Swords"), Sees("Hats")));
        float below = WaitFor("Clothes").At.Y;

        Click("Clothes");
        Pass(0.2);
        Press(Key.Down, Key.Enter);
        Pass(0.2);
        Assert.Equal((false, true), (Sees("Swords"), Sees("Hats")));
        // Y grows upwards, so closing the first fold-out lifts the second heading by 52. The keys
        // pressed in between must leave tab 1 chosen.
        Assert.Equal((1, below + 52), (tabs.CurrentIndex, WaitFor("Clothes").At.Y));
    }

    [Fact]
    public void AListButtonShowsItsButtonsAndThoseAddedLater()
    {
        var more = Open<ToggleListButton>("""
            <Column name='list'><Button text='Sell' /></Column>
            <ToggleListButton text='More' buttonList='list' stateOffObjectList='hint' />
            <Label name='hint' text='Closed' />
            """);
        more.SetTurnOnOffCallBack(button => Told.Add(button.IsOn));
        // Index 0 puts the new button before the one from the markup, even while the list is
        // closed.
        more.AddButton(Template.Of("<Button text='Wear' />").Create(), 0);
        Assert.Equal(["More", "Closed"], Texts);

        Click("More");
        // The list is already on, so this must not tell a second time.
        more.SetTurnOn(true);
        Assert.Equal(["Wear", "Sell", "More"], Texts);
        Assert.Equal([true], Told);
    }

    [Fact]
    public void AHighlightFollowsItsToggle()
    {
        var words = Open<Label>(
            "<Toggle Toggle_Highlight.graphics='words' Toggle_Highlight.textBrightness='0.5'>"
                + "<Label name='words' text='Hi' /></Toggle>");
        Assert.Equal(0.5f, words.Alpha);
        Click("Hi");
        Assert.Equal(1, words.Alpha);
    }

    void ClickPart(Component widget, string name, int times)
    {
        for (int i = 0; i < times; i++)
            Click(widget.Object.Find(name)!.Rect.World.Center);
    }

    UISelectImageBox ImageBox(string settings)
    {
        var box = Open<UISelectImageBox>($"<UISelectImageBox {settings} />");
        // One sprite serves for all seven, since the tests look at indices and never at the
        // picture.
        box.sprites = [.. Enumerable.Repeat(Assets.Load<Sprite>("item_10001.png"), 7)];
        box.Initialize(index => Told.Add(index));
        Frames(1);
        return box;
    }

    UITabManager Tabs(string settings = "")
    {
        var tabs = Open<UITabManager>($"""
            <UITabManager pages='first, second' {settings}>
              <Button text='A' /><Button text='B' /><Button text='C'><Label name='badge' /></Button>
            </UITabManager>
            <Box height='40'><Label name='first' text='First page' /><Label name='second' text='Second page' /></Box>
            """);
        // Both callbacks are attached after Open, so the choice of the default tab is not in Told.
        // Only the second page reports being entered.
        tabs.pages[1].Add(new Page { Enter = () => Told.Add("page") });
        tabs.onChanged = () => Told.Add((tabs.LastIndex, tabs.CurrentIndex));
        return tabs;
    }

    /// <summary>
    /// A screen whose tabs and list are filled in from the markup elements of the same names, and
    /// whose OnTab is called through the onChanged attribute. OnTab uses both fields, so it must
    /// not be called before both are set.
    /// </summary>
    sealed class TabbedList : Component
    {
        public readonly UITabManager tabs = null!;

        readonly UITableView list = null!;

        public int Loads { get; private set; }

        void OnTab()
        {
            Loads++;
            list.Initialize(tabs.CurrentIndex + 1, Number);
        }
    }

    sealed class Page : Component, IUITabBarPage
    {
        public Action? Enter { get; init; }

        public void OnTabEnabled() => Enter?.Invoke();
    }
}
