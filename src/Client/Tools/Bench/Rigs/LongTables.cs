using System.Text;
using System.Xml.Linq;

namespace Orvane;

/// <summary>Repeats the achievements and the collections, under new ids and groups, until there are 500 of each.</summary>
sealed class LongTables(IDataSource inner) : IDataSource
{
    const int Entries = 500, Stride = 1_000_000;

    /// <summary>In place of <see cref="GameContent.Load"/>.</summary>
    public static void Load()
    {
        var source = DataSet.Default.Source;
        GameContent.Load();
        GameContent.OpenPacks(ContentFolders.OpenPackaged);
        DataSet.Default.Source = new LongTables(source);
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
        if (fileName is not ("Achievements.xml" or "Collections.xml"))
            return inner.OpenRead(fileName);
        using var file = inner.OpenRead(fileName)!;
        var table = XElement.Load(file);
        var records = table.Elements().ToList();
        for (int round = 1; round * records.Count < Entries; round++)
            table.Add(records.ConvertAll(record => Renumber(new XElement(record), round * Stride)));
        return new MemoryStream(Encoding.UTF8.GetBytes(table.ToString()));
    }

    static XElement Renumber(XElement record, int offset)
    {
        foreach (var id in record.Elements("Object").Attributes("CollectionID").Append(record.Attribute("ID")!))
            id.SetValue((int)id + offset);
        record.Element("Group")?.SetValue((int)record.Element("Group")! + offset);
        return record;
    }
}
