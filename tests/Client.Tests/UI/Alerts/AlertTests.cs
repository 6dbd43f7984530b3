/*
 * Plays through the alert popups as a user would, with clicks, keys and passing time, and checks
 * what they answer and what stays on screen. Callbacks write words into the shared list done, so
 * its content shows which ran and in what order. Purchase builds the richest alert, with price,
 * link, check box and all callbacks, for several tests. Time moves only through helpers such as
 * Pass, Frames and the WaitFor family, so animations and counters need them before a check.
 */
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane.Tests;

public class AlertTests : ScreenTest
{
    readonly List<string> done = [];

    [Theory]
    [InlineData(true, "Buy", "box ok")]
    [InlineData(false, "Buy", "ok")]
    [InlineData(true, "Cancel", "cancel")]
    [InlineData(true, "[close]", "close")]
    public void OnlyOKRunsTheTickedBox(bool ticks, string answer, string expected)
    {
        Purchase();
        // The total is 3,000,000,000 times 2, more than an int can hold.
        WaitFor(6_000_000_000.ToMoneyNum());
        if (ticks)
            Click("Open at once");
        Click(answer);

        Assert.Equal(expected, string.Join(' ', done));
        Assert.Empty(Texts);
    }

    [Fact]
    public void APurchaseIsMadeWithKeysAlone()
    {
        Purchase();
        // The second stop of the Tab key is the link to the odds. From there the check box is one
        // step on and the Buy button two more, so the focus must stay on the link after it has
        // been opened.
        Press(Key.Tab, Key.Tab, Key.Enter);
        WaitUntil(() => Window.Browsed.Count > 0);
        Press(Key.Tab, Key.Space, Key.Tab, Key.Tab, Key.Enter);

        Assert.Equal("https://orvane.example/odds", Window.Browsed.Single().AbsoluteUri);
        Assert.Equal(["box", "ok"], done);
    }

    [Fact]
    public void AnAlertFromThePoolKeepsNothingOfItsLastUse()
    {
        var first =
            Purchase().SetButtonText(BtOK, "Burn").SetButtonColor(BtOK, GlobalData.ButtonType.RED).SetButtonCounter(BtCancel, 2);
        Click("Open at once");
        first.Hide();

        Assert.Same(first, Shell.ShowPopup<Popup_Alert>(poolable: true).SetDesc("Hello"));
        // This outlasts the counter of 2 set on the cancel button before. Had it survived in the
        // pooled alert, it would have run out by now and put "cancel" into done.
        Pass(3);
        Assert.Equal(["Notice", "[close]", "Hello", "OK"], Texts);
        Assert.Equal("main", first.Get<Panel>("btOK")!.Skin!.Name);
        Press(Key.Enter);
        Assert.Empty(done);
    }

    [Fact]
    public void AnAlertThatIsClosedWhileItArrivesStandsInItsPlaceTheNextTime()
    {
        float Arrive()
        {
            var alert = Purchase();
            Pass(1);
            return alert.Rect.World.Center.Y;
        }

        // The resting height is measured first. An alert hidden after three frames is still
        // moving, and if its position at that moment were kept, the next one would come to rest
        // elsewhere.
        float home = Arrive();
        Shell.GetPopup<Popup_Alert>()!.Hide();
        var interrupted = Purchase();
        Frames(3);
        interrupted.Hide();
        Assert.Equal(home, Arrive(), 0.01f);
    }

    [Fact]
    public void ALongTextBeginsAtItsTopAlsoAfterAnotherWasReadToItsEnd()
    {
        string text = string.Join('\n', Enumerable.Range(0, 80));
        var scroll = Shell.ShowAlert(Popup_Alert.Type.OK, text).Object.GetInChildren<ScrollView>()!;
        Press(Key.End);
        Assert.True(scroll.Position.Y > 500);
        Press(Key.Enter);

        Shell.ShowAlert(Popup_Alert.Type.OK, text);
        Frame();
        // The scroll view was fetched from the first alert. That it is active again proves the
        // second alert reuses it, so the position of 0 is a real reset.
        Assert.Equal((true, 0), (scroll.IsActive, scroll.Position.Y));
    }

