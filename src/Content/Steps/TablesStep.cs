/*
 * Groups the XML files by table, checks each group and puts one file per table into the commons
 * pack. The roots are kept by table name as they are loaded, and ItemSources then derives the
 * ItemCaches table from all of them. Wrong records are reported through the step, so that checking
 * goes on and one build can show several errors.
 */
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Content;

/// <summary>
/// Checks the tables in <c>content/tables/</c>. A table is one file, <c>Items.xml</c>, or a folder, <c>Items/</c>, of files with
/// the same root element, whose records are joined in the order of the files' names.
/// </summary>
sealed class TablesStep : IContentStep
{
    const string Folder = "content/tables/";

    public string Name => "tables";

    public IEnumerable<string> Inputs => [Name];

    public void Build(StepContext step)
    {
        Dictionary<string, XElement> tables = [];
        step.ForEach(step.Sources(Name, ".xml").GroupBy(TableOf), table => tables[table.Key] = Add(step, table));
        // Has to follow the loop, as the item sources are read across tables. It is left out after
        // an error, when the tables may be incomplete.
        if (step.Errors.Count == 0)
            step.Add($"{Pack.Commons}/ItemCaches.xml", new ItemSources(tables).ToTable().ToString());
    }

    static XElement Add(StepContext step, IGrouping<string, SourceFile> table)
    {
        var parts = table.Select(file => (File: file, Root: Load(file))).ToList();
        CheckIDs(step, parts);
        string path = $"{Pack.Commons}/{table.Key}.xml";
        // Find returns a default tuple, whose File is null, when no single file bears the table's
        // name. A single file keeps its exact bytes, while parts are joined and written anew, and
        // only that path adds promoted items.
        if (parts.Find(part => part.File.Name == $"{Folder}{table.Key}.xml").File is not { } whole)
        {
            var joined = Join(step, parts);
            step.Add(path, joined.ToString());
            return joined;
        }
        if (parts.Count == 1)
            step.Add(path, whole.ReadBytes());
        else
            step.Error(whole, 1, $"there is a folder {table.Key}/ too: move this file into it");
        return parts[0].Root;
    }

    /// <summary>
    /// "content/tables/Items.xml" and "content/tables/Items/Swords.xml" both give "Items".
    /// </summary>
    static string TableOf(SourceFile file) => Path.GetFileNameWithoutExtension(file.Name[Folder.Length..].Split('/')[0]);

    static XElement Load(SourceFile file) => XmlTable.Naming(file.Name, () =>
    {
        using var reader = XmlTable.CreateReader(file.ReadText());
        // Without SetLineInfo, LineOf would give 0 in the error messages.
        return XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
    });

    static int LineOf(IXmlLineInfo element) => element.LineNumber;

    /// <summary>The game lets a later record replace an earlier one without a word, which nobody writes on purpose.</summary>
    static void CheckIDs(StepContext step, List<(SourceFile File, XElement Root)> parts)
    {
        // The element name is part of the key, so records of different kinds may share an ID.
        // Records without an ID are not checked.
        Dictionary<(XName Kind, string ID), string> places = [];
        foreach (var (file, root) in parts)
        {
            foreach (var record in root.Elements())
            {
                if (record.Attribute("ID") is { Value: var id }
                    && !places.TryAdd((record.Name, id), $"{file.Name}({LineOf(record)})"))
                    step.Error(file, LineOf(record), $"ID {id} is already in {places[(record.Name, id)]}");
            }
        }
    }

    static XElement Join(StepContext step, List<(SourceFile File, XElement Root)> parts)
    {
        var name = parts[0].Root.Name;
        foreach (var (file, root) in parts.Where(part => part.Root.Name != name))
            step.Error(file, LineOf(root), $"the root is <{root.Name}>, but <{name}> in {parts[0].File.Name}");
        // The records still belong to their own roots, so XElement copies them, and the promotion
        // below leaves the loaded parts unchanged.
        var table = new XElement(name, parts.SelectMany(part => part.Root.Elements()));
        if (name == "Items")
            PromotedItems.AddTo(table);
        return table;
    }
}
