using System.Runtime.CompilerServices;

namespace Orvane.Formats;

/// <summary>One record of a table, its children indexed by name. A malformed child is logged and gives the fallback.</summary>
public sealed class SmartXmlNode : XmlValues
{
    /// <summary>
    /// A fingerprint of each child's name. A record asks for hundreds of keys, most of them absent, and scanning these
    /// is quicker than hashing the key, in a tenth of a dictionary's memory.
    /// </summary>
    readonly ushort[] prints;

    HashSet<ResourceTag>? tags;

    public SmartXmlNode(TXMLElement element)
        : base(element.name, element.attributes, element.children, element.Origin, element.Line)
    {
        prints = new ushort[children.Count];
        for (int i = 0; i < prints.Length; i++)
            prints[i] = PrintOf(children[i].name);
    }

    /// <summary>The attribute "ID" as written; null when there is none.</summary>
    public string? id => GetAttributeText("ID");

    public static SmartXmlNode Parse(string xml, string file = "data") => XmlTable.ReadRoot(xml, file, tree => tree.ReadRecord());

    /// <summary>
    /// The tags of the enabled "Tag" children; a name that is no tag counts as <see cref="ResourceTag.UNKNOWN"/>.
    /// Every caller gets the same set, and only reads it.
    /// </summary>
    public HashSet<ResourceTag> GetTags() => tags ??= ReadTags();

    /// <summary>Builds the record, and sees to it that whatever goes wrong names this file and record.</summary>
    public T Build<T>(Func<SmartXmlNode, T> construct)
    {
        try
        {
            return construct(this);
        }
        catch (Exception error) when (error is not DataException)
        {
            throw new DataException($"{Place}: {error.Message}", error);
        }
    }

    private protected override T GetChildValue<T>(string key, T fallback)
    {
        if (GetChild(key) is not { } child)
            return fallback;
        if (ValueGrammar.TryParse(child.text, out T value))
            return value;
        if (child.text.Length > 0)
            child.Report(key, ValueGrammar.ErrorFor<T>(child.text));
        return fallback;
    }

    [MethodImpl(AtOnce)]
    private protected override int IndexOf(ReadOnlySpan<char> key, int from)
    {
        ushort print = PrintOf(key);
        for (int at = from; prints.AsSpan(at).IndexOf(print) is var distance and >= 0; at++)
        {
            at += distance;
            if (key.SequenceEqual(children[at].name))
                return at;
        }
        return -1;
    }

    HashSet<ResourceTag> ReadTags()
    {
        HashSet<ResourceTag> found = [];
        for (int at = IndexOf("Tag", 0); at >= 0; at = IndexOf("Tag", at + 1))
        {
            if (children[at].IsEnabled)
                found.Add(ValueGrammar.ParseEnum(children[at].text, ResourceTag.UNKNOWN));
        }
        return found;
    }

    static ushort PrintOf(ReadOnlySpan<char> name) => (ushort)(name.IsEmpty ? 0 : name.Length << 11 ^ name[0] << 6 ^ name[^1]);
}
