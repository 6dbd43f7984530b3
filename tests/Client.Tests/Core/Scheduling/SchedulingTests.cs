/*
 * Checks the timing of CoroutineManager, Loom and the waits of components. Note writes down the
 * current frame and Fail throws, so most tests schedule one or both, step or play the stage, and
 * compare the frames. The stage runs at 60 frames a second, so 2 seconds end in frame 120.
 */
using static Orvane.CoroutineManager;

namespace Orvane.Tests;

public sealed class SchedulingTests : StageTest
{
    readonly List<long> frames = [];

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.09f, 1)]
    [InlineData(2, 120)]
    public void ADelayEndsInItsFrame(float delay, long frame)
    {
        long id = WaitForSeconds(Note, delay);
        Stage.Play(3);

        Assert.Equal([frame], frames);
        Assert.Null(Get(id));
    }

    [Fact]
    public void ALoopRunsUntilItIsStopped()
    {
        long id = LoopWaitForSeconds(Note, 0.5f);
        Stage.Play(1.2);
        // Stop gives back None, so a caller can clear its id in the same statement. Without the
        // stop, frame 90 would follow.
        id = Stop(id);
        Stage.Play(2);

        Assert.Equal([0, 30, 60], frames);
        Assert.Equal([None, None], [id, LoopWaitForSeconds(null, 1)]);
    }

    [Fact]
    public void ConditionsRestForAtMostASecondAndNeverTimeOut()
    {
        DoIf(() => true, Note);
        DoIf(() => true, Note, 0.4f, 10);
        // The condition is checked once a second, so it is first seen to hold at 20 seconds, frame
        // 1200. The 10 passed along does not end the wait earlier.
        DoIf(() => Time.Now > 19.9, Note, 1, 10);
        int loops = 0;
        LoopIf(() => false, () => loops++, Note, 0.3f, 0.5f);
        Stage.Play(21);

        Assert.Equal([0, 36, 72, 1200], frames);
        Assert.Equal(2, loops);
    }

    [Fact]
    public void IdsWrapAndSkipWhatStillRuns()
    {
        Assert.Equal(1, WaitForFrame(null));
        // After MaxValue - 1 the count wraps. Id 1 belongs to the wait started above, which has
        // not ended, so 2 comes next.
        Get().LastId = long.MaxValue - 2;

        Assert.Equal([long.MaxValue - 1, 2], [WaitForFrame(null), WaitForFrame(null)]);
        Assert.Equal(2, Stop(Get(2)));
        // A routine started directly has no id; Stop answers None and Note is still called.
        Assert.Equal(None, Stop(Stage.Routines.Start(CoWaitForFrame(Note))));
        Stage.Step();
        Assert.Single(frames);
    }

    [Fact]
    public void WhatThrowsStopsNothingElse()
    {
        long id = WaitForFrame(Fail);
        WaitForFrame(Note);
        Loom.QueueOnMainThread(Fail);
        Loom.QueueOnMainThread(Note);
        AddDestroyCallback(Fail);
        AddDestroyCallback(Note);

        Stage.Step();
        Assert.Null(Get(id));
        // Disposing the stage runs the destroy callbacks, which bring the third note and the third
        // error.
        Stage.Dispose();

        Assert.Equal((3, 3), (frames.Count, TakeErrors().Length));
    }

    [Fact]
    public void QueuedActionsWaitForTheNextPassOrTheirTime()
    {
        Loom.QueueOnMainThread(Note, 0.49f);
        // The inner action is queued during a pass and has to wait for the next one.
        Loom.QueueOnMainThread(() => Loom.QueueOnMainThread(Note));
        Stage.Play(1);

        Assert.Equal([2, 30], frames);
    }

    [Fact]
    public void WorkBeyondTheCapWaitsWithoutBlockingAndFailuresAreLogged()
    {
        // Otherwise the pool might start threads so slowly that the count below is read too early.
        ThreadPool.SetMinThreads(Loom.maxThreads * 2, 1);
        using var release = new ManualResetEventSlim();
        int done = 0;
        for (int i = 0; i < 20; i++)
        {
            Loom.RunAsync(() =>
            {
                // Workers hang here until the release after the loop, so a RunAsync that waited
                // for a free place would never return.
                release.Wait();
                Interlocked.Increment(ref done);
            });
        }
        Loom.RunAsync(Fail);

        Assert.Equal(Loom.maxThreads, Loom.Current!.numThreads);
        release.Set();
        Assert.True(SpinWait.SpinUntil(() => Loom.Current.numThreads == 0, TimeSpan.FromSeconds(60)));
        Stage.Step();
        Assert.Equal((20, 1), (done, TakeErrors().Length));
    }

    [Fact]
    public void AComponentsWaitsNeedItShown()
    {
        var owner = new SceneObject().Add<CustomData>();
        owner.WaitForFrames(Note, 2);
        owner.WaitForFrames(Note, 5);
        Stage.Step(3);
        // The first wait ended in frame 2. Hiding the component drops the second, and a hidden one
        // accepts no new wait.
        owner.SetActive(false);

        Assert.Null(owner.WaitForFrame(Note));
        Stage.Step(5);
        Assert.Equal([2], frames);
    }

    static void Fail() => throw new InvalidOperationException();

    void Note() => frames.Add(Time.FrameCount);
}
