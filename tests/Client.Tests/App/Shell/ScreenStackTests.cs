/*
 * Covers the stack of open screens in Shell.popups: its order, how screens close, what listeners
 * and openers hear, and which screens hold up the player. The class is itself an EventListener and
 * notes each event with the number of screens open at that moment, which shows whether the stack
 * was already up to date. Tests that check events register it first with AddListener.
 */
using static Orvane.UIPopup.ORDER;

namespace Orvane.Tests;

public class ScreenStackTests : ScreenTest, EventListener
{
    readonly List<string> received = [];

    void EventListener.HandleEvent(GameEvent e) => received.Add($"{e.type}, {Shell.popups.Count} open");

    [Fact]
    public void TheBackKeyClosesTheNewestAndStopsAtOneThatRefuses()
    {
        var first = Menu("first");
        var second = Menu("second");
        var bottom = Menu("bottom", UI_BOTTOM);
        Menu("third");
        Shell.ShowToast("toast");
        Shell.ShowCenterLabel("label");
        second.cancelable = false;

        // The first press closes "third". The next two meet "second", which refuses, and they must
        // not go on to the screens below it.
        Press(Key.Escape, Key.Escape, Key.Escape);

        // The newest comes first, but the order given on opening goes before age: "bottom" stays
        // last although it was opened after the other two.
        Assert.Equal([second, first, bottom], Shell.popups.OfType<Popup_Menu>());
        Assert.Equal(["second", "[close]", "label", "toast"], Texts);
        Shell.HideAllPopups();
        // Without force two remain; with force only the toast is left.
        Assert.Equal(2, Shell.popups.Count);
        Shell.HideAllPopups(forced: true);
        Assert.IsType<Popup_Toast>(Assert.Single(Shell.popups));
    }

    [Fact]
    public void AScreenIsAnnouncedAndItsOpenerHearsLastAndOnce()
    {
        Shell.AddListener(this);
        var menu = Menu("menu");
        menu.SetOnClose(() => received.Add($"closed, {Shell.popups.Count} open"));
        Assert.False(menu.IsOpened);
        Frame();
        Assert.True(menu.IsOpened);

        // Hiding twice must not announce twice. The screen has left the stack before HIDE_POPUP,
        // and its opener is called after the listeners, so it can open something new on a settled
        // stack.
        menu.Hide();
        menu.Hide();

        Assert.Equal(["SHOW_POPUP, 1 open", "HIDE_POPUP, 0 open", "POPUP_REMOVED, 0 open", "closed, 0 open"], received);
    }

    [Fact]
    public void AScreenFromThePoolRemembersNothingOfItsLastOpener()
    {
        var first = Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "title", "first")
            .SetButtonCallback(Popup_Alert.TargetButton.BtCancel, () => received.Add("old cancel"));
        first.SetOnClose(() => received.Add("old close"));
        // The reused alert has to forget this too, or the Escape below would not close it.
        first.ignoreEscape = true;
        Click("OK");

        Assert.Same(first, Shell.ShowAlert(Popup_Alert.Type.OK, "second"));
        Frame();
        // "Notice" is the title used when only a message is given, so the earlier "title" has not
        // stuck.
        Assert.Equal(["Notice", "[close]", "second", "OK"], Texts);
        Press(Key.Escape);

        Assert.Equal(["old close"], received);
        Assert.Empty(Texts);
    }

    [Fact]
    public void AScreenThatClosesInItsHandlerMakesNobodyMissTheEvent()
    {
        // The tooltip is opened before this listener is added and closes itself on the event. Its
        // leaving during the dispatch must not make the next listener be skipped.
        Utility.ShowTextToolTip("tip");
        Shell.AddListener(this);

        TurnWindow();

        Assert.Empty(Shell.popups);
        Assert.Single(received, "SCREEN_ORIENTATION_CHANGED, 0 open");
    }

    [Fact]
    public void AWindowThatIsBeingResizedIsAnnouncedOnceItRests()
    {
        // The size changes in each of the 30 frames, so the window never rests, and the one event
        // comes only after the loop.
        Shell.AddListener(this);
        for (int i = 0; i < 30; i++, Frame())
            Window.Size += Vector2.One;
        Assert.Empty(received);

        Pass(1);

        Assert.Equal(["SCREEN_ORIENTATION_CHANGED, 0 open"], received);
    }

    [Fact]
    public void OnlyRealScreensHoldThePlayerUpAndAskingMakesNoGarbage()
    {
        Shell.ShowToast("toast");
        Shell.ShowCenterLabel("label");
        Shell.ShowPopup<Popup_MiniAlert>().Initialize("question");
        Shell.ShowPopup<Popup_VoteRaid_Simple>();
        Assert.True(Shell.CanTouchDPadMove());

        Menu("menu");
        Pass(0.6);
        // The questions are asked in each frame while the garbage is measured, so a single
        // allocation in them would make the count differ from 0.
        Stage.Each(FramePhase.Late, () => Assert.True(Shell.IsBlockControl && Shell.IsPopupOpening(true)));

        Assert.Equal(0, GarbageOf(30));
    }

    [Fact]
    public void TheLoadingOverlayKeepsItsKindAndTakesAllInputUntilItIsHidden()
    {
        Menu("menu");
        var overlay = Shell.ShowLoading();
        // Asking for another kind of overlay while one is up returns the one that is there.
        Assert.Same(overlay, Shell.ShowLoading(MyGameManager.TipLoading));
        Click("[close]");
        Press(Key.Escape);
        Assert.True(Sees("menu"));

        Shell.HideLoading();
        Click("[close]");

        // Loading counts as over at once, whereas the overlay object may take up to a second to
        // go.
        Assert.False(Sees("menu") || Shell.isLoading);
        Pass(1);
        Assert.False(overlay.Exists());
    }

    [Fact]
    public void AChoiceThatNobodyListensToClicksToo()
    {
        var screen = Shell.ShowPopup<Popup_SetHousingOpened>();
        // Time for any sound of the opening to end, so that the one heard later can come only from
        // the click.
        Pass(2);
        Assert.False(AudioController.Current.IsPlaying("button"));

        Click(screen.Object.GetAllInChildren<Toggle>().Find(static choice => !choice.On)!.Rect.World.Center);

        Assert.True(AudioController.Current.IsPlaying("button"));
    }

    /// <summary>
    /// A name that stands for no screen, or is a path, gives null and does not throw.
    /// </summary>
    [Theory]
    [InlineData("BagItemCount")]
    [InlineData("../../secret")]
    public void ANameFromOutsideOpensScreensOnly(string name) => Assert.Null(Shell.ShowPopup(name));

    /// <summary>
    /// The empty list leaves only the title and the close button to be seen.
    /// </summary>
    static Popup_Menu Menu(string title, UIPopup.ORDER order = UI_NORMAL)
    {
        var menu = Shell.ShowPopup<Popup_Menu>(order: order);
        menu.Initialize(title, []);
        return menu;
    }
}
