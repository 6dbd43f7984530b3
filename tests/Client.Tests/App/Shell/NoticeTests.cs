/*
 * Covers the short messages that come and go by themselves: toasts, achievements, centre labels
 * and the mini alert. The tests send or show them and let stage time pass to just before and just
 * after the moment at which something should change. Texts then tells what is visible.
 */
namespace Orvane.Tests;

public class NoticeTests : ScreenTest
{
    [Fact]
    public void AFourthToastWaitsAndThenGetsItsWholeTime()
    {
        foreach (string text in new[] { "one", "two", "three", "four" })
            Receive(new Toast { text = text });
        Pass(1);
        Assert.Equal(["one", "two", "three"], Texts);
        Assert.True(WaitFor("one").At.Y < WaitFor("two").At.Y - 40);

        // Six seconds in, the first three are gone and the fourth is still up, since its time
        // starts only when it gets a place.
        Pass(5);
        Assert.Equal(["four"], Texts);
        Pass(1);
        Assert.Empty(Shell.popups);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACentreLabelDoesNotCoverTheToasts(bool isUpright)
    {
        if (isUpright)
            TurnWindow();
        Shell.ShowToast("You were sent out.");
        Shell.ShowCenterLabel("Ardenvale");
        Pass(0.3);
        var label = Shell.GetPopup<Popup_CenterLabel>()!.Object.Find("contentsRT")!.Rect.World;
        Assert.True(Shell.GetPopup<Popup_Toast>()!.Rect.World.Top < label.Y);
    }

    [Fact]
    public void AToastFromThePoolShowsOnlyItsOwnItemsAndTakesNoClicks()
    {
        // Two items fill two cells, so a cell left over in the pooled toast would show up beside
        // the single "7" later.
        Shell.ShowToast("gift", null, [new() { data_id = 30001, count = 5 }, new() { data_id = -1, count = 6 }]);
        Assert.False(Pointers.IsOverUI(WaitFor("6").At));
        Pass(4);

        Shell.ShowToast("more", null, [new() { data_id = 30001, count = 7 }]);
        Pass(1);

        Assert.Equal(["more", "7"], Texts);
    }

    [Fact]
    public void AStatToastCountsToItsTotalAndAnUnknownSpeakerTakesNoPlace()
    {
        // These would hold the visible places for 9 seconds if their unknown speaker did not rule
        // them out, and the stat toast would have to wait.
        for (int i = 0; i < MyGameManager.MAX_VISIBLE_TOASTS; i++)
            Receive(new Toast { type = Constants.ToastType.NPC, npc_id = -5, text = "who?", time = 9 });
        Receive(new Toast
        {
            type = Constants.ToastType.STAT,
            option_id = -1,
            stat_total = 850,
            stat_amount = -150,
            stat_previous = 900,
        });

        Pass(1.1);

        // The count ends at the total sent by the server, 850, and not at 900 - 150 = 750. The
        // loss is shown as an icon and an amount without a sign.
        Assert.Equal(["850", "[loss]", "150"], Texts);
    }

    [Fact]
    public void HeldAchievementsComeThreeSecondsApart()
    {
        Shell.SetDelayMessage(true);
        // The text holds a backslash and an n as two characters, which are left out when it is
        // shown.
        Shell.ShowAchievementToast("fir\\nst", "a");
        Shell.ShowAchievementToast("second", "b");
        Pass(1);
        Assert.Empty(Texts);

        Shell.SetDelayMessage(false);
        Pass(2.9);
        Assert.Contains("first", Texts);
        Pass(0.5);
        Assert.Equal(["[crown]", "second", "b"], Texts);
    }

    [Fact]
    public void ACentreLabelReplacesTheLastAndLivesItsFullTime()
    {
        Shell.ShowCenterLabel("first");
        Pass(3.3);
        Assert.False(Shell.HandleCommonStatus(-1, "second"));

        // At 6.4 seconds the second label is 3.1 seconds old. Had it kept the clock of the first,
        // it would be gone by now.
        Pass(3.1);
        Assert.Equal(["second"], Texts);
        Pass(0.5);
        Assert.Empty(Shell.popups);
    }

    /// <summary>
    /// With a range of 30 to 40 and a margin of 5, level 25 is already too low and 26 only a
    /// warning, 40 still fits, 44 brings the penalty text, and 45 changes the colour once more.
    /// </summary>
    [Theory]
    [InlineData(25, "FF0000", false)]
    [InlineData(26, "FFEB04", false)]
    [InlineData(40, "00FF00", false)]
    [InlineData(44, "FFFFFF", true)]
    [InlineData(45, "7F7F7F", true)]
    public void TheLevelLineIsColouredByHowThePlayerFits(int level, string color, bool warnsOfPenalty)
    {
        var line = MyGameManager.DescribeProperLevel(level, 30, 40, 5);

        string key = warnsOfPenalty ? "Proper_Level_Penalty_F" : "Proper_Level_F";
        Assert.Equal((color, key.L("30 ~ 40")), (line.Color.ToHex(), line.Text));
    }

    [Fact]
    public void AMiniAlertAnswersOnlyWhenItIsAnswered()
    {
        List<int> answers = [];
        foreach (string button in new[] { "Accept", "Decline" })
        {
            Shell.ShowPopup<Popup_MiniAlert>(poolable: true).Initialize("join?", answers.Add);
            Click(button);
        }
        // Left alone, the third alert closes after more than ten seconds and adds nothing to
        // answers: silence is not a refusal.
        Shell.ShowPopup<Popup_MiniAlert>(poolable: true).Initialize("join?", answers.Add);
        Pass(10.4);
        Assert.True(Sees("join?"));
        Pass(0.5);

        Assert.Equal([1, 0], answers);
        Assert.Empty(Shell.popups);
    }
}
