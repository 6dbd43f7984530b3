namespace Orvane;

/// <summary>The ways of reading a key that several kinds of record share. Malformed text fails the record.</summary>
static class RecordReading
{
    static readonly ConditionValue<LazyLoad<Sprite>> NoSprites = new(LazyLoad<Sprite>.None);

    public static LazyLoad<Sprite> GetSprite(this XmlValues node, string key) => LazyLoad<Sprite>.Of(node.GetChildText(key));

    public static LazyLoad<Template> GetTemplate(this XmlValues node, string key) =>
        LazyLoad<Template>.Of(node.GetChildText(key));

    public static LazyLoad<Sprite>? SpriteOrNull(string? path) => string.IsNullOrEmpty(path) ? null : new(path);

    /// <summary>Pictures by level and grade; the first one serves wherever none is given.</summary>
    public static ConditionValue<LazyLoad<Sprite>> GetLeveledSprite(this XmlValues node, string key) =>
        node.HasChild(key) || node.GetChildren(key, "List").Count > 0 ? node.GetLeveled(key, node.GetSprite(key)) : NoSprites;

    public static ConditionValue<string> GetLeveledText(this XmlValues node, string key) =>
        node.GetLeveled(node.InLanguage(key), "");

    /// <summary>The key's form in the current language, such as "Desc_Korean", if the node has it, else the key itself.</summary>
    public static string InLanguage(this XmlValues node, string key) =>
        node.GetChildren(key, "_", IDataTexts.Current.GetLanguage()) is [var translated, ..] ? translated.name : key;

    public static T[] AsList<T>(this TXMLElement element) => element.ParseList<T>(element.name, element.text);

    public static T[] GetChildList<T>(this XmlValues node, string key) => node.GetChild(key)?.AsList<T>() ?? [];

    public static T[] GetAttributeList<T>(this XmlValues node, string key) => node.ParseList<T>(key, node.GetAttributeText(key));

    public static Vector4 GetChildVector(this XmlValues node, string key) => node.ParseVector(key, node.GetChildText(key), 4);

    public static Vector4 GetAttributeVector(this XmlValues node, string key, int size = 4) =>
        node.ParseVector(key, node.GetAttributeText(key), size);

    /// <summary>One value from the text of each child of that name.</summary>
    public static T[] GetEach<T>(this XmlValues node, string key) => node.GetChildren(key, child => child.As<T>());

    /// <summary>One id from each child of that name; what is no id is passed over.</summary>
    public static List<long> GetEachID(this XmlValues node, string key) => node.GetWellFormed<long>(key).FindAll(id => id > 0);

    /// <summary>One value from each child of that name, under a key that no two of them may share.</summary>
    public static Dictionary<TKey, T> GetDistinct<T, TKey>(
        this XmlValues node, string key, Func<TXMLElement, T> read, Func<T, TKey> keyOf) where TKey : notnull =>
        node.GetMap(key, child => keyOf(read(child)), read);

    /// <summary>An attribute of a child that has to name a member in its exact letter case.</summary>
    public static T GetExactMember<T>(this XmlValues node, string key, string attribute, T fallback) where T : struct, Enum =>
        node.GetChild(key) is { } child && child.GetAttributeText(attribute) is { } text
            ? child.Parse<T>(attribute, text)
            : fallback;

    static T[] ParseList<T>(this XmlValues node, string key, string? text) =>
        Array.ConvertAll(CommaList.Split(text), piece => node.Parse<T>(key, piece));

    static Vector4 ParseVector(this XmlValues node, string key, string? text, int size)
    {
        string[] pieces = CommaList.Split(text);
        if (pieces.Length > 0 && pieces.Length < size)
            throw node.Error(key, $"\"{text}\" is not {size} numbers");
        var vector = Vector4.Zero;
        for (int i = 0; i < Math.Min(size, pieces.Length); i++)
            vector[i] = node.Parse<float>(key, pieces[i]);
        return vector;
    }
}
