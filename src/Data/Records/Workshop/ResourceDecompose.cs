/*
 * Expands the ranges of the "AddItem" entries into one dictionary when the record is read, so that
 * each query is a single exact lookup. A combination that no entry covers gives null.
 */
namespace Orvane;

/// <summary>What an item breaks down into, by its exact grade, level and enchantment.</summary>
public sealed class ResourceDecompose(SmartXmlNode node) : ResourceBase(node)
{
    readonly Dictionary<(int grade, int level, int enchantPoint), PackItem> decomposeResult = ReadEntries(node);

    public static ResourceDecompose? Get(long id) => ResourceManager.Get().GetDecomposeByID(id);

    public PackItem? GetData(int grade, int level, int enchantPoint) =>
        decomposeResult.GetValueOrDefault((grade, level, enchantPoint));

    public PackItem? GetData(TItem? item)
    {
        if (item == null)
            return null;
        // The enchant point is the sum of the option grades, with a missing option as 0: grades 2
        // and 3 plus a special option of 1 give 6.
        TItemOption?[] options = [item.option1, item.option2, item.option3, item.option4, item.special_option];
        return GetData(ItemRule.GetGrade(item), item.level, options.Sum(option => option?.grade ?? 0));
    }

    /// <summary>An entry with "MaxLevel" or "MaxEnchantPoint" stands for every value from its own up to that one.</summary>
    static Dictionary<(int, int, int), PackItem> ReadEntries(SmartXmlNode node)
    {
        Dictionary<(int, int, int), PackItem> entries = [];
        foreach (var element in node.GetChildren("AddItem"))
        {
            var pack = new PackItem(element);
            var keys = from level in Span(element, "Level")
                       from point in Span(element, "EnchantPoint")
                       select (pack.grade, level, point);
            // Levels 1 to 3 with points 0 to 1 make six keys that share one pack. Overlapping
            // entries stop the reading with an error, so their order never decides a result.
            foreach (var key in keys)
            {
                if (!entries.TryAdd(key, pack))
                    throw element.Error("AddItem", $"{key} occurs twice");
            }
        }
        return entries;
    }

    /// <summary>
    /// Without the "Max" attribute the span is the single value; a maximum below the first value
    /// gives none.
    /// </summary>
    static IEnumerable<int> Span(TXMLElement element, string name)
    {
        int first = element.GetAttributeInt(name);
        return Enumerable.Range(first, Math.Max(0, element.GetAttributeInt("Max" + name, first) - first + 1));
    }
}
