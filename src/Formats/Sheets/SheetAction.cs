namespace Orvane.Formats;

/// <summary>One named animation of a sprite sheet.</summary>
/// <param name="Scale">World units per pixel.</param>
public sealed record SheetAction(string Name, int DelayMilliseconds, IReadOnlyList<SheetShot> Shots, float Scale = 1)
{
    /// <summary>Only actions written inside a record have a tint.</summary>
    public Vector4 Tint { get; init; } = Vector4.One;

    /// <summary>Only actions written inside a record name their own picture.</summary>
    public string? Source { get; init; }

    /// <summary>Reads an "Action" child of a record.</summary>
    public static SheetAction FromXml(TXMLElement action)
    {
        string name = action.RequireAttribute("Name");
        var shots = action.GetChildren("Shot", shot => new SheetShot(
            shot.GetAttributeInt("X"), shot.GetAttributeInt("Y"), shot.GetAttributeInt("Width"), shot.GetAttributeInt("Height"),
            shot.GetAttributeFloat("PivotX", SheetShot.Middle), shot.GetAttributeFloat("PivotY", SheetShot.Middle)));
        return new SheetAction(name, action.GetAttributeInt("Delay"), shots, action.GetAttributeFloat("ScaleX", 1))
        {
            Tint = action.GetAttributeText("Color") is { Length: > 0 } argb
                ? ValueGrammar.FromArgb(action.Parse("Color", argb, ValueGrammar.ParseHex))
                : Vector4.One,
            Source = action.GetAttributeText("Source"),
        };
    }
}

/// <summary>A frame's place in pixels, y down from the sheet's top; the pivot is a fraction of it, from its lower left.</summary>
public readonly record struct SheetShot(
    float X, float Y, float Width, float Height, float PivotX = SheetShot.Middle, float PivotY = SheetShot.Middle)
{
    public const float Middle = 0.5f;
}
