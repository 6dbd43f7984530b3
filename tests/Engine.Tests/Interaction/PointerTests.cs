/*
 * Checks which control a press reaches and whether it counts, above all when screens open or close
 * under a quickly tapping finger. Tests build markup, send pointer events at the middle of named
 * parts and mostly count clicks in one shared field, which starts at zero because xUnit makes a
 * new instance for each case. Later siblings lie over earlier ones, and the tests use this to
 * cover a button. The timing tests share BuildPayUnder and Tap; what they expect depends on the
 * frames stepped between taps.
 */
namespace Orvane.Tests;

public sealed class PointerTests : ScreenTest
{
    const string Target = "<Button name='target' text='Press' at='center' />";

    int clicks;

    /// <summary>
    /// Labels and plain images let the click through, while a skinned panel or a veil stops it,
    /// even a veil that shows nothing. In the last case the clip area lies 30 to the side of the
    /// target, so the target is cut away and the pointer is not over any UI.
    /// </summary>
    [Theory]
    [InlineData(Target, 1, true)]
    [InlineData($"{Target}<Label text='Words let it through' /><Image color='bad' />", 1, true)]
    [InlineData($"{Target}<Panel skin='card' />", 0, true)]
    [InlineData($"{Target}<Panel skin='card' blocksPointer='false' />", 1, true)]
    [InlineData($"{Target}<Box at='top' veil='none' />", 0, true)]
    [InlineData($"<Box with='Canvas' Canvas.order='200'>{Target}</Box><Panel skin='card' />", 1, true)]
    [InlineData($"<Box interactable='false'>{Target}</Box>", 0, true)]
    [InlineData($"<Box interactable='false' blocksPointer='false'><Box ignoresParents='true'>{Target}</Box></Box>", 1, true)]
    [InlineData($"<Box clip='rect' size='9' offset='30 0'><Box size='9' offset='-30 0'>{Target}</Box></Box>", 0, false)]
    public void AClickGoesToWhatThePlayerCanReach(string parts, int expected, bool isOverUI)
    {
        Build($"<Box>{parts}</Box>");
        Part<Button>("target").Click = () => clicks++;
        Click("target");

        // IsOverUI asks about a position, IsTakenByUI about the mouse after its click; both must
        // agree.
        Assert.Equal((expected, isOverUI, isOverUI),
            (clicks, Pointers.IsOverUI(Middle("target")), Pointers.IsTakenByUI(InputEvent.Mouse)));
    }

    /// <summary>
    /// Measured from the middle of thin, it covers -5 to 5 and below covers -55 to -15. So -12 lies
    /// in the gap and goes to thin, while -18, though just 13 from thin's edge, lies inside below
    /// and belongs to it.
    /// </summary>
    [Theory]
    [InlineData(15, "thin")]
    [InlineData(-12, "thin")]
    [InlineData(25, "")]
    [InlineData(-18, "below")]
    public void AThinControlIsPressedFromTheAirAroundItButNotFromItsNeighbour(float rise, string expected)
    {
        Build("""
            <Panel skin='card' size='200' at='center'>
              <Button name='below' at='center' offset='0 -35' size='100 40' minHeight='0' />
              <Button name='thin' at='center' size='100 10' minHeight='0' reach='16' />
            </Panel>
            """);
        string pressed = "";
        foreach (string name in (string[])["below", "thin"])
            Part<Button>(name).Click = () => pressed = name;

        Do(InputEvent.Down(Middle("thin") + new Vector2(0, rise)));
        ReleasePointer();

        Assert.Equal(expected, pressed);
    }

    /// <summary>
    /// The first value is the number of clicks that count, the others are the seconds before each
    /// tap on pay. A tap after 0.5 counts even when quick ones came before it, and once one has
    /// counted, quick ones after it do too.
    /// </summary>
    [Theory]
    [InlineData(0, 0.2)]
    [InlineData(0, 0.2, 0.2, 0.2, 0.2)]
    [InlineData(1, 0.2, 0.2, 0.5)]
    [InlineData(3, 0.5, 0.1, 0.1)]
    public void OfQuickTapsNoneDecidesWhatCameUpUnderThemUnlessItTookTheFirst(int expected, params double[] pauses)
    {
        BuildPayUnder("<Button name='opener' at='center' size='100 40' />");
        Part<Button>("opener").Click = () => Part("opener").SetActive(false);
        foreach (int pointer in (int[])[InputEvent.Mouse, 1])
        {
            clicks = 0;
            Part("opener").SetActive(true);
            // Keeps the taps of the mouse's round from running on into those of the touch.
            Stage.Step(60);
            Tap(Middle("pay"), pointer);
            for (int tap = 0; tap < pauses.Length; tap++)
            {
                Stage.Step((int)(pauses[tap] * Stage.MaxFramesPerSecond));
                // Every other tap lands 9 units to the side, since a finger does not hit the same
                // point twice.
                Tap(Middle("pay") + new Vector2(tap % 2 * 9, 0), pointer);
            }
            Assert.Equal(expected, clicks);
        }
    }

