namespace Orvane.Engine;

// Sprites of the world, drawn from their copies in the sprite atlas so that neighbours share a call whatever their sheets.
public sealed partial class Painter
{
    readonly SpriteAtlas sprites = new();

    /// <summary>Looks the same as <see cref="Draw(Sprite, Rect, Color)"/>.</summary>
    public void DrawPacked(Sprite sprite, Rect rect, Color color)
    {
        if (!TryPack(sprite, out var packed))
            Draw(sprite, rect, color);
        else if (packed.Page != null)
            AddQuad(packed.Page, new Rect(rect.Min + rect.Size * packed.Share.Min, rect.Size * packed.Share.Size), packed.UV,
                Pack(color));
        Material = material;
    }

    /// <summary>Spreads the sprite between any four corners. Their texture coordinates play no part.</summary>
    public void Draw(Sprite sprite, in Quad corners, Color color)
    {
        if (!TryPack(sprite, out var packed))
            AddQuad(TextureOf(sprite), corners with { UV = sprite.UV }, Pack(color));
        else if (packed.Page != null)
            AddQuad(packed.Page, PartOf(corners, packed.Share, packed.UV), Pack(color));
        Material = material;
    }

    static Quad PartOf(Quad whole, Rect share, Rect uv)
    {
        return new Quad(At(share.X, share.Y), At(share.Right, share.Y), At(share.Right, share.Top), At(share.X, share.Top), uv);

        Vector2 At(float x, float y) =>
            Vector2.Lerp(
                Vector2.Lerp(whole.LowerLeft, whole.LowerRight, x), Vector2.Lerp(whole.UpperLeft, whole.UpperRight, x), y);
    }

    /// <summary>A palette that is swapped in the copy is taken from the shader, until the material is set again.</summary>
    bool TryPack(Sprite sprite, out PackedSprite packed)
    {
        var texture = TextureOf(sprite);
        packed = default;
        if (material is { CutOut: not null } or { GlowWidth: > 0 } || texture.Size != sprite.Texture.Size
            || !SpriteAtlas.Takes(texture, sprite.Area))
            return false;

        var palette = material is { SwapsKey: not 0, ChangesTone: false } ? material : null;
        if (palette != null)
            List.State = List.State with { Effect = null };
        packed = sprites.Get(texture, sprite.Area, palette);
        return true;
    }
}
