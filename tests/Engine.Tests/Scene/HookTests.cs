/*
 * Checks when the hooks of a component are called, and that a failing hook or listener does not
 * hold up others. Each Probe writes its object's name and the hook into one shared list, so the
 * order across objects can be read as well. Taken returns that list as text and empties it, so
 * each check covers only what happened since the one before.
 */
namespace Orvane.Tests;

public sealed class HookTests : StageTest
{
    readonly List<string> calls = [];

    [Fact]
    public void RunInTheirOrderThroughALife()
    {
        var probe = Watch(new SceneObject("a"));
        Assert.Equal("a.created a.activate", Taken());

        Stage.Step();
        Assert.Equal("a.first a.fixed a.frame a.late", Taken());

        probe.SetActive(false);
        probe.SetActive(true);
        // Destroy only marks the object: it still exists here, and runs through one more frame
        // before it is deactivated and destroyed. DestroyNow does not wait for that.
        probe.Object.Destroy();
        Assert.True(probe.Exists());
        Stage.Step(2);
        Assert.Equal("a.deactivate a.activate a.fixed a.frame a.late a.deactivate a.destroyed", Taken());
        Assert.False(probe.Exists() || probe.Object.Exists());
    }

    [Fact]
    public void WhatIsHiddenIsCreatedAndNothingMore()
    {
        var parent = new SceneObject("parent", active: false);
        Watch(new SceneObject("a", parent));
        Stage.Step();
        parent.DestroyNow();

        // Neither "activate" nor "deactivate" may appear, as the object was never active.
        Assert.Equal("a.created a.destroyed", Taken());
    }

    [Fact]
    public void AFailingOrMeddlingHookDisturbsNoOther()
    {
        Probe a = Watch(new SceneObject("a")), b = Watch(new SceneObject("b")), c = Watch(new SceneObject("c"));
        Stage.Step();
        a.InFrame = () => throw new InvalidOperationException("broken");
        // While the frame hooks are being run, this removes an object that has had its turn and
        // takes b itself out and in again. Even so, b must not run twice and c must not be passed
        // over.
        b.InFrame = () =>
        {
            a.Object.DestroyNow();
            b.SetActive(false);
            b.SetActive(true);
        };
        calls.Clear();
        Stage.Step();

        Assert.Equal(["a.frame", "b.frame", "c.frame"], calls.Where(call => call.EndsWith(".frame")));
        Assert.Contains("Probe.OnFrame", Assert.Single(TakeErrors()));
        Assert.True(c.IsActive);
    }

    /// <summary>
    /// Fixed steps come 60 to a second. At 20 frames a second that makes 3 a frame, and a frame of
    /// ten seconds gets 20 instead of 600.
    /// </summary>
    [Theory]
    [InlineData(59.94, 1, 1)]
    [InlineData(60.05, 1, 1)]
    [InlineData(20, 3, 3)]
    [InlineData(0.1, 20, 20)]
    public void FixedStepsComeEvenly(double framesPerSecond, int fewest, int most)
    {
        Watch(new SceneObject("a"));
        // Simply adding up time at 59.94 frames a second would give a frame with two steps after
        // about 1000 frames, and at 60.05 a frame with none after about 1200. The run is long
        // enough to meet both.
        for (int frame = 0; frame < 2000; frame++)
        {
            calls.Clear();
            ((ManualClock)Stage.Clock).Advance(1 / framesPerSecond);
            Stage.Frame();
            Assert.InRange(calls.Count(call => call == "a.fixed"), fewest, most);
        }
    }

    [Fact]
    public void ASceneChangeEndsTheOldBeforeItMakesTheNew()
    {
        var kept = new SceneObject("kept") { OutlivesScene = true };
        Watch(new SceneObject("old"));
        Stage.Scenes.Loaded += calls.Add;
        Stage.Scenes.Load(new TemplateLibrary().Add("Town.xml", "<Object />"));
        Stage.Step();

        // Only the end is compared, since the old object's earlier hooks are in the list too.
        Assert.EndsWith("old.destroyed Town", Taken());
        Assert.Equal([kept, Stage.Find("Town")!], Stage.Roots.ToArray());
    }

    [Fact]
    public void AListenerOfTheStageThatFailsStopsNoOther()
    {
        // The failing listeners are added first, because an exception in a plain event call would
        // keep the later ones from being reached.
        Stage.Resized += () => throw new InvalidOperationException();
        Stage.Resized += () => calls.Add("resized");
        Stage.Scenes.Loaded += _ => throw new InvalidOperationException();
        Stage.Scenes.Loaded += calls.Add;

        Window.Size /= 2;
        Stage.Scenes.Load(new TemplateLibrary().Add("Town.xml", "<Object />"));
        Stage.Step();

        Assert.Equal(("resized Town", 2), (Taken(), TakeErrors().Length));
    }

    Probe Watch(SceneObject target) => target.Add(new Probe(calls));

    string Taken()
    {
        string all = string.Join(' ', calls);
        calls.Clear();
        return all;
    }

    sealed class Probe(List<string> calls) : Component
    {
        public Action? InFrame { get; set; }

        protected override void OnCreated() => Note("created");

        protected override void OnActivate() => Note("activate");

        protected override void OnFirstActivate() => Note("first");

        protected override void OnFixedStep() => Note("fixed");

        protected override void OnFrame()
        {
            // Noted before the action runs, so that a hook that throws still leaves its mark.
            Note("frame");
            InFrame?.Invoke();
        }

        protected override void OnLateFrame() => Note("late");

        protected override void OnDeactivate() => Note("deactivate");

        protected override void OnDestroyed() => Note("destroyed");

        void Note(string hook) => calls.Add($"{Object.Name}.{hook}");
    }
}
