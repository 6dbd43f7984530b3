namespace Orvane.Engine;

/// <summary>
/// A text in the world, as sharp as the screen's own at any zoom. Its anchor names the point of it that lies on the object.
/// </summary>
public sealed class TextRenderer : Drawable
{
    /// <summary>For all settings beyond the usual ones.</summary>
    public TextBlock Block { get; } = new() { Anchor = TextAnchor.MiddleCenter, Wrap = true };

    public string Text { get => Block.Text; set => Block.Text = value; }

    public float Size { get => Block.Size; set => Block.Size = value; }

    public FontWeight Weight { get => Block.Weight; set => Block.Weight = value; }

    public TextAnchor Anchor { get => Block.Anchor; set => Block.Anchor = value; }

    public bool Rich { get => Block.Rich; set => Block.Rich = value; }

    public float OutlineWidth { get => Block.OutlineWidth; set => Block.OutlineWidth = value; }

    /// <summary>Longer lines are wrapped.</summary>
    public float MaxWidth { get; set; } = float.PositiveInfinity;

    public override Rect Bounds =>
        Block.Chars.IsEmpty ? default : Box.Grow(new Vector2(OutlineWidth) + Vector2.Abs(Block.ShadowOffset));

    Rect Box
    {
        get
        {
            var size = Block.Measure(MaxWidth);
            return new Rect(-size * Anchor.Spot.Point, size);
        }
    }

    public override void Paint(Painter painter) => Block.Draw(painter, Box, Color);
}
