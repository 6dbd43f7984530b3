namespace Orvane.Engine;

/// <summary>
/// The parameters, states and transitions that any number of animators share. The first state is the start.
/// </summary>
public sealed class AnimatorController
{
    readonly List<(string Name, AnimatorParameterKind Kind)> parameters = [];
    readonly List<AnimatorKey> keys = [];
    readonly List<AnimatorState> states = [];
    readonly List<(AnimatorState? From, AnimatorState To, Func<Animator, bool> When)> transitions = [];

    public IReadOnlyList<(string Name, AnimatorParameterKind Kind)> Parameters => parameters;

    public IReadOnlyList<AnimatorState> States => states;

    public AnimatorController With(AnimatorParameterKind kind, params string[] names)
    {
        parameters.AddRange(names.Select(name => (name, kind)));
        keys.AddRange(names.Select(name => (AnimatorKey)name));
        return this;
    }

    public AnimatorController With(params AnimatorState[] more)
    {
        states.AddRange(more);
        return this;
    }

    /// <summary>
    /// Adds a transition from one state, or from null for any other. The first whose condition holds is taken, one a frame.
    /// </summary>
    public AnimatorController Transition(string? from, string to, Func<Animator, bool> when)
    {
        transitions.Add((from == null ? null : Known(from), Known(to), when));
        return this;
    }

    internal int IndexOf(AnimatorKey key) => keys.IndexOf(key);

    internal AnimatorState? Find(string name)
    {
        foreach (var state in states)
        {
            if (state.Name == name)
                return state;
        }

        return null;
    }

    internal AnimatorState? Next(Animator animator)
    {
        foreach (var (from, to, when) in transitions)
        {
            if ((from == animator.State || (from == null && to != animator.State)) && when(animator))
                return to;
        }

        return null;
    }

    AnimatorState Known(string name) => Find(name) ?? throw new ArgumentException($"There is no state \"{name}\".", nameof(name));
}
