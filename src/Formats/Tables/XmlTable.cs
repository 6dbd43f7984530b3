using System.Xml;

namespace Orvane.Formats;

/// <summary>
/// Reads the XML files of the game data. They may have been downloaded, so document types and entities are refused.
/// </summary>
public static class XmlTable
{
    static readonly XmlReaderSettings Settings = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    public static XmlReader CreateReader(string content) => XmlReader.Create(new StringReader(content), Settings);

    /// <summary>The records below the first element named <paramref name="root"/>; none when there is no such element.</summary>
    /// <exception cref="DataException">The file is not well-formed.</exception>
    public static List<SmartXmlNode> ReadRecords(Stream content, string file, string root) => Naming(file, () =>
    {
        using var reader = XmlReader.Create(content, Settings);
        List<SmartXmlNode> records = [];
        if (!reader.ReadToFollowing(root))
            return records;

        var tree = new TreeReader(reader, file);
        while (reader.Read())
        {
            if (reader.NodeType == XmlNodeType.Element)
                records.Add(tree.ReadRecord());
        }
        return records;
    });

    /// <summary>The first element of that name, wherever it lies; an empty one when there is none.</summary>
    /// <exception cref="DataException">The file is not well-formed.</exception>
    public static TXMLElement ReadElement(byte[] content, string file, string name) => Naming(file, () =>
    {
        using var reader = XmlReader.Create(new MemoryStream(content), Settings);
        return reader.ReadToFollowing(name) ? new TreeReader(reader, file).ReadTree() : new TXMLElement([]);
    });

    /// <summary>The document's first node as a tree; null, and reported, when that is a declaration or a comment.</summary>
    /// <exception cref="DataException">The file is not well-formed.</exception>
    public static TXMLElement? ReadDocument(string content, string file) =>
        ReadFirstNode(content, file, reader => new TreeReader(reader, file).ReadTree());

    /// <summary>Runs a reading step and puts the file's name to its XML errors.</summary>
    public static T Naming<T>(string file, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (XmlException error)
        {
            throw new DataException($"{new DataOrigin(file).Describe(error.LineNumber)}: {error.Message}", error);
        }
    }

    internal static T? ReadFirstNode<T>(string content, string file, Func<XmlReader, T> read) => Naming(file, () =>
    {
        using var reader = CreateReader(content);
        while (reader.Read() && reader.NodeType == XmlNodeType.Whitespace)
            continue;
        if (reader.NodeType == XmlNodeType.Element)
            return read(reader);

        DataException.Report($"{file}: nothing is read, because the file does not begin with its root element");
        return default;
    });

    internal static T ReadRoot<T>(string content, string file, Func<TreeReader, T> read) => Naming(file, () =>
    {
        using var reader = CreateReader(content);
        reader.MoveToContent();
        return read(new TreeReader(reader, file));
    });
}