    [Fact]
    public void AnAnswerThatClosesAllScreensMayAskAgain()
    {
        // The first answer clears all popups and opens another from inside its own callback, so
        // closing the first must not take the second along. The second callback throws: its alert
        // must still close, and the error must be reported once.
        Shell.ShowAlert(Popup_Alert.Type.OK, "First", () =>
        {
            Shell.HideAllPopups();
            Shell.ShowAlert(Popup_Alert.Type.OK, "Second", () => throw new InvalidOperationException());
        });
        Click("OK");
        WaitFor("Second");
        Click("OK");

        Assert.Empty(Texts);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void TheIconAlertAnswersYesNoOrNotAtAll()
    {
        Ask();
        Click("Cancel");
        Ask();
        Press(Key.Escape);
        Ask();
        // When the counter on OK runs out, it answers as a click on OK would, with 1. Cancel gives
        // 0, and Escape gives no answer, hence two entries from three questions.
        Shell.GetPopup<Popup_Alert_Thumb>()!.SetOKCounter(2);
        WaitFor("OK (2)");
        WaitFor("OK (1)");
        WaitUntilGone("Sell?");

        Assert.Equal(["0", "1"], done);

        void Ask() => Shell.ShowAlertItem(
            new TItem { data_id = 10001 }, Popup_Alert.Type.OK_CANCEL, "Sell?", answer => done.Add($"{answer}"));
    }

    /// <summary>
    /// Left unticked, "soon" runs its cancel callback and "late" stays. Ticked, only the toggle's
    /// callback runs, and "late" closes as well without reporting a refusal.
    /// </summary>
    [Theory]
    [InlineData(false, "declined soon", 1)]
    [InlineData(true, "True", 0)]
    public void AnInvitationRunsOutAloneOrWithAllOthers(bool ticks, string expected, int left)
    {
        Invite("late", 60);
        Invite("soon", 3).SetToggle("Decline all", false, on => done.Add($"{on}"));
        WaitFor("3s");
        if (ticks)
            Click("Decline all");
        WaitUntilGone("soon");

        Assert.Equal(expected, string.Join(' ', done));
        Assert.Equal(left, Shell.popups.Count);

        Popup_Alert_Timer Invite(string name, int seconds) => Shell.ShowPopup<Popup_Alert_Timer>()
            .SetDesc(name).SetTimer(seconds)
            .SetButtonCallback(Popup_Alert_Timer.TargetButton.BtCancel, () => done.Add($"declined {name}"));
    }

    [Fact]
    public void ARequestAndAHintGoByThemselves()
    {
        Shell.ShowPopup<Popup_RequestAlert>().Initialize(new Alert { text = "May I?" });
        Shell.ShowPopup<Popup_IngameGuide>().Initialize("Hint", "Look up.");
        // At 5.4 seconds both are still up, at 6.0 only the guide is, and at 10.6 neither.
        Pass(5.4);
        Assert.Equal(2, Shell.popups.Count);
        Pass(0.6);
        Assert.IsType<Popup_IngameGuide>(Shell.popups.Single());
        Pass(4.6);
        Assert.Empty(Shell.popups);
    }

    [Fact]
    public void ADoubleClickThatBringsAQuestionUpDoesNotAnswerIt()
    {
        int answers = 0;
        var opener = Build<Button>("<Button at=\"fill\" />");
        opener.Click = () => Shell.ShowQuestionOnTop("Leave the clan?", () => answers++);
        Frames(2);
        opener.Press();
        // The question is opened once just to learn where its OK button lies. The opener fills the
        // screen, so the first click there opens the question again and the second lands on OK at
        // once. That one must be ignored, while a click half a second later counts.
        var ok = WaitFor("OK").At;
        Press(Key.Escape);
        WaitUntilGone("OK");

        Click(ok);
        Click(ok);
        Assert.Equal((0, true), (answers, Sees("Leave the clan?")));
        Pass(0.5);
        Click(ok);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void WhatFollowsASleepRunsOnceHoweverTheNoticeCloses()
    {
        foreach (var close in new Action[] { () => Click("OK"), () => Press(Key.Escape), () => Shell.HideAllPopups() })
        {
            // The callback notes the number of open popups, so each "0" shows that it ran after
            // the notice had gone, and three entries show that it ran once per closing.
            Shell.ShowPopup<Popup_SleepResult>().Initialize(() => done.Add($"{Shell.popups.Count}"));
            close();
        }
        Assert.Equal(["0", "0", "0"], done);
    }

    [Theory]
    [InlineData("800", 800)]
    [InlineData("319", 1280)]
    [InlineData("1921", 1280)]
    [InlineData("340", 1280)]
    [InlineData("wide", 1280)]
    public void OnlyAWindowSizeThatCanBeHadIsTaken(string typed, int width)
    {
        Shell.ShowPopup<Popup_ChangeResolution>();
        Press(Key.Tab, Key.Backspace);
        Type(typed);
        Press(Key.Enter);

        Assert.Equal(new Vector2(width, 720), Window.Size);
        // A refused size leaves the window at 1280 and shows the permitted range, as for 340,
        // which is below 360. An accepted size shows no such hint.
        Assert.Equal(width == 1280, Sees("from 360 × 480 up to 1920 × 1080"));
    }

    /// <summary>
    /// Each callback adds a word of its own to done, which lets tests tell the ways out apart.
    /// </summary>
    Popup_Alert Purchase() => Shell.ShowAlert(Popup_Alert.Type.BUY_CANCEL, "Two castles?", () => done.Add("ok"))
        .SetPrice(Currency.GOLD, 3_000_000_000, 2, showRatioInfo: true, "https://orvane.example/odds")
        .SetCheckBox("Open at once", () => done.Add("box"))
        .SetButtonCallback(BtCancel, () => done.Add("cancel"))
        .SetButtonCallback(BtClose, () => done.Add("close"));
}
