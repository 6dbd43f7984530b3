/*
 * Reads the parts of a clan's banner from table nodes: emblem and flag records hold lazily loaded
 * pictures, colour records a colour that Argb packs into one number. The shared base adds the
 * lowest clan level, -1 where the node names none.
 */
namespace Orvane;

/// <summary>A part of a clan's banner, which may be chosen from a certain clan level on.</summary>
public abstract class ResourceClanHeraldry(SmartXmlNode node, string category) : ResourceBase(node, category)
{
    public readonly int minClanLevel = node.GetChildInt("MinClanLevel", -1);

    /// <summary>
    /// Without a path under the key, the name is built from kind and ID: emblem 7 gives
    /// "Clans/guild_emblem_7.png". It is static and takes the ID from the node because field
    /// initializers cannot use the instance.
    /// </summary>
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

public abstract class ResourceClanColor(SmartXmlNode node, string category) : ResourceClanHeraldry(node, category)
{
    public readonly Color color = node.GetChildHexColor("Color", Color.Black);

    /// <summary>As a clan's record carries it: 0xAARRGGBB, opaque.</summary>
    public uint Argb => 0xFF000000 | Channel(color.R) << 16 | Channel(color.G) << 8 | Channel(color.B);

    /// <summary>
    /// Expects 0 to 1, as a larger value would spill into the neighbouring channel; 0.5 gives
    /// 127.5, rounded to 128.
    /// </summary>
    static uint Channel(float value) => (uint)MathF.Round(value * byte.MaxValue);
}

public sealed class ResourceClanEmblemColor(SmartXmlNode node) : ResourceClanColor(node, "ClanEmblemColor");

public sealed class ResourceClanFlagColor(SmartXmlNode node) : ResourceClanColor(node, "ClanFlagColor");
