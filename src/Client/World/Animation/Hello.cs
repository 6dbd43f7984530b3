/*
 * Entering a state writes both switches afresh from its tag, so an untagged state clears them. The
 * two action tags also set the Action number back to 0, once the clip has run through or when the
 * state is left early, so that a leftover number does not ask for the same action again.
 */
namespace Orvane;

/// <summary>Makes animator states that keep a unit's "do not interrupt" parameters in step with their tags.</summary>
public static class Hello
{
    /// <summary>Tags of states.</summary>
    public const string PreventAnyState = nameof(PreventAnyState), PreventAnyState2 = nameof(PreventAnyState2),
        PreventAnyStateFixedDir = nameof(PreventAnyStateFixedDir);

    public static AnimatorState State(string name, AnimationClip? clip, string tag = "") =>
        new(name, clip) { Tag = tag, Entered = Enter, Updated = Update, Left = Leave };

    static bool IsAction(AnimatorState state) => state.Tag is PreventAnyState or PreventAnyStateFixedDir;

    static void Enter(Animator animator, AnimatorState state)
    {
        animator.Set(UnitKeys.PreventAnyState, IsAction(state));
        animator.Set(UnitKeys.PreventAnyState2, state.Tag == PreventAnyState2);
    }

    static void Update(Animator animator, AnimatorState state)
    {
        // A state can outlast its clip, so the unit is released here and not only on leaving.
        // PreventAnyState2 stays on until the state is left.
        if (IsAction(state) && animator.NormalizedTime >= 1)
            EndAction(animator);
    }

    static void Leave(Animator animator, AnimatorState state)
    {
        if (IsAction(state))
            EndAction(animator);
        else if (state.Tag == PreventAnyState2)
            animator.Set(UnitKeys.PreventAnyState2, false);
    }

    static void EndAction(Animator animator)
    {
        animator.Set(UnitKeys.Action, 0);
        animator.Set(UnitKeys.PreventAnyState, false);
    }
}
