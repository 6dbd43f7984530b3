using System.Runtime.InteropServices;
using System.Xml;

namespace Orvane.Formats;

/// <summary>One record of a table, its children indexed by name. A malformed child is logged and gives the fallback.</summary>
public sealed class SmartXmlNode : XmlValues
{
    /// <summary>All direct children in document order.</summary>
    public readonly IReadOnlyList<TXMLElement> children;

    readonly Dictionary<string, Run>.AlternateLookup<ReadOnlySpan<char>> childrenByName;

    /// <summary>Reads the element that the reader stands on, and leaves the reader on its end.</summary>
    public SmartXmlNode(XmlReader reader, string file)
        : this(new TXMLElement(reader, new DataOrigin(file, reader.GetAttribute("ID"))))
    {
    }

    public SmartXmlNode(TXMLElement element) : base(element.name, element.attributes, element.Origin, element.Line)
    {
        children = element.children;
        var index = new Dictionary<string, Run>(children.Count);
        foreach (var child in children)
        {
            ref var run = ref CollectionsMarshal.GetValueRefOrAddDefault(index, child.name, out bool repeated);
            if (repeated)
                (run.All ??= [run.First]).Add(child);
            else
                run.First = child;
        }
        childrenByName = index.GetAlternateLookup<ReadOnlySpan<char>>();
    }

    /// <summary>The attribute "ID" as written; null when there is none.</summary>
    public string? id => GetAttributeText("ID");

    public static SmartXmlNode Parse(string xml, string file = "data") =>
        XmlTable.ReadElement(xml, file, reader => new SmartXmlNode(reader, file));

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

    public override TXMLElement? GetChild(ReadOnlySpan<char> key) => childrenByName.TryGetValue(key, out var run) ? run.First : null;

    public override IReadOnlyList<TXMLElement> GetChildren(ReadOnlySpan<char> key) =>
        childrenByName.TryGetValue(key, out var run) ? run.All ?? (IReadOnlyList<TXMLElement>)[run.First] : [];

    private protected override T GetChildValue<T>(string key, T fallback)
    {
        if (GetChild(key) is not { } child)
            return fallback;
        if (ValueGrammar.TryParse(child.text, out T value))
            return value;
        if (child.text.Length > 0)
            child.Report(key, ValueGrammar.Complaint<T>(child.text));
        return fallback;
    }

    /// <summary>The children of one name. Most names occur once, and those need no list.</summary>
    struct Run
    {
        public TXMLElement First;
        public List<TXMLElement>? All;
    }
}
