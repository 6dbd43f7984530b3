/*
 * Parses each source file, keeps the first entry of every key and reports later ones with both
 * places, then writes all that was kept as one file.
 */
namespace Orvane.Content;

/// <summary>Merges the texts of all topics in <c>content/strings/</c> into "Strings.xml".</summary>
sealed class StringsStep : IContentStep
{
    public string Name => "strings";

    public IEnumerable<string> Inputs => [Name];

    public void Build(StepContext step)
    {
        List<StringEntry> entries = [];
        Dictionary<string, string> places = [];
        step.ForEach(step.Sources(Name), file =>
        {
            foreach (var (entry, line) in StringSource.Parse(file.ReadText(), file.Name))
            {
                // White list words may repeat: the test ends before TryAdd, so they do not claim a
                // key either.
                if (entry.IsWhiteListWord || places.TryAdd(entry.Key, $"{file.Name}({line})"))
                    entries.Add(entry);
                else
                    step.Error(file, line, $"\"{entry.Key}\" is already in {places[entry.Key]}");
            }
        });
        step.Add($"{Pack.Commons}/Strings.xml", StringFile.Write(entries));
    }
}
