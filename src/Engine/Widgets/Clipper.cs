namespace Orvane.Engine;

public enum ClipForm
{
    None,
    Rect,

    /// <summary>Whatever the object itself draws.</summary>
    Shape,
}

/// <summary>Hides what the children draw outside the object, and keeps the pointer from reaching it.</summary>
public sealed class Clipper : Widget
{
    public ClipForm Clip { get; set; } = ClipForm.Rect;

    /// <summary>How far beyond the rectangle things still show, so that rings and lips at the edge keep their shape.</summary>
    public Edges Margin { get; set; }

    /// <summary>How far from the left and from the right end things fade away.</summary>
    public Vector2 Fade { get; set; }

    public Rect Area => (Margin * -1).Inside(Rect.Local);

    public static Clipper? On(SceneObject target) =>
        target.Get<Clipper>() is { Enabled: true, Clip: not ClipForm.None } found ? found : null;
}
