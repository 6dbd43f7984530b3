/*
 * Checks tweens by playing the stage for exact spans of time and comparing the values they have
 * set by then. Tests that need a bare number pass Set as the setter and read it back from value;
 * the others move scene objects and read their positions. A tween starts without being kept by the
 * test, so Stage.Play or GarbageOf has to come after its set-up and before the assertions.
 */
namespace Orvane.Tests;

public sealed class TweenTests : StageTest
{
    /// <summary>
    /// No tween here sets -1, so finding it means that Set has not been called.
    /// </summary>
    float value = -1;

    /// <summary>
    /// OutQuad at 0.25 is 1 - 0.75² = 0.4375, and InOutQuad is 2 · 0.25² = 0.125. OutBack passes 1
    /// on its way, so results must not be clamped.
    /// </summary>
    [Theory]
    [InlineData(Ease.OutQuad, 0.25f, 0.4375f)]
    [InlineData(Ease.InOutQuad, 0.25f, 0.125f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.InOutSine, 0.75f, 0.8536f)]
    [InlineData(Ease.InOutCirc, 0.25f, 0.067f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    public void EasesHaveTheirKnownValues(Ease ease, float time, float way) => Assert.Equal(way, ease.At(time), 1e-3f);

    /// <summary>
    /// The delay is spent once, not on each pass: 1.75 s less 0.5 leaves 1.25, a quarter into the
    /// second pass, which gives 2.5, or 7.5 when that pass runs backwards. Two passes back and
    /// forth end at 0.
    /// </summary>
    [Theory]
    [InlineData(1, false, 0.4, -1)]
    [InlineData(1, false, 0.75, 2.5)]
    [InlineData(2, false, 1.75, 2.5)]
    [InlineData(2, true, 1.75, 7.5)]
    [InlineData(2, true, 9, 0)]
    [InlineData(Tween.Endless, false, 100.75, 2.5)]
    public void DelayAndLoopsDecideTheValue(int passes, bool backAndForth, double seconds, float expected)
    {
        Tween.To(0, 10, 1, Set).Eased(Ease.Linear).Delay(0.5f).Loop(passes, backAndForth);
        Stage.Play(seconds);

        Assert.Equal(expected, value, 0.01f);
    }

    [Fact]
    public void ASequenceStartsEachPartFromWhatTheLastLeftAndRepeatsItsCalls()
    {
        var box = new SceneObject();
        var calls = new List<Vector2>();
        Tween.Sequence()
            .Then(box.TweenPosition(new(10, 0), 0.5f)).With(box.TweenScale(new(2), 1))
            .Call(() => calls.Add(box.Position2D * box.LocalScale))
            .Then(box.TweenPosition(new(10, 10), 1).Eased(Ease.Linear))
            .Loop(2).OnComplete(() => calls.Add(box.Position2D));

        // The first step lasts 1 s, its longer half, so this is halfway through the second. The x
        // of 10 shows that the part starts from (10, 0), not from where the box stood when the
        // tween was made.
        Stage.Play(1.5);
        Assert.Equal(0, Vector2.Distance(new(10, 5), box.Position2D), 0.01f);
        Stage.Play(2.5);
        Assert.Equal([new(20, 0), new(20, 0), new(10, 10)], calls);
    }

    [Theory]
    [InlineData("stopped", 0.5f, 0)]
    [InlineData("destroyed", 0.5f, 0)]
    [InlineData("completed", 1, 1)]
    public void EndsEarly(string how, float expected, int completions)
    {
        var target = new SceneObject();
        int completed = 0;
        Tween.Over(1, Set).Eased(Ease.Linear).On(target).Named("fade").OnComplete(() => completed++);
        Stage.Play(0.5);
        if (how == "destroyed")
            target.DestroyNow();
        else
            Tween.StopAll("fade", complete: how == "completed");
        // Playing on proves that nothing moves the value or completes a second time after the end.
        Stage.Play(1);

        Assert.Equal((expected, completions, false), (MathF.Round(value, 2), completed, Tween.IsRunning(target)));
    }

    [Fact]
    public void JumpsPathsAndShakesEndWhereTheyShould()
    {
        SceneObject jumper = new(), traveller = new(), shaken = new() { LocalPosition = new(5, 5, 1) };
        jumper.TweenJump(new(100, 0), height: 30, 1);
        var path = new SmoothPath([Vector2.Zero, new(50, 50), new(100, 0)]);
        Tween.Over(1, share => traveller.Position2D = path.At(share)).Eased(Ease.Linear);
        shaken.TweenShake(strength: 4, 1);

        Stage.Play(0.5);
        Assert.Equal(0, Vector2.Distance(new(50, 30), jumper.Position2D) + Vector2.Distance(new(50, 50), traveller.Position2D),
            0.01f);
        // The lower bound proves that the shake moves the object at all.
        Assert.InRange(Vector2.Distance(new(5, 5), shaken.Position2D), 0.1, 4);
        Stage.Play(0.5);
        Assert.Equal((new(100, 0), new(100, 0), new(5, 5, 1)), (jumper.Position2D, traveller.Position2D, shaken.Position));
    }

    [Fact]
    public void AFailingTweenEndsAloneAndARunningOneMakesNoGarbage()
    {
        Tween.Over(1, _ => throw new InvalidOperationException("broken"));
        Tween.Sequence().Then(Tween.Over(0.1f, Set)).Wait(0.1f).Loop();

        Assert.Equal(0, GarbageOf(frames: 60));
        Assert.Single(TakeErrors());
        // Anything but -1 shows that the sequence ran on although the other tween threw.
        Assert.InRange(value, 0, 1);
    }

    void Set(float now) => value = now;
}
