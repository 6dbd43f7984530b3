namespace Orvane;

/// <summary>A floor, wall or piece of furniture that can be placed in a house.</summary>
public sealed class ResourceTile(SmartXmlNode node) : ResourceBase(node)
{
    public readonly TileType type = node.GetChildEnum("TileType", TileType.FLOOR);
    public readonly LazyLoad<Sprite> sprite =
        new(node.GetChildText("Sprite", $"Maps/Tiles/Housing/tile_{node.GetAttributeInt("ID")}.png"));
    public readonly LazyResourceSprite resSprite = new(node.GetChildText("ResSprite"));
    public readonly LazyLoad<Template> prefab = node.GetTemplate("Prefab");
    public readonly bool visible = node.GetChildBoolean("Visible", true);
    public readonly GameDataHousingPrice buyPrice = new(node.GetChildInt("PriceGold"), node.GetChildInt("PriceRuby"));

    public static ResourceTile? Get(long id) => ResourceManager.Get().GetTileByID(id);
}

public enum TileType
{
    FLOOR,
    WALL,
    STAIRS,
    OBJECTS,
    LOCKED = 99,
}

/// <summary>The kinds of tile by their numbers. What is no kind counts as a floor.</summary>
public static class TileTypeExtended
{
    public static TileType FromInt(int number) => Enum.IsDefined((TileType)number) ? (TileType)number : TileType.FLOOR;
}
