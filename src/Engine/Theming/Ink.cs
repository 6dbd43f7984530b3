namespace Orvane.Engine;

/// <summary>
/// What something is drawn with: a role, whose colour depends on the tone that it lies on, or a colour given by code.
/// </summary>
public readonly record struct Ink
{
    readonly Color[]? byTone;
    readonly Color? given;

    internal Ink(Color[] byTone) => this.byTone = byTone;

    Ink(Color color) => given = color;

    /// <summary>False for the default, which leaves the choice to whoever draws.</summary>
    public bool IsSet => byTone != null || given != null;

    public static implicit operator Ink(Color color) => new(color);

    public static implicit operator Ink(string role) => Parse(role);

    public static Ink Parse(string role) => Theme.Current.InkOf(role);

    public Color In(Tone tone, Color otherwise = default) => given ?? byTone?[tone.Index] ?? otherwise;
}
