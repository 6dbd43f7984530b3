/*
 * Turns a sheet of poses into the animator controller of a body. Each step of a clip hands the
 * body the frames of all four facings, and LayeredBody.Show picks one by the Direction parameter,
 * so turning needs no change of state. LayeredBody shares one controller among the bodies of a
 * sheet; conditions must therefore read what differs between bodies from the animator they are
 * given.
 */
using static Orvane.Engine.AnimatorParameterKind;

namespace Orvane;

/// <summary>What a <see cref="LayeredBody"/> can do, and when it does which.</summary>
static class BodyMoves
{
    public const string Stand = "stand", Walk = "walk", Strike = "strike", Cast = "cast", Sit = "sit", Dead = "dead";
    public const string Ride = "ride";

    /// <summary>In the order of the values of <see cref="UnitKeys.Direction"/>.</summary>
    static readonly string[] Facings = ["left", "right", "down", "up"];

    /// <param name="knowsGestures">Otherwise it casts in their stead.</param>
    public static AnimatorController For(ResourceSprite poses, bool knowsGestures)
    {
        AnimatorState Lasting(string move) => Hello.State(move, ClipOf(poses, move, loops: true));
        AnimatorState Once(string move) => Hello.State(move, ClipOf(poses, move, loops: false), Hello.PreventAnyState);

        // A mount is told that its unit rides too, and goes on walking.
        var ride = ClipOf(poses, Ride, loops: true);
        // Without a full set of ride rows this stays false, and the body moves as if afoot.
        bool Rides(Animator body) => ride != null && body.GetBool(UnitKeys.Riding);
        bool IsAfoot(Animator body) => !Rides(body) && IsFree(body);
        // A body with gestures casts only for Eat, Pickup, or a number that comes while
        // PreventAnyState is on. Other numbers are left for BodyGestures.Play, which takes them
        // and sets Action to 0.
        bool Casts(Animator body) => body.GetInt(UnitKeys.Action) > 0 && !(knowsGestures && BodyGestures.IsAsked(body));

        // Walk, Sit and Stand exclude one another: Moving decides first, then Sit or Dazed. Like
        // Ride, they wait for IsFree, whereas Dead, Strike and Cast do not.
        return new AnimatorController()
            .With(Int, nameof(UnitKeys.Direction), nameof(UnitKeys.Action))
            .With(Bool, nameof(UnitKeys.Moving), nameof(UnitKeys.Sit), nameof(UnitKeys.Dead), nameof(UnitKeys.PreventAnyState))
            .With(Bool, nameof(UnitKeys.Riding), nameof(UnitKeys.Dazed))
            .With(Trigger, nameof(UnitKeys.Attack))
            .WithGestures()
            .With(Lasting(Stand), Lasting(Walk), Lasting(Sit), Lasting(Dead), Once(Strike), Once(Cast), Hello.State(Ride, ride))
            .Transition(Dead, Stand, static body => !body.GetBool(UnitKeys.Dead))
            .Transition(null, Dead, static body => body.GetBool(UnitKeys.Dead))
            .Transition(Strike, Strike, static body => body.Take(UnitKeys.Attack))
            .Transition(null, Strike, static body => body.Take(UnitKeys.Attack) && !body.GetBool(UnitKeys.Dead))
            .Transition(null, Cast, body => Casts(body) && !body.GetBool(UnitKeys.Dead))
            .Transition(null, Ride, body => Rides(body) && IsFree(body))
            .Transition(null, Walk, body => body.GetBool(UnitKeys.Moving) && IsAfoot(body))
            .Transition(null, Sit, body => !body.GetBool(UnitKeys.Moving) && IsDown(body) && IsAfoot(body))
            .Transition(null, Stand, body => !body.GetBool(UnitKeys.Moving) && !IsDown(body) && IsAfoot(body));
    }

    static bool IsDown(Animator body) => body.GetBool(UnitKeys.Sit) || body.GetBool(UnitKeys.Dazed);

    // The state is asked, not the parameter: a skill that this body has no move for would leave that one on for ever.
    static bool IsFree(Animator body) =>
        body.State is not { Name: Dead } && (body.State?.Tag != Hello.PreventAnyState || body.NormalizedTime >= 1);

    static AnimationClip? ClipOf(ResourceSprite poses, string move, bool loops)
    {
        // A move needs all four facings, and the shortest row sets its length. Rows of 4, 4, 3 and
        // 4 shots with a delay of 0.1 give steps at 0, 0.1 and 0.2 in a clip 0.3 long.
        SpriteAction[] rows = [.. Facings.Select(facing => poses.GetAction($"{move}_{facing}")).OfType<SpriteAction>()];
        if (rows.Length < Facings.Length || rows.Min(row => row.shots.Length) is not (> 0 and var count))
            return null;

        var keys = Enumerable.Range(0, count).Select(i => (i * rows[0].delay, Array.ConvertAll(rows, row => row.shots[i])));
        return new AnimationClip(move, count * rows[0].delay, loops)
            .Steps<LayeredBody, Sprite[]>("", static (body, frame) => body.Show(frame), [.. keys]);
    }
}
