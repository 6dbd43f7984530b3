/*
 * Checks the event bus: the pool of GameEvent records, the publisher that calls listeners in turn,
 * and the manager that merges events until they are sent. Listen registers a listener that notes
 * its name in received and then runs an optional action, so tests read the order of calls from
 * that list.
 */
using static Orvane.GameEventType;

namespace Orvane.Tests;

public class EventBusTests
{
    readonly EventPublisher publisher = new();
    readonly List<string> received = [];

    /// <summary>
    /// These numbers are pinned across the enum, so a change that shifts one of them fails here.
    /// </summary>
    [Fact]
    public void NumbersKeepTheirGaps() =>
        Assert.Equal([-1, 63, 67, 167, 301, 303], new[]
        {
            NONE, POSTED_SOCIAL_STORY, AD_VIDEO_COMPLETED, SCREEN_ORIENTATION_CHANGED, UNIT_HP_MP_REFRESHED, TUTORIAL_END,
        }.Select(type => (int)type));

    [Fact]
    public void ARecordReturnedTwiceIsHandedOutOnceAndClean()
    {
        var first = GameEvent.Get(ITEM_USED, 1, 2, 3, [BUFF_ADDED, BUFF_ADDED]);
        Assert.Single(first.subTypes);
        first.Use();
        first.Recycle();
        first.Dispose();

        // The records are held, not returned, so the pool is emptied. Had the double return put
        // the record in twice, it would turn up twice among them.
        var taken = Enumerable.Range(0, 2000).Select(_ => GameEvent.Get(FIELD_JOINED)).ToList();

        Assert.Single(taken, e => e == first);
        Assert.True(first is { type: FIELD_JOINED, used: false, args: [null, null, null], subTypes.Count: 0 });
        taken.ForEach(e => e.Recycle());
    }

    [Fact]
    public void AListenerThatThrowsIsLoggedAndStopsNobody()
    {
        using var log = new LogCapture();
        Listen("a", (_, _) => throw new InvalidOperationException());
        // Listen has already added b, so this is a second registration; b must still be called
        // only once.
        publisher.AddListener(Listen("b"));

        publisher.DispatchEvent(ITEM_USED);

        Assert.Equal(["a", "b"], received);
        Assert.Contains("ITEM_USED", Assert.Single(log.Errors));
    }

    [Fact]
    public void TheLiveListIsWalked()
    {
        // When the first listener leaves, "skipped" moves into its place while the walk goes on to
        // the next one, which is the newly added "late". The second dispatch then finds "skipped"
        // and "late".
        Listen("leaves", (self, _) =>
        {
            publisher.RemoveListener(self);
            Listen("late");
        });
        Listen("skipped");

        publisher.DispatchEvent(ITEM_USED);
        publisher.DispatchEvent(ITEM_USED);

        Assert.Equal(["leaves", "late", "skipped", "late"], received);
    }

    [Fact]
    public void MergedEventsGoOutOnceAndThoseAddedMeanwhileNextTime()
    {
        var merger = new DispatchEventMergedManager(publisher);
        List<string> seen = [];
        Listen("", (_, e) =>
        {
            seen.Add($"{e.args[0]}:{string.Join('+', e.subTypes)}");
            if (seen.Count == 1)
                merger.AddDispatchEvent(MY_PLAYER_UPDATED, "third", null, []);
        });
        // Events of one type become one: the last arguments win and the sub types are united
        // without doubles. NONE is never sent.
        merger.AddDispatchEvent(MY_PLAYER_UPDATED, "first", null, [BUFF_ADDED]);
        merger.AddDispatchEvent(NONE, "dropped", null, []);
        merger.AddDispatchEvent(MY_PLAYER_UPDATED, "second", null, [BUFF_ADDED, ITEM_USED]);

        merger.CallsDispatchEvent();
        Assert.Single(seen);
        merger.CallsDispatchEvent();
        // The third call finds nothing left, so the list stays at two.
        merger.CallsDispatchEvent();

        Assert.Equal(["second:BUFF_ADDED+ITEM_USED", "third:"], seen);
    }

    [Fact]
    public void ASteadyFrameMakesNoGarbage()
    {
        using var stage = new Stage();
        var merger = new DispatchEventMergedManager(publisher);
        // The list and the delegate are made up front, so that the test's own allocations stay out
        // of the measurement.
        List<GameEventType> parts = [BUFF_ADDED];
        Action nothing = () => { };
        CoroutineManager.LoopWaitForSeconds(() => merger.AddDispatchEvent(MY_PLAYER_UPDATED, null, null, parts), 0);
        CoroutineManager.LoopWaitForSeconds(() => Loom.QueueOnMainThread(nothing), 0.1f);
        CoroutineManager.LoopIf(() => GameTime.Get().Cached_NowLocal.Year > 0, merger.CallsDispatchEvent, null);
        // Long enough to go once through whatever other tests left in the pool of events.
        stage.Step(3000);

        // The counter covers this thread only, which is the one that steps the stage.
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Step(100);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    Listener Listen(string name, Action<Listener, GameEvent>? then = null)
    {
        var listener = new Listener((self, e) =>
        {
            // Noted before the action runs, so a listener that throws still shows up.
            received.Add(name);
            then?.Invoke(self, e);
        });
        publisher.AddListener(listener);
        return listener;
    }

    sealed class Listener(Action<Listener, GameEvent> handle) : EventListener
    {
        public void HandleEvent(GameEvent e) => handle(this, e);
    }
}