    /// <summary>
    /// Taps go on in one rhythm while the show is up and after it has gone. Even 0.7 seconds apart
    /// they decide nothing, though 0.5 is enough of a pause elsewhere, unless the backdrop is a
    /// passing one.
    /// </summary>
    [Theory]
    [InlineData("<Panel name='show' skin='card' />", 0.2, 0)]
    [InlineData("<Panel name='show' skin='card' />", 0.7, 0)]
    [InlineData("<Box name='show' at='top' veil='none' />", 0.45, 0)]
    [InlineData("<Box name='show' at='top' veil='none' Backdrop.passing='true' />", 0.2, 2)]
    [InlineData("<Box name='show' at='fill' veil='none' Backdrop.passing='true'><Panel skin='card' at='fill' /></Box>", 0.2, 2)]
    public void TapsThatSkipAShowDecideNothingAfterIt(string show, double rhythm, int expected)
    {
        BuildPayUnder(show);
        Part("show").SetActive(false);
        Tap(Middle("pay"));
        Part("show").SetActive(true);
        TapOn(3);
        Part("show").SetActive(false);
        // Leaves out the taps before and during the show, so that just those after it are
        // compared.
        clicks = 0;
        TapOn(2);
        Assert.Equal(expected, clicks);

        // A pause longer than the rhythm ends the run of taps, and the next one counts again.
        Stage.Step(60);
        Tap(Middle("pay"));
        Assert.Equal(expected + 1, clicks);

        void TapOn(int taps)
        {
            for (; taps > 0; taps--)
            {
                Stage.Step((int)(rhythm * Stage.MaxFramesPerSecond));
                Tap(Middle("pay"));
            }
        }
    }

    [Fact]
    public void AHastyTapOnWhatCameUpAfterAPauseDoesNotStopTheNextOne()
    {
        BuildPayUnder("<Button name='opener' at='center' size='100 40' />");
        // This tap lands on the opener, which has no Click here and so stays until it is hidden by
        // hand.
        Tap(Middle("pay"));
        Stage.Step(90);
        Part("opener").SetActive(false);
        // The first tap comes 15 frames after pay came into view and is too early. The second is
        // just as quick but counts, because 90 frames without a tap lay before the first.
        foreach (int expected in (int[])[0, 1])
        {
            Stage.Step(15);
            Tap(Middle("pay"));
            Assert.Equal(expected, clicks);
        }
    }

    [Fact]
    public void AThumbCountsAgainOnceOneHasLookedAlsoIfTheOtherPressedSince()
    {
        BuildPayUnder("<Button name='opener' at='center' size='100 40' />");
        Tap(Middle("pay"), 1);
        // A second finger taps far away; it must not make the first finger's next tap, 90 frames
        // later, seem hasty.
        Tap(Vector2.One, 2);
        Part("opener").SetActive(false);
        Stage.Step(90);
        Tap(Middle("pay"), 1);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(0.3, 0)]
    [InlineData(0.5, 1)]
    public void WhatADecisionAsksIsAnsweredInTheSameRhythmUnlessThatIsQuick(double rhythm, int expected)
    {
        BuildPayUnder("""
            <Button name='yes' at='center' size='100 40' deliberate='true' active='false' />
            <Button name='opener' at='center' size='100 40' />
            """);
        // The three taps hit one spot but meet opener, pay and yes in turn. Only yes counts here,
        // as pay's counting handler is replaced.
        Part<Button>("opener").Click = () => Part("opener").SetActive(false);
        Part<Button>("pay").Click = () => Part("yes").SetActive(true);
        Part<Button>("yes").Click = () => clicks++;
        for (int tap = 0; tap < 3; tap++)
        {
            Tap(Middle("pay"));
            Stage.Step((int)(rhythm * Stage.MaxFramesPerSecond));
        }
        Assert.Equal(expected, clicks);
    }

    /// <summary>
    /// The cover comes after pay in the markup and so lies over it. Callers who want something else
    /// from pay set its Click again afterwards.
    /// </summary>
    void BuildPayUnder(string cover)
    {
        Build($"<Box><Button name='pay' at='center' size='100 40' deliberate='true' />{cover}</Box>");
        Part<Button>("pay").Click = () => clicks++;
    }

    void Tap(Vector2 at, int pointer = InputEvent.Mouse)
    {
        Do(InputEvent.Down(at, pointer));
        Do(InputEvent.Up(at, pointer));
    }

