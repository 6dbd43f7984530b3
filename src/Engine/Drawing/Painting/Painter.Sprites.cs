namespace Orvane.Engine;

// The ways in which a sprite can cover a rectangle.
public sealed partial class Painter
{
    /// <summary>
    /// Beyond this a tiled picture is drawn coarser; nobody could see the tiles, and they would stall the frame.
    /// </summary>
    const int MaxTilesInRow = 256;

    /// <summary>Stretches the sprite over the rectangle; a negative width or height mirrors it.</summary>
    public void Draw(Sprite sprite, Rect rect, Color color)
    {
        if (material == null)
            AddQuad(sprite.Texture, rect, sprite.UV, Pack(color));
        else if (material.CutOut is { } filling)
            DrawFilled(sprite, rect, color, filling);
        else if (material.GlowWidth > 0)
            DrawGlowing(sprite, rect, color, material.GlowWidth);
        else
            AddQuad(TextureOf(sprite), rect, sprite.UV, Pack(color));
    }

    /// <summary>
    /// Stretches the sprite's middle and keeps its border, which shrinks only where the rectangle is too small for it.
    /// </summary>
    public void DrawSliced(Sprite sprite, Rect rect, Color color, float unitsPerPixel = 1)
    {
        var low = new Vector2(sprite.Border.X, sprite.Border.Y);
        var high = new Vector2(sprite.Border.Z, sprite.Border.W);
        var texel = Vector2.One / sprite.Texture.Size;
        var border = (low * unitsPerPixel, high * unitsPerPixel);
        AddNine(TextureOf(sprite), Snap(rect), border, sprite.UV, (low * texel, high * texel), Pack(color));
    }

    /// <summary>Repeats the sprite from the lower left corner; the last row and column are cut.</summary>
    public void DrawTiled(Sprite sprite, Rect rect, Color color, float unitsPerPixel = 1)
    {
        var tile = Vector2.Max(sprite.Area.Size * unitsPerPixel, rect.Size / MaxTilesInRow);
        uint packed = Pack(color);
        for (int row = 0; row * tile.Y < rect.Height; row++)
        {
            for (int column = 0; column * tile.X < rect.Width; column++)
            {
                var part = new Rect(rect.Min + new Vector2(column, row) * tile, tile).Intersect(rect);
                AddQuad(TextureOf(sprite), part, new Rect(sprite.UV.Min, sprite.UV.Size * part.Size / tile), packed);
            }
        }
    }

    /// <summary>Shows a part of the sprite, or without one of a plain colour.</summary>
    public void DrawFilled(Sprite? sprite, Rect rect, Color color, Filling filling) =>
        AddFilled(TextureOf(sprite), rect, UVOf(sprite), Pack(color), filling);

    /// <summary>One of very many small pictures, each with a placement of its own; without a sprite, a plain rectangle.</summary>
    internal void AddPlaced(Sprite? sprite, in Rect rect, in Matrix3x2 place, Color color) =>
        AddQuad(TextureOf(sprite), rect, UVOf(sprite), Pack(color), place * toPixels);

    Texture TextureOf(Sprite? sprite) => sprite == null ? WhitePage : material?.Texture ?? sprite.Texture;

    Rect UVOf(Sprite? sprite) => sprite?.UV ?? WhitePage.White;

    void DrawGlowing(Sprite sprite, Rect rect, Color color, float width)
    {
        var margin = new Vector2(MathF.Ceiling(width)) / sprite.Area.Size;
        List.State = List.State with { GlowArea = sprite.UV };
        AddQuad(TextureOf(sprite), rect.Grow(rect.Size * margin), sprite.UV.Grow(sprite.UV.Size * margin), Pack(color));
        List.State = List.State with { GlowArea = default };
    }

    void AddNine(
        Texture texture, Rect rect, (Vector2 Low, Vector2 High) border, Rect uv, (Vector2 Low, Vector2 High) uvBorder, uint color)
    {
        if (rect.IsEmpty)
            return;

        var squeeze = Vector2.Min(rect.Size / Vector2.Max(border.Low + border.High, new Vector2(float.Epsilon)), Vector2.One);
        ReadOnlySpan<Vector2> cuts = [rect.Min, rect.Min + border.Low * squeeze, rect.Max - border.High * squeeze, rect.Max];
        ReadOnlySpan<Vector2> uvCuts = [uv.Min, uv.Min + uvBorder.Low, uv.Max - uvBorder.High, uv.Max];
        for (int row = 0; row < cuts.Length - 1; row++)
        {
            for (int column = 0; column < cuts.Length - 1; column++)
            {
                if (Cell(cuts, column, row) is { IsEmpty: false } cell)
                    AddQuad(texture, cell, Cell(uvCuts, column, row), color);
            }
        }

        static Rect Cell(ReadOnlySpan<Vector2> cuts, int column, int row) =>
            new(cuts[column].X, cuts[row].Y, cuts[column + 1].X - cuts[column].X, cuts[row + 1].Y - cuts[row].Y);
    }

    void AddFilled(Texture texture, Rect rect, Rect uv, uint color, Filling filling)
    {
        if (!(filling.Amount > 0))
            return;
        if (filling.Method == FillMethod.Radial && filling.Amount < 1)
        {
            AddFan(texture, rect, uv, color, filling);
            return;
        }

        float amount = Math.Min(filling.Amount, 1);
        var size = filling.Method == FillMethod.Horizontal ? new Vector2(amount, 1) : new Vector2(1, amount);
        var start = filling.Reverse ? Vector2.One - size : Vector2.Zero;
        AddQuad(texture, PartOf(rect), PartOf(uv), color);

        Rect PartOf(Rect whole) => new(whole.Min + whole.Size * start, whole.Size * size);
    }

    /// <summary>
    /// One triangle from the centre for each side of the rectangle that the filling passes. Angles are quarter turns.
    /// </summary>
    void AddFan(Texture texture, Rect rect, Rect uv, uint color, Filling filling)
    {
        const float Quarters = 4, DegreesInQuarter = 90;
        float sweep = filling.Amount * Quarters;
        float from = filling.StartAngle / DegreesInQuarter % Quarters - (filling.Reverse ? sweep : 0), end = from + sweep;
        var centre = VertexAt(new Vector2(0.5f));
        while (from < end)
        {
            float nextCorner = MathF.Floor(from + 0.5f) + 0.5f;
            float to = Math.Min(nextCorner, end);
            var quad = List.AddQuad(texture);
            quad[0] = centre;
            quad[1] = VertexAt(OnRim(to));
            quad[2] = VertexAt(OnRim(from));
            quad[3] = centre;
            from = to;
        }

        Vertex VertexAt(Vector2 share) =>
            new(Vector2.Transform(rect.Min + rect.Size * share, toPixels), uv.Min + uv.Size * share, color);

        static Vector2 OnRim(float quarters)
        {
            var (sin, cos) = float.SinCosPi(quarters / 2);
            return (Vector2.One + new Vector2(sin, cos) / Math.Max(Math.Abs(sin), Math.Abs(cos))) / 2;
        }
    }
}
