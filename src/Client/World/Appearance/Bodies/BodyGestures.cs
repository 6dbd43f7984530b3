using static Orvane.Engine.AnimatorParameterKind;
using static Orvane.MovableUnit;

namespace Orvane;

/// <summary>
/// Gestures: a body that is asked for one makes it as soon as it stands, and any other move ends it. Their sheets are loaded
/// when somebody makes the first.
/// </summary>
static class BodyGestures
{
    /// <summary>Hearts, tears and the like, the same round everybody.</summary>
    const string Marks = "Units/gesture_marks.txt";

    /// <summary>A start that is yet to come.</summary>
    const float Waiting = -1;

    /// <summary>By number, as the sheets name them. A looping gesture asks in every frame.</summary>
    static readonly string[] Names = [.. Enumerable.Range(0, ActionType.Spell + 1).Select(static number => ActionPrefix + number)];

    /// <summary>The animator's own memory, so that a body from the pool has forgotten its last wearer's.</summary>
    static readonly AnimatorKey Gesture = nameof(Gesture), Start = nameof(Start);

    public static AnimatorController WithGestures(this AnimatorController moves) =>
        moves.With(Int, nameof(Gesture)).With(Float, nameof(Start));

    /// <summary>Whether the action that is asked for is a gesture. Skills use the same numbers, and let nothing cut them short.</summary>
    public static bool IsAsked(Animator body) =>
        body.GetInt(UnitKeys.Action) is > 0 and not (ActionType.Eat or ActionType.Pickup) && !body.GetBool(UnitKeys.PreventAnyState);

    /// <summary>Does nothing to a body that makes none.</summary>
    public static void End(Animator body) => body.Set(Gesture, 0);

    /// <param name="sheet">The descriptor of the body's gestures.</param>
    /// <returns>What shows now: the figure's frame, and the marks round it.</returns>
    public static (Sprite Figure, Sprite Mark)? Play(string sheet, Animator body)
    {
        if (IsAsked(body))
        {
            body.Set(Gesture, body.GetInt(UnitKeys.Action));
            body.Set(Start, Waiting);
            body.Set(UnitKeys.Action, 0);
        }
        int gesture = body.GetInt(Gesture);
        if (gesture == 0)
            return null;

        bool isWaiting = body.GetFloat(Start) == Waiting;
        if (body.State!.Name != BodyMoves.Stand)
        {
            if (!isWaiting || body.State.Name == BodyMoves.Dead)
                End(body);
            return null;
        }

        if (isWaiting)
            body.Set(Start, body.StateTime);
        if (Names.GetSafe(gesture) is { } name && ResourceSprite.Load(sheet).GetAction(name) is { } figure
            && ResourceSprite.Load(Marks).GetAction(name) is { } marks)
        {
            int beat = (int)((body.StateTime - body.GetFloat(Start)) / figure.delay), beats = figure.shots.Length;
            if (beat < beats || gesture is ActionType.Sleep or ActionType.Dance)
                return (figure.shots[beat % beats], marks.shots[beat % beats]);
        }
        End(body);
        return null;
    }
}
