namespace Orvane.Engine;

/// <summary>Shows a sprite with its pivot on the object.</summary>
public class SpriteRenderer : Drawable
{
    public Sprite? Sprite { get; set; }

    /// <summary>Mirrors the picture about its pivot, and not the object's children.</summary>
    public bool FlipX { get; set; }

    /// <inheritdoc cref="FlipX"/>
    public bool FlipY { get; set; }

    public override Rect Bounds => Sprite?.Bounds is { } box
        ? new Rect(FlipX ? -box.Right : box.X, FlipY ? -box.Top : box.Y, box.Width, box.Height)
        : default;

    public override void Paint(Painter painter)
    {
        if (Sprite == null)
            return;

        var box = Sprite.Bounds;
        var mirror = new Vector2(FlipX ? -1 : 1, FlipY ? -1 : 1);
        painter.DrawPacked(Sprite, new Rect(box.Min * mirror, box.Size * mirror), Color);
    }
}
