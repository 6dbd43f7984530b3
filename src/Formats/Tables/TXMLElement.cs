using System.Runtime.CompilerServices;
using System.Xml;

namespace Orvane.Formats;

/// <summary>An element below a record, or the root of a small document: a plain tree whose getters are strict.</summary>
public sealed class TXMLElement : XmlValues
{
    const int MaxDepth = 64;

    /// <summary>The last piece of text directly inside the element; never null.</summary>
    public readonly string text = "";

    /// <summary>A nameless element around others, or around none.</summary>
    public TXMLElement(IReadOnlyList<TXMLElement> children) : base("", null, DataOrigin.Unknown, 0) => this.children = children;

    /// <summary>Reads the element that the reader stands on, and leaves the reader on its end.</summary>
    [MethodImpl(AtOnce)]
    internal TXMLElement(XmlReader reader, DataOrigin origin)
        : base(reader.Name, TXMLAttribute.ReadAll(reader), origin, XmlTable.LineOf(reader))
    {
        if (reader.Depth > MaxDepth)
            throw Error(name, "elements are nested too deeply");
        if (reader.IsEmptyElement)
            return;

        List<TXMLElement>? found = null;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                (found ??= []).Add(new TXMLElement(reader, origin));
            else if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA)
                text = XmlTable.ValueOf(reader);
        }
        children = found?.ToArray() ?? [];
    }

    public static TXMLElement Parse(string xml, string file = "data") =>
        XmlTable.ReadElement(xml, file, reader => new TXMLElement(reader, new DataOrigin(file)));

    /// <summary>The element's own text, read strictly.</summary>
    public T As<T>() => Parse<T>(name, text);

    [MethodImpl(AtOnce)]
    private protected override int IndexOf(ReadOnlySpan<char> key, int from)
    {
        for (int at = from; at < children.Count; at++)
        {
            if (key.SequenceEqual(children[at].name))
                return at;
        }
        return -1;
    }

    private protected override T GetChildValue<T>(string key, T fallback) =>
        GetChild(key) is { } child ? child.As<T>() : fallback;
}

/// <summary>An attribute's name and its value as written.</summary>
public readonly record struct TXMLAttribute(string name, string text)
{
    internal static TXMLAttribute[]? ReadAll(XmlReader reader)
    {
        if (!reader.HasAttributes)
            return null;

        var all = new TXMLAttribute[reader.AttributeCount];
        for (int i = 0; reader.MoveToNextAttribute(); i++)
            all[i] = new TXMLAttribute(reader.Name, XmlTable.ValueOf(reader));
        reader.MoveToElement();
        return all;
    }
}
