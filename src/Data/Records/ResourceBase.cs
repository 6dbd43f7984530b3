namespace Orvane;

/// <summary>What every record of the game data has: an id, its texts in the current language, and tags.</summary>
public class ResourceBase
{
    public readonly int id;
    public readonly string name;
    public readonly string desc;
    public readonly string shortDesc;
    public readonly HashSet<ResourceTag> tags;

    readonly string category = "";
    readonly Dictionary<string, string>? translatedNames;

    /// <param name="category">Starts the keys of the record's texts in the string table: "Item" gives "Item_Name_5".</param>
    public ResourceBase(SmartXmlNode? node, string category = "")
    {
        this.category = category;
        id = node?.GetAttributeInt("ID") ?? 0;
        name = node?.GetChild("Name") is { IsEnabled: true } ? Text("Name") : "";
        desc = node?.GetChild("Desc") is { IsEnabled: true } ? Text("Desc") : "";
        shortDesc = Text("ShortDesc");
        tags = node?.GetTags() ?? [];
        translatedNames = TranslationsOf(node, "Name_");

        string Text(string key) => node?.GetChildLocalizedText(key, "", GetCategory(), id) ?? "";
    }

    public ResourceBase(int id, string? name, string? desc, string? shortDesc, HashSet<ResourceTag>? tags)
    {
        this.id = id;
        this.name = name ?? "";
        this.desc = desc ?? "";
        this.shortDesc = shortDesc ?? "";
        this.tags = tags ?? [];
    }

    public enum OptionDataType
    {
        BASE,
        REGISTER_PET,
    }

    public virtual string GetCategory() => category;

    /// <summary>The server's way to a name. On the client it is <see cref="name"/>.</summary>
    public string NameIn(string language) => translatedNames?.GetValueOrDefault(language) ?? name;

    public bool ContainsTag(ResourceTag tag) => tags.Contains(tag);

    public override string ToString() => $"{GetType().Name} {id} {name}".TrimEnd();

    /// <summary>A text by language; null on the client, which reads only its own.</summary>
    protected static Dictionary<string, string>? TranslationsOf(SmartXmlNode? node, string prefix)
    {
        if (node == null || !DataSet.Current.Source.KeepsTranslations)
            return null;
        Dictionary<string, string> names = [];
        foreach (var child in node.children.Where(child => child.name.StartsWith(prefix, StringComparison.Ordinal)))
            names.TryAdd(child.name[prefix.Length..], ValueGrammar.Unescape(child.text));
        return names;
    }

    /// <summary>An item's option slots of one kind. Entry n of each list belongs to the same slot.</summary>
    public sealed class OptionData(OptionDataType type)
    {
        public readonly OptionDataType type = type;
        public readonly List<ConditionValue<Stat>> options = [];
        public readonly List<ConditionValue<float>> optionStats = [];
        public readonly List<bool> optionOptionals = [];

        public string GetKeyFirstName() => type switch
        {
            OptionDataType.BASE => "Option",
            OptionDataType.REGISTER_PET => "RegisterOption",
            _ => "",
        };

        public string GetKey(int index) => $"{GetKeyFirstName()}{index + 1}";

        public string GetKeyStat(int index) => GetKey(index) + "Stat";

        public string GetKeyOptional(int index) => GetKey(index) + "Optional";
    }

    /// <summary>Narrows a query for an item's options.</summary>
    public sealed class Options
    {
        public OptionDataType type;
        public bool onlyRequireds;
        public bool onlyOptions;
    }
}
