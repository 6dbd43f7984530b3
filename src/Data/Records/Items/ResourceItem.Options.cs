namespace Orvane;

// The stats that an item grants, slot by slot. Few items are ever worn or looked at, so the slots are made when asked for.
public sealed partial class ResourceItem
{
    const int MaxOptionSlots = 90;

    readonly TXMLElement[] optionKeys = node.children.Where(child => child.name.Contains("Option")).ToArray();

    public IReadOnlyDictionary<OptionDataType, OptionData> OptionDataMap => field ??= Enum.GetValues<OptionDataType>()
        .ToDictionary(kind => kind, kind => ReadOptions(new SmartXmlNode(new(optionKeys)), kind));

    static OptionData ReadOptions(SmartXmlNode node, OptionDataType kind)
    {
        var block = new OptionData(kind);
        foreach (int slot in WrittenSlots(node, block.GetKeyFirstName()))
        {
            block.options.Add(node.GetLeveled(block.GetKey(slot), Stat.UNKNOWN));
            block.optionStats.Add(node.GetLeveled<float>(block.GetKeyStat(slot)));
            block.optionOptionals.Add(node.GetChildBoolean(block.GetKeyOptional(slot)));
        }
        return block;
    }

    /// <summary>The slots that have a key, from 0. An item has far fewer children than there are keys to ask for.</summary>
    static SortedSet<int> WrittenSlots(SmartXmlNode node, string prefix)
    {
        SortedSet<int> slots = [];
        foreach (var child in node.children)
        {
            if (!child.name.StartsWith(prefix, StringComparison.Ordinal))
                continue;
            var rest = child.name.AsSpan(prefix.Length);
            var form = rest.TrimStart("0123456789");
            bool isKey = form is "" or "List" or "Repeat";
            if (isKey && int.TryParse(rest[..^form.Length], out int number) && number is >= 1 and <= MaxOptionSlots)
                slots.Add(number - 1);
        }
        return slots;
    }
}
