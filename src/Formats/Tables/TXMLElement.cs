using System.Runtime.CompilerServices;

namespace Orvane.Formats;

/// <summary>An element below a record, or the root of a small document: a plain tree whose getters are strict.</summary>
public sealed class TXMLElement : XmlValues
{
    /// <summary>The last piece of text directly inside the element; never null.</summary>
    public readonly string text;

    /// <summary>A nameless element around others, or around none.</summary>
    public TXMLElement(IReadOnlyList<TXMLElement> children) : this("", null, "", children, DataOrigin.Unknown, 0)
    {
    }

    internal TXMLElement(
        string name, TXMLAttribute[]? attributes, string text, IReadOnlyList<TXMLElement> children, DataOrigin origin, int line)
        : base(name, attributes, children, origin, line) => this.text = text;

    public static TXMLElement Parse(string xml, string file = "data") => XmlTable.ReadRoot(xml, file, tree => tree.ReadTree());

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
public readonly record struct TXMLAttribute(string name, string text);
