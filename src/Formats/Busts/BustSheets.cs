namespace Orvane.Formats;

/// <summary>
/// What a bust is put together from. Each sheet is a column of frames of one size; null for what the person does not wear.
/// A pixel that is half see-through belongs to a line that parts its layer from those below, and shows only where there are any.
/// </summary>
public sealed record BustSheets
{
    public const int Width = 60, Height = 68, Pixels = Width * Height;

    /// <summary>The neck, the head, the head in the shade of hair and hat, the features, the brows.</summary>
    public required uint[] Face { get; init; }

    /// <summary>Behind the neck, and before the face.</summary>
    public uint[]? Hair { get; init; }

    /// <summary>Behind the head, before it, and (as any colour) where the hat hides the hair.</summary>
    public uint[]? Hat { get; init; }

    public uint[]? Clothes { get; init; }

    /// <summary>Behind the shoulders, and on them.</summary>
    public uint[]? Cape { get; init; }

    public uint[]? Spectacles { get; init; }

    /// <summary>Carried on the back.</summary>
    public uint[]? Weapon { get; init; }

    /// <inheritdoc cref="Weapon"/>
    public uint[]? Shield { get; init; }

    /// <summary>How far the head is moved from the middle of the shoulders.</summary>
    public (int X, int Y) Head { get; init; }

    /// <summary>How many pixels the crown leans to the right.</summary>
    public int Tilt { get; init; }
}
