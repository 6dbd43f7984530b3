namespace Orvane;

/// <summary>Moves its object with the arrows, or with W, A, S and D.</summary>
public sealed class SkillEditor_Move : Component
{
    const float Speed = 100, Resting = 0.001f;

    protected override void OnFrame()
    {
        var way = Input.Current.Axes;
        if (way.X < Resting)
            way.X += Held(Key.D) - Held(Key.A);
        if (way.Y < Resting)
            way.Y += Held(Key.W) - Held(Key.S);
        Object.Position2D += way * Speed * Time.Delta;
    }

    static int Held(Key key) => Input.Current.IsHeld(key) ? 1 : 0;
}
