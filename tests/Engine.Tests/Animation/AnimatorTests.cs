/*
 * Plays short clips on a stage and checks what they set and which events they raise. Play puts a
 * listener and an animator on one object, and the listener writes each event into notes. A test
 * steps the stage first and then compares notes, properties and state.
 */
namespace Orvane.Tests;

public sealed class AnimatorTests : StageTest
{
    /// <summary>
    /// The arm turns from 0 at 0.2 to 90 at 0.8, so 0.5 lies halfway at 45, and times outside hold
    /// the nearer end. The tag is "front" from 0.5 on, that moment included.
    /// </summary>
    static readonly AnimationClip Swing = new AnimationClip("swing", 1)
        .Curve<SceneObject>("Arm", (arm, angle) => arm.LocalRotation = angle, (0.2f, 0), (0.8f, 90))
        .Steps<SceneObject, string>("Arm", (arm, tag) => arm.Tag = tag, (0, "back"), (0.5f, "front"))
        .Event(0, "begin").Event(1, "hit", "hard");

    readonly List<string> notes = [];

    [Theory]
    [InlineData(0, 0, "back")]
    [InlineData(0.5f, 45, "front")]
    [InlineData(7, 90, "front")]
    public void AClipSetsItsPropertiesForAnyTime(float time, float angle, string tag)
    {
        var arm = new SceneObject("Arm", new SceneObject());
        Swing.Sample(arm.Parent!, time);
        // An object without an Arm child must be passed over without an exception.
        Swing.Sample(new SceneObject("Armless"), time);

        Assert.Equal((angle, tag), (MathF.Round(arm.LocalRotation), arm.Tag));
    }

    [Fact]
    public void ATriggerPlaysAStateOnceWithAllItsEvents()
    {
        var animator = Play(new AnimatorController()
            .With(AnimatorParameterKind.Trigger, "Attack")
            .With(new AnimatorState("stand"),
                new AnimatorState("strike", Swing) { Left = (_, state) => notes.Add($"left {state.Name}") })
            .Transition(null, "strike", one => one.Take("Attack"))
            .Transition("strike", "stand", one => one.NormalizedTime >= 1));

        // Take has to use the trigger up, or the strike would start again and notes would hold a
        // second round. The hit sits on the very end of the clip and must still come before the
        // state is left.
        animator.Fire("Attack");
        animator.Set("Unknown", true);
        Stage.Play(3);

        Assert.Equal(["begin", "hit hard", "left strike"], notes);
        Assert.Equal(("stand", null, false), (animator.State!.Name, animator.KindOf("Unknown"), animator.GetBool("Unknown")));
    }

    [Fact]
    public void ALoopRaisesItsEventsInEveryPassEvenUnseen()
    {
        var clip = new AnimationClip("walk", 0.5f, loops: true).Event(0.25f, "step")
            .Steps<SceneObject, string>("", (it, tag) => it.Tag = tag, (0, "seen"));
        var animator = Play(new AnimatorController().With(new AnimatorState("walk", clip)));
        animator.IsOffScreen = () => true;
        Stage.Play(2);

        // Four passes of 0.5 fit into the time played, with one step each. The tag stays empty
        // because an animator off screen raises events but sets no properties.
        Assert.Equal((4, ""), (notes.Count, animator.Object.Tag));
    }

    Animator Play(AnimatorController controller) =>
        new SceneObject().Add(new Listener(notes)).Object.Add(new Animator { Controller = controller });

    sealed class Listener(List<string> notes) : Component, IAnimationListener
    {
        public void OnAnimationEvent(string name, string argument) => notes.Add($"{name} {argument}".Trim());
    }
}
