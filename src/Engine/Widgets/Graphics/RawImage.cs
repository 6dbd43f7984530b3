namespace Orvane.Engine;

/// <summary>A texture, or a part of one, stretched over the rectangle: a downloaded picture, a map, what a camera sees.</summary>
public class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, as fractions of the texture from its lower left.</summary>
    public Rect Uv { get; set; } = new(0, 0, 1, 1);

    protected internal override void Draw(Painter painter, in Ambience ambience)
    {
        if (Texture.Exists())
            painter.Draw(Texture, Inner, Uv, ColorIn(ambience));
    }

    protected override Color PlainColor(in Ambience ambience) => Color.White;
}
