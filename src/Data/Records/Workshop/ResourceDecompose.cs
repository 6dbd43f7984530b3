namespace Orvane;

/// <summary>What an item breaks down into, by its exact grade, level and enchantment.</summary>
public sealed class ResourceDecompose(SmartXmlNode node) : ResourceBase(node)
{
    readonly Dictionary<(int grade, int level, int enchantPoint), PackItem> decomposeResult =
        node.GetMap("AddItem", ReadKey, e => new PackItem(e));

    public static ResourceDecompose? Get(long id) => ResourceManager.Get().GetDecomposeByID(id);

    public PackItem? GetData(int grade, int level, int enchantPoint) =>
        decomposeResult.GetValueOrDefault((grade, level, enchantPoint));

    public PackItem? GetData(TItem? item)
    {
        if (item is null)
            return null;
        TItemOption?[] options = [item.option1, item.option2, item.option3, item.option4, item.special_option];
        return GetData(ItemRule.GetGrade(item), item.level, options.Sum(option => option?.grade ?? 0));
    }

    static (int, int, int) ReadKey(TXMLElement e) =>
        (e.GetAttributeInt("Grade"), e.GetAttributeInt("Level"), e.GetAttributeInt("EnchantPoint"));
}
