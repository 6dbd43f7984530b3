namespace Orvane.Engine;

/// <summary>A part of a texture, with the point by which it is placed.</summary>
/// <param name="area">In pixels from the texture's lower left corner.</param>
/// <param name="pivot">As a fraction of the area, from its lower left corner.</param>
public sealed class Sprite(Texture texture, Rect area, Vector2 pivot, float pixelsPerUnit = 1) : IDestroyable
{
    const float Inset = 0.01f;

    /// <summary>The whole texture, placed by its middle.</summary>
    public Sprite(Texture texture) : this(texture, new Rect(Vector2.Zero, texture.Size), new Vector2(0.5f)) { }

    public string Name { get; init; } = texture.Name;

    public Texture Texture => texture;

    public Rect Area => area;

    public Vector2 Pivot => pivot;

    public float PixelsPerUnit => pixelsPerUnit;

    /// <summary>Pixels at the left, bottom, right and top that do not stretch when it is drawn sliced.</summary>
    public Vector4 Border { get; init; }

    /// <summary>In units.</summary>
    public Vector2 Size => area.Size / pixelsPerUnit;

    /// <summary>In units, around the pivot.</summary>
    public Rect Bounds { get; } = new(-pivot * area.Size / pixelsPerUnit, area.Size / pixelsPerUnit);

    /// <summary>The area in texture coordinates, a hair smaller so that rounding never picks a pixel of the next cell.</summary>
    public Rect UV { get; } =
        new((area.Min + new Vector2(Inset)) / texture.Size, (area.Size - new Vector2(Inset * 2)) / texture.Size);

    public bool IsDestroyed => texture.IsDestroyed;
}