    [Fact]
    public void APressIsShownAndCanBeTakenBack()
    {
        var button = Build(Target).Get<Button>()!;
        button.Click = () => clicks++;
        Do(InputEvent.Down(Middle("target")));
        Assert.Equal((SkinState.Hover | SkinState.Pressed, CursorShape.Hand), (button.State, Window.Cursor));

        // Leaving the button while holding takes the press back, so the release at the corner
        // clicks nothing.
        Do(InputEvent.Move(Vector2.One));
        Assert.Equal(SkinState.Normal, button.State);
        ReleasePointer();

        Do(InputEvent.Down(Middle("target")));
        // No release follows here: losing the window's focus must itself end the press.
        Window.HasFocus = false;
        Stage.Step(2);
        Assert.Equal((0, false), (clicks, button.IsPressed));
    }

    [Fact]
    public void AButtonMayDestroyItselfOrFailWithoutHarmToTheNextClick()
    {
        Build($"<Row at='center'><Button name='first' /><Button name='second' /></Row>");
        Part<Button>("first").Click = () =>
        {
            // The handler removes its own button and then throws, so the dispatch must cope with
            // both at once; the failure ends up as a single logged error.
            Part("first").DestroyNow();
            throw new InvalidOperationException("Broken");
        };
        Part<Button>("second").Click = () => clicks++;
        Click("first");
        Click("second");

        Assert.Equal(1, clicks);
        Assert.Contains("Broken", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void OnlyAClickWhollyBesideAModalScreenCountsAsOutside()
    {
        Build("<Box name='box' look='question' height='100' />").Get<Backdrop>()!.ClickOutside = () => clicks++;
        Click("box");
        // This press begins in the box and ends outside it, which must not count as a click
        // outside.
        Pull(Middle("box"), new Vector2(0, 300));
        ReleasePointer();
        Assert.Equal(0, clicks);

        Click(Vector2.One);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// With the box in the centre, taps at the opener's place fall outside it; with the box at the
    /// bottom they fall on ok. Both handlers count.
    /// </summary>
    [Theory]
    [InlineData("center")]
    [InlineData("bottom")]
    public void TheSecondHalfOfADoubleClickDoesNotCloseWhatTheFirstOneOpened(string place)
    {
        Build($"""
            <Box>
              <Button name='opener' at='bottom' size='40' />
              <Box name='box' look='question' height='100' at='{place}' active='false'>
                <Button name='ok' at='bottom' size='40' seenOnly='true' />
              </Box>
            </Box>
            """);
        Part<Button>("opener").Click = () => Part("box").SetActive(true);
        Part<Button>("ok").Click = Part("box").Get<Backdrop>()!.ClickOutside = () => clicks++;
        // The first tap opens the box, the second comes 15 frames later and is ignored, and the
        // third, 30 frames after the opening, counts.
        foreach (int expected in (int[])[0, 0, 1])
        {
            Tap(Middle("opener"));
            Assert.Equal(expected, clicks);
            Stage.Step(15);
        }
    }

    [Fact]
    public void AnEventCanBeHandedToAllAncestors()
    {
        Build("<Button name='outer' size='99'><Button name='inner'><Box name='icon' size='20' /></Button></Button>");
        List<string> received = [];
        Part<Button>("outer").Click = () => received.Add("outer");
        Part<Button>("inner").Click = () => received.Add("inner");
        Click("icon");
        Part("icon").Add(new Passer());
        Click("icon");

        // The first click stops at inner, the nearest handler. With Passer on the icon, the second
        // reaches inner and then outer.
        Assert.Equal(["inner", "inner", "outer"], received);
    }

    [Fact]
    public void AThingIsCarriedToItsTargetAndNotClicked()
    {
        Build("""
            <Row at='center' gap='50'>
              <Button name='from' with='DragSource' icon='star' /><Box name='to' with='DropTarget' size='50' />
            </Row>
            """);
        object? dropped = null;
        Part<DragSource>("from").Payload = "star";
        Part<Button>("from").Click = () => clicks++;
        Part<DropTarget>("to").Dropped = source => dropped = source.Payload;

        // Pull leaves the pointer down, so the carried picture can be checked before the release
        // drops it.
        Pull(Middle("from"), Middle("to") - Middle("from"));
        Assert.Equal(Middle("to"), Middle("Carried"));
        ReleasePointer();

        // After the drop no click has come, the carried picture is gone and the source's icon is
        // fully visible.
        Assert.Equal(("star", 0, null, 1f), (dropped, clicks, Stage.Find("Carried"), Part<Image>("Icon").Alpha));
    }

    sealed class Passer : Component, IPointerClickHandler
    {
        /// <summary>
        /// Handling the click here would end it at the icon; PassUp calls the handlers above as
        /// well.
        /// </summary>
        public void OnPointerClick(PointerEvent pointer) =>
            pointer.PassUp<IPointerClickHandler>(Object, (above, e) => above.OnPointerClick(e));
    }
}
