using static Orvane.Engine.AnimatorParameterKind;

namespace Orvane;

/// <summary>A coffer in a capture point. The point sets its parameter "Mark" when it has been taken, and the lid is up.</summary>
public sealed class DungeonCoffer : Animator
{
    const string Shut = "shut", Open = "open", Lid = "Chest";

    static readonly AnimatorKey Mark = "Mark";

    static readonly AnimatorController moves = new AnimatorController()
        .With(Bool, nameof(Mark))
        .With(new AnimatorState(Shut, Showing("coffer_shut")), new AnimatorState(Open, Showing("coffer_open")))
        .Transition(Shut, Open, static coffer => coffer.GetBool(Mark))
        .Transition(Open, Shut, static coffer => !coffer.GetBool(Mark));

    public DungeonCoffer() => Controller = moves;

    static AnimationClip Showing(string picture) => new AnimationClip(picture, 0).Steps<SpriteRenderer, string>(
        Lid, static (renderer, name) => renderer.Sprite = Assets.Load<Sprite>($"Image/{name}.png"), (0, picture));
}
