namespace Orvane;

/// <summary>The picture of one kind of item tile, pooled by its kind. It stands on the lower edge of its cell.</summary>
public sealed class ItemTileRenderer : Component
{
    /// <summary>Takes a floor far below all that stands on the rows around it.</summary>
    const int FloorOrderFactor = 10;

    /// <summary>Stairs and their wall are drawn as if they stood so much further back: behind whoever is on them.</summary>
    const int ClimbedSetback = 24;

    List<SpriteRenderer>? pictures;

    /// <summary>From the middle of a cell to the middle of a picture that stands in it.</summary>
    public static Vector2 OffsetOf(Sprite sprite) => new(0, (sprite.Size.Y - Terrain2D.TileSize) / 2);

    public void Initialize(ResourceTile tile, Vector2 pos, bool isClimbed)
    {
        pictures ??= Build(tile);
        Object.Position2D = pos;
        int y = (int)MathF.Round(pos.Y);
        int order = tile.type switch
        {
            TileType.FLOOR or TileType.LOCKED => y / -Terrain2D.UnitsPerOrder * FloorOrderFactor,
            TileType.STAIRS => (y + ClimbedSetback) / -Terrain2D.UnitsPerOrder + 1,
            TileType.WALL when isClimbed => (y + ClimbedSetback) / -Terrain2D.UnitsPerOrder,
            _ => y / -Terrain2D.UnitsPerOrder,
        };
        foreach (var picture in pictures)
            picture.SortingOrder = order;
    }

    List<SpriteRenderer> Build(ResourceTile tile)
    {
        if (tile.prefab.Get() is { } template)
        {
            template.Create(Object).LocalPosition = default;
        }
        else if (tile.sprite.Get() is { } sprite)
        {
            new SceneObject("Picture", Object) { LocalPosition = OffsetOf(sprite).WithZ() }
                .Add(new SpriteRenderer { Sprite = sprite });
        }
        else if (tile.resSprite.Get() is { } sheet)
        {
            Object.Add(new SpriteRenderer());
            Object.Add(new AnimatedSprite { resSprite = sheet }).Play("idle", AnimatedSprite.Endless);
        }
        NightLight.TemplateFor($"tile_{tile.id}")?.Create(Object);
        return Object.GetAllInChildren<SpriteRenderer>();
    }
}
