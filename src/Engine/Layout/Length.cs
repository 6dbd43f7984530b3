namespace Orvane.Engine;

public enum LengthKind { Auto, Fit, Fill, Points, Percent }

/// <summary>
/// How long a box is on one axis: "120", "50%" of the room, "fit" to its content, or "fill" (also "2*") what is left.
/// </summary>
public readonly record struct Length(LengthKind Kind, float Value = 0)
{
    /// <summary>Whatever the parent's flow suggests.</summary>
    public static readonly Length Auto = default;

    public static readonly Length Fit = new(LengthKind.Fit);
    public static readonly Length Fill = new(LengthKind.Fill, 1);

    public static implicit operator Length(float points) => new(LengthKind.Points, points);

    public static Length Parse(string text) => text switch
    {
        "auto" => Auto,
        "fit" => Fit,
        "fill" => Fill,
        [.. var share, '*'] => new Length(LengthKind.Fill, TemplateValues.Number(share)),
        [.. var percent, '%'] => new Length(LengthKind.Percent, TemplateValues.Number(percent)),
        _ => TemplateValues.Number(text),
    };

    /// <summary>The points that this comes to in so much room; null where that does not follow from the room alone.</summary>
    internal float? In(float room) => Kind switch
    {
        LengthKind.Points => Value,
        LengthKind.Percent when float.IsFinite(room) => room * Value / 100,
        _ => null,
    };
}
