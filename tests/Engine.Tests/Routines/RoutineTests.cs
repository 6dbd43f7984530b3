/*
 * Runs routines on an owner component and checks in which frame each wait ends, and what ends a
 * routine early. Noting is the routine under test in most cases: it writes down the frame number
 * at its start and after each wait, and sets a flag when it is cleaned up. Sixty frames make a
 * second here.
 */
using System.Collections;

namespace Orvane.Tests;

public sealed class RoutineTests : StageTest
{
    readonly Owner owner;
    readonly List<long> frames = [];
    bool cleanedUp;

    public RoutineTests() => owner = new SceneObject().Add<Owner>();

    [Fact]
    public void EachWaitEndsInItsFrame()
    {
        var load = new TaskCompletionSource();
        var other = owner.After(2, () => { });
        owner.After(3, load.SetResult);

        // The start notes 0, the null ends in frame 1 and the end of that frame is still 1. One
        // second later is 61. The other routine ends at 120 and the task at 180. The inner routine
        // notes 180 and 181, then the outer one goes on in 181, and a condition that already holds
        // costs no frame.
        owner.StartRoutine(
            Noting(null, Wait.EndOfFrame, Wait.Seconds(1), other, load.Task, Noting(Wait.Frame), Wait.Until(() => true)));
        Stage.Play(4);

        Assert.Equal([0, 1, 1, 61, 120, 180, 180, 181, 181, 181], frames);
    }

    [Fact]
    public void RealSecondsPassWhileTheGameStandsStill()
    {
        Stage.TimeScale = 0;
        owner.StartRoutine(Noting(Wait.RealSeconds(0.5f), Wait.Seconds(0.1f)));
        Stage.Play(2);

        // Half a real second is 30 frames. The second wait counts game time, which stands still,
        // so no third note comes.
        Assert.Equal([0, 30], frames);
    }

    [Theory]
    [InlineData("hidden")]
    [InlineData("removed")]
    [InlineData("stopped from inside")]
    public void EndsEarlyAndCleansUp(string how)
    {
        Action end =
            how switch { "hidden" => () => owner.SetActive(false), "removed" => owner.Remove, _ => owner.StopAllRoutines };
        // The end comes from within the routine's own first wait. Only the note from the start may
        // be there, as the two later waits must not be reached.
        var routine = owner.StartRoutine(Noting(Routine.Delayed(0, end), null, null))!;
        Stage.Step(5);

        Assert.Equal((true, true, 1), (routine.IsDone, cleanedUp, frames.Count));
    }

    [Fact]
    public void DoesNotStartOnAHiddenObject()
    {
        owner.SetActive(false);

        Assert.Null(owner.StartRoutine(Noting()));
        // An iterator's body runs only when it is first advanced, so an empty list shows that it
        // was not even begun.
        Assert.Empty(frames);
    }

    [Fact]
    public void AFailureEndsThatRoutineOnly()
    {
        owner.StartRoutine(Noting(Routine.Delayed(0, () => throw new InvalidOperationException("broken"))));
        bool ran = false;
        owner.After(0, () => ran = true);
        Stage.Step(2);

        Assert.True(ran && cleanedUp);
        Assert.Contains("broken", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void SteadyFramesMakeNoGarbage()
    {
        // The light is a child, because hiding the owner itself would end the routine.
        owner.StartRoutine(Blink(new SceneObject("", owner.Object).Add<Owner>()));

        Assert.Equal(0, GarbageOf(frames: 100));

        static IEnumerator Blink(Component light)
        {
            // One wait object serves all rounds, so the loop itself allocates nothing.
            for (var pause = Wait.Seconds(0.05f); ; light.SetActive(!light.IsActive))
                yield return pause;
        }
    }

    IEnumerator Noting(params object?[] waits)
    {
        try
        {
            frames.Add(Time.FrameCount);
            foreach (object? wait in waits)
            {
                yield return wait;
                frames.Add(Time.FrameCount);
            }
        }
        finally
        {
            // When an iterator is left halfway, this block runs only if the iterator is disposed,
            // so the flag shows that a stopped routine was disposed.
            cleanedUp = true;
        }
    }

    sealed class Owner : Component
    {
        protected override void OnFrame() { }
    }
}
