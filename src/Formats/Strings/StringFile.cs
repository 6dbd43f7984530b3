using System.Xml;
using System.Xml.Linq;

namespace Orvane.Formats;

/// <summary>
/// A string table as it is shipped: one element with a "Key" for each text. "OK_Korean" is the Korean form of "OK".
/// </summary>
public static class StringFile
{
    /// <summary>Hands over the entries one by one, so that those before a damaged place are not lost.</summary>
    /// <exception cref="DataException">The file is not well-formed.</exception>
    public static void Read(string xml, string file, Action<StringEntry> add) => XmlTable.ReadFirstNode(xml, file, reader =>
    {
        while (reader.Read())
        {
            if (reader.NodeType == XmlNodeType.Element && reader.Depth == 1 && reader.GetAttribute("Key") is { } key)
                add(new StringEntry(key, ValueGrammar.Unescape(ReadAllText(reader)).Trim()));
        }
        return file;
    });

    public static string Write(IEnumerable<StringEntry> entries) =>
        new XElement("Strings", entries.Select(entry => new XElement("S", new XAttribute("Key", entry.Key), entry.Text)))
            .ToString();

    static string ReadAllText(XmlReader reader)
    {
        string text = "";
        if (reader.IsEmptyElement)
            return text;

        while (reader.Read() && reader.Depth > 1)
        {
            if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA or XmlNodeType.Whitespace)
                text += reader.Value;
        }
        return text;
    }
}

public readonly record struct StringEntry(string Key, string Text)
{
    /// <summary>Such entries are not texts: each adds one word to the list of its language, and their keys may repeat.</summary>
    public bool IsWhiteListWord => Key.StartsWith("WhiteList", StringComparison.Ordinal);
}
