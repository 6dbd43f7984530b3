/*
 * Drives toggles and sliders with simulated clicks, drags and keys, and records what their Changed
 * callbacks report. Comparing the whole list of reports also proves that a step without effect
 * reports nothing.
 */
namespace Orvane.Tests;

public sealed class ChoiceTests : ScreenTest
{
    /// <summary>
    /// The second click on b either does nothing or switches it off, reported as -1. SetSilently
    /// then puts a back on in both cases and adds no report.
    /// </summary>
    [Theory]
    [InlineData(false, new[] { 1 })]
    [InlineData(true, new[] { 1, -1 })]
    public void OneToggleOfAGroupIsOn(bool allowsNone, int[] expected)
    {
        var group = Build("<ToggleGroup flow='row' at='center'><Toggle name='a' on='true' /><Toggle name='b' /></ToggleGroup>")
            .Get<ToggleGroup>()!;
        List<int> received = [];
        group.AllowsNone = allowsNone;
        group.Changed = received.Add;
        Click("b");
        Assert.False(Part<Toggle>("a").On);
        Click("b");
        group.SetSilently(0);

        Assert.Equal(expected, received);
        Assert.Equal((true, false), (Part<Toggle>("a").On, Part<Toggle>("b").On));
    }

    /// <summary>
    /// The knob travels 200 for a range of 10, so 15 right of the middle is 15.75, which snaps to
    /// 16; reversed it is 14.25 and snaps to 14. The drag far to the right reaches an end, where
    /// Key.Right changes nothing and Key.Left goes one step back.
    /// </summary>
    [Theory]
    [InlineData(false, 12f, 16f, 20f, 18f)]
    [InlineData(true, 12f, 14f, 10f, 12f)]
    public void ASliderGoesInStepsAndStopsAtItsEnds(bool reverse, params float[] expected)
    {
        var slider = Build("<Slider name='s' at='center' width='222' value='12' min='10' max='20' step='2' />").Get<Slider>()!;
        slider.Reverse = reverse;
        List<float> received = [slider.Value];
        slider.Changed = received.Add;
        Click(Middle("s") + new Vector2(15, 0));
        Do(InputEvent.Down(Middle("s") + new Vector2(15, 0)), InputEvent.Move(new Vector2(1200, 0)));
        ReleasePointer();
        slider.TakeFocus();
        Press(Key.Right);
        Press(Key.Left);

        Assert.Equal(expected, received);
    }

    /// <summary>
    /// Here one unit is one pixel of travel: the press gives 100 and a move of just 2 gives 102, so
    /// no drag threshold may swallow it.
    /// </summary>
    [Fact]
    public void AKnobFollowsTheSmallestMove()
    {
        var slider = Build("<Slider name='s' at='center' width='222' max='200' />").Get<Slider>()!;
        Do(InputEvent.Down(Middle("s")));
        Do(InputEvent.Move(Middle("s") + new Vector2(2, 0)));

        Assert.Equal(102, slider.Value, 0.01f);
    }
}
