namespace Orvane;

/// <summary>Something that an item is made of, named by id or by tag.</summary>
public sealed class ItemMaterial(int id, int count, ResourceTag tag, bool required)
{
    public readonly int itemID = id;
    public readonly ResourceTag tag = tag;
    public readonly int count = count;
    public readonly int level;
    public readonly bool required = required;

    public ItemMaterial(TXMLElement element)
        : this(
            element.GetAttributeInt("ID"),
            element.GetAttributeInt("Count"),
            element.GetChildEnum("Tag", ResourceTag.UNKNOWN),
            element.GetAttributeBoolean("Required", true)) => level = element.GetAttributeInt("Level", 1);
}
