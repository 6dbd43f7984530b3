using System.Text;
using System.Xml.Linq;

namespace Orvane;

/// <summary>Has tables lengthened before they are read.</summary>
sealed class LongTables(IDataSource inner, Action<string, XElement> lengthen) : IDataSource
{
    public const int Entries = 500;

    const int Stride = 1_000_000;

    /// <summary>In place of <see cref="GameContent.Load"/>.</summary>
    /// <param name="lengthen">
    /// Gets the name of each table's file and its records. Left out, it repeats the achievements and the collections, under new
    /// ids and groups, until there are 500 of each.
    /// </param>
    public static void Load(Action<string, XElement>? lengthen = null)
    {
        var source = DataSet.Default.Source;
        GameContent.Load();
        GameContent.OpenPacks(ContentFolders.OpenPackaged);
        DataSet.Default.Source = new LongTables(source, lengthen ?? Repeat);
        try
        {
            ResourceManager.Reload();
            ResourceManager.Get().IndexBuild.Wait();
        }
        finally
        {
            DataSet.Default.Source = source;
        }
    }

    public string GetLanguage() => inner.GetLanguage();

    public string? Find(ReadOnlySpan<char> key) => inner.Find(key);

    public Stream? OpenRead(string fileName)
    {
        if (!fileName.EndsWith(".xml", StringComparison.Ordinal) || inner.OpenRead(fileName) is not { } file)
            return inner.OpenRead(fileName);
        using (file)
        {
            var table = XElement.Load(file);
            lengthen(fileName, table);
            return new MemoryStream(Encoding.UTF8.GetBytes(table.ToString()));
        }
    }

    static void Repeat(string fileName, XElement table)
    {
        if (fileName is not ("Achievements.xml" or "Collections.xml"))
            return;
        var records = table.Elements().ToList();
        for (int round = 1; round * records.Count < Entries; round++)
            table.Add(records.ConvertAll(record => Renumber(new XElement(record), round * Stride)));
    }

    static XElement Renumber(XElement record, int offset)
    {
        foreach (var id in record.Elements("Object").Attributes("CollectionID").Append(record.Attribute("ID")!))
            id.SetValue((int)id + offset);
        record.Element("Group")?.SetValue((int)record.Element("Group")! + offset);
        return record;
    }
}
