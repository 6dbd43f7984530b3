using static Orvane.Engine.AnimatorParameterKind;

namespace Orvane;

/// <summary>A curtain of light across a way. The server sets its parameter "Open" when the way is free.</summary>
public sealed class RaidGate : Animator
{
    const string Closed = "closed", Opened = "opened";

    static readonly AnimatorKey Open = "Open";

    static readonly AnimatorController moves = new AnimatorController()
        .With(Bool, nameof(Open))
        .With(
            new AnimatorState(Closed, Fade(Closed, loops: true, (0, 1), (0.9f, 0.7f), (1.8f, 1))) { Entered = StandInLine },
            new AnimatorState(Opened, Fade(Opened, loops: false, (0, 1), (0.8f, 0))))
        .Transition(Closed, Opened, static gate => gate.GetBool(Open))
        .Transition(Opened, Closed, static gate => !gate.GetBool(Open));

    public RaidGate() => Controller = moves;

    static AnimationClip Fade(string name, bool loops, params (float Time, float Alpha)[] keys) =>
        new AnimationClip(name, keys[^1].Time, loops).Curve<SpriteRenderer>(
            "Curtain", static (picture, alpha) => picture.Color = Color.White with { A = alpha }, keys);

    /// <summary>It is placed after it has been taken from the pool, so its place counts only now.</summary>
    static void StandInLine(Animator gate, AnimatorState _) =>
        gate.Object.GetInChildren<SpriteRenderer>()?.SortingOrder = Terrain2D.SortingOrderAt(gate.Object.Position2D.Y);
}
