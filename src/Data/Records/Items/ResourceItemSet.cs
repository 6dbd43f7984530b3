namespace Orvane;

/// <summary>Pieces of equipment that give bonuses when several of them are worn together.</summary>
public sealed class ResourceItemSet : ResourceBase
{
    public readonly IReadOnlyList<LazyResourceItem> items = [];

    /// <summary>The bonuses by the number of pieces that they need, ascending.</summary>
    public readonly SortedDictionary<int, List<ItemSetEffect>> effects = [];

    public readonly bool? gender;
    public readonly int job;

    public ResourceItemSet(SmartXmlNode node) : base(node)
    {
        if (node.GetChild("Visible")?.As<bool>() == false)
            return;
        var store = ResourceManager.Get();
        items =
            [.. node.GetChildren("Item", e => store.GetLazyItemByID(e.GetAttributeLong("ID", -1))).OfType<LazyResourceItem>()];
        foreach (var element in node.GetChildren("Effect"))
            ReadEffect(element);
        gender = Constants.Gender.FromString(node.GetChildText("Gender"));
        job = Job.FromString(node.GetChildText("Job"));
    }

    public static ResourceItemSet? Get(long id) => ResourceManager.Get().GetItemSetByID(id);

    /// <summary>What wearing this many pieces gives. Bonuses on the same stat add up.</summary>
    public EnumDictionary<Stat, float> GetItemSetEffects(int count) =>
        StatSums.Of(effects.Values.SelectMany(list => list)
            .Where(effect => effect.countNeeded <= count)
            .Select(effect => (effect.statType, (float)effect.optionValue)));

    void ReadEffect(TXMLElement element)
    {
        int count = element.GetAttributeInt("Count", -1);
        if (count <= 0)
            return;
        for (int n = 1; element.GetChild($"Option{n}") is { } stat && element.GetChild($"Option{n}Stat") is { } value; n++)
        {
            effects.TryAdd(count, []);
            effects[count].Add(new(count, stat.As<Stat>(), value.As<int>()));
        }
    }

    public sealed record ItemSetEffect(int countNeeded, Stat statType, long optionValue);
}
