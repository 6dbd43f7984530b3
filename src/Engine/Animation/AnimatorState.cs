namespace Orvane.Engine;

/// <summary>One thing that an animator can be doing: a clip, and what happens as it begins, runs and ends.</summary>
public sealed class AnimatorState(string name, AnimationClip? clip = null)
{
    public string Name => name;

    public AnimationClip? Clip => clip;

    public string Tag { get; init; } = "";

    public Action<Animator, AnimatorState>? Entered { get; init; }

    public Action<Animator, AnimatorState>? Updated { get; init; }

    public Action<Animator, AnimatorState>? Left { get; init; }
}
