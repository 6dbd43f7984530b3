using System.Runtime.InteropServices;
using System.Xml;

namespace Orvane.Formats;

/// <summary>
/// Turns the elements of one file into trees. Loading takes about as long as it takes memory, so little is made that is not kept.
/// </summary>
sealed class TreeReader(XmlReader reader, string file)
{
    const int MaxDepth = 64;
    const int LongestSharedValue = 16;

    /// <summary>The children read so far of all the elements that are still open, the innermost last.</summary>
    readonly List<TXMLElement> pending = [];

    readonly char[] letters = new char[256];

    /// <summary>Reads the element that the reader stands on, and leaves the reader on its end.</summary>
    public TXMLElement ReadTree() => Read(new DataOrigin(file));

    /// <inheritdoc cref="ReadTree"/>
    public SmartXmlNode ReadRecord() => new(Read(new DataOrigin(file, reader.GetAttribute("ID"))));

    TXMLElement Read(DataOrigin origin)
    {
        string name = reader.Name;
        int line = ((IXmlLineInfo)reader).LineNumber;
        if (reader.Depth > MaxDepth)
            throw new DataException($"{origin.Describe(line)}, {name}: elements are nested too deeply");

        var attributes = ReadAttributes();
        string text = "";
        int first = pending.Count;
        bool isOpen = !reader.IsEmptyElement;
        while (isOpen && reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                pending.Add(Read(origin));
            else if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA)
                text = ReadValue();
        }

        var children = CollectionsMarshal.AsSpan(pending)[first..].ToArray();
        CollectionsMarshal.SetCount(pending, first);
        return new TXMLElement(name, attributes, text, children, origin, line);
    }

    TXMLAttribute[]? ReadAttributes()
    {
        if (!reader.HasAttributes)
            return null;

        var all = new TXMLAttribute[reader.AttributeCount];
        for (int i = 0; reader.MoveToNextAttribute(); i++)
            all[i] = new TXMLAttribute(reader.Name, ReadValue());
        reader.MoveToElement();
        return all;
    }

    /// <summary>Short values repeat all over a table, so each is kept once.</summary>
    string ReadValue()
    {
        int length = reader.ReadValueChunk(letters, 0, letters.Length);
        // After a chunk, the reader's value is what is left of it.
        return length <= LongestSharedValue
            ? reader.NameTable.Add(letters, 0, length)
            : string.Concat(letters.AsSpan(0, length), reader.Value);
    }
}
