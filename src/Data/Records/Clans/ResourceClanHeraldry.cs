namespace Orvane;

/// <summary>A part of a clan's banner, which may be chosen from a certain clan level on.</summary>
public abstract class ResourceClanHeraldry(SmartXmlNode node, string category) : ResourceBase(node, category)
{
    public readonly int minClanLevel = node.GetChildInt("MinClanLevel", -1);

    protected static LazyLoad<Sprite> ReadPicture(SmartXmlNode node, string key, string kind) => new(
        node.GetChildText(key) is { Length: > 0 } path ? path : $"Clans/guild_{kind}_{node.GetAttributeInt("ID")}.png",
        node.HasChild("PivotX") ? new Vector2(0.5f) : null);
}

public sealed class ResourceClanEmblem(SmartXmlNode node) : ResourceClanHeraldry(node, "ClanEmblem")
{
    public readonly LazyLoad<Sprite> sprite = ReadPicture(node, "Sprite", "emblem");
}

public sealed class ResourceClanFlag(SmartXmlNode node) : ResourceClanHeraldry(node, "ClanFlag")
{
    public readonly LazyLoad<Sprite> sprite = ReadPicture(node, "Sprite", "flag");
    public readonly LazyLoad<Sprite> sprite_Frame = ReadPicture(node, "Sprite_Frame", "flag_frame");
}

public sealed class ResourceClanEmblemColor(SmartXmlNode node) : ResourceClanHeraldry(node, "ClanEmblemColor")
{
    public readonly Color color = node.GetChildHexColor("Color", Color.Black);
}

public sealed class ResourceClanFlagColor(SmartXmlNode node) : ResourceClanHeraldry(node, "ClanFlagColor")
{
    public readonly Color color = node.GetChildHexColor("Color", Color.Black);
}
