/*
 * Checks how tabs switch pages, report presses, accept an index and handle badges and buttons.
 * Tabs opens three buttons with two pages and attaches its listeners afterwards, so the choice
 * made on opening is not in Calls. TabbedList shows the other way round: a component that is wired
 * up by its template and fills a list when its tab is reported.
 */
namespace Orvane.Tests;

public sealed class TabTests : WidgetTest
{
    [Fact]
    public void TabsShowTheirPageByPointerAndKeysAndTellOfEveryPress()
    {
        var tabs = Tabs();
        Assert.Equal((-1, true, false), (tabs.LastIndex, Sees("First page"), Sees("Second page")));

        Click("B");
        Assert.Equal((false, true), (Sees("First page"), Sees("Second page")));
        Click("B");
        Press(Key.Right, Key.Enter);
        // The pairs are the last and the current index. Pressing B again reports (1, 1) and enters
        // its page once more. The third tab has no page, so after (1, 2) nothing is entered and
        // just the buttons remain visible.
        Assert.Equal([(0, 1), "page", (1, 1), "page", (1, 2)], Calls);
        Assert.Equal(["A", "B", "C"], Texts);
        Assert.Equal([false, false, true], tabs.buttons.Select(button => button.Chosen));
    }

    /// <summary>
    /// The tab chosen before the first frame replaces the default instead of following it, so OnTab
    /// runs once. It asks for one row more than the index: one for tab 0, two for tab 1.
    /// </summary>
    [Theory]
    [InlineData(null, "#0.")]
    [InlineData(1, "#0. #1.")]
    public void AScreenHearsOfItsFirstTabOnceAndWhenItsListIsReady(int? openedOn, string rows)
    {
        var library = new TemplateLibrary();
        library.Add(typeof(UITabManager).Assembly);
        // TabbedList lives in the test assembly, so the library has to be given that one as well
        // before it can read the markup.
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

    /// <summary>
    /// Indexes are held between 0 and 2. With defaultSet off no page is shown at first, and
    /// callBack: false keeps the listener silent.
    /// </summary>
    [Theory]
    [InlineData(7, 2)]
    [InlineData(-5, 0)]
    public void ATabBeyondTheEndsIsTheNearest(int asked, int chosen)
    {
        var tabs = Tabs("defaultSet='false'");
        Assert.Equal(["A", "B", "C"], Texts);
        tabs.SetCurrentIndex(asked, callBack: false);

        Assert.Equal(chosen, tabs.CurrentIndex);
        Assert.Empty(Calls);
    }

    [Fact]
    public void BadgesSwitchOnceAndButtonsThatAreAddedAgainAnswerOnce()
    {
        var tabs = Tabs();
        // The answer is true only when a badge changed: the repeat changes nothing, tab 0 has no
        // badge and tab 9 does not exist.
        Assert.Equal([true, false, false, false],
            [tabs.BadgeActive(2, true, "count", "12"), tabs.BadgeActive(2, true),
                tabs.BadgeActive(0, true), tabs.BadgeActive(9, true)]);
        WaitFor("12");

        var a = tabs.buttons[0];
        var c = tabs.buttons[2];
        tabs.ClearButtons();
        // C is added twice but takes one place, index 0, and reports one press. B was not added
        // again, so its click reports nothing.
        Array.ForEach([c, a, c], tabs.AddButton);
        Click("B");
        Click("C");
        Assert.Equal([(0, 0)], Calls);
        Assert.False(Sees("12"));
    }

    UITabManager Tabs(string settings = "")
    {
        var tabs = Open<UITabManager>($"""
            <UITabManager pages='first, second' {settings}>
              <Button text='A' /><Button text='B' /><Button text='C'><Label name='badge' /></Button>
            </UITabManager>
            <Box height='40'><Label name='first' text='First page' /><Label name='second' text='Second page' /></Box>
            """);
        tabs.pages[1].Add(new Page { Enter = () => Calls.Add("page") });
        tabs.onChanged = () => Calls.Add((tabs.LastIndex, tabs.CurrentIndex));
        return tabs;
    }

    sealed class TabbedList : Component
    {
        /// <summary>
        /// Filled by the template from the part whose name matches the field's, as is the list
        /// below. Renaming either side alone breaks the link.
        /// </summary>
        public readonly UITabManager tabs = null!;

        readonly UITableView list = null!;

        public int Loads { get; private set; }

        /// <summary>
        /// Called through the name in the markup's onChanged. The list must already be filled in
        /// when this runs.
        /// </summary>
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
