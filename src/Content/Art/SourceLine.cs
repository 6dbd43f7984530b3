using System.Text.Json;

namespace Orvane.Content.Art;

/// <summary>One line of a hand-made source: words parted by blanks, and where it stands, for errors.</summary>
sealed record SourceLine(string File, int Number, string[] Words)
{
    public string this[int index] => index < Words.Length ? Words[index] : throw Error($"word {index + 1} is missing");

    public static List<SourceLine> Read(SourceFile file) => Split(file.Name, file.ReadText());

    /// <summary>Leaves out empty lines and comments, which start with "# ".</summary>
    public static List<SourceLine> Split(string file, string text) =>
    [
        .. text.Split('\n')
            .Select((line, index) =>
                new SourceLine(file, index + 1, line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)))
            .Where(line => line.Words is [not "#", ..]),
    ];

    /// <summary>How sources spell a name of the code: "StrawHat" is "straw_hat".</summary>
    public static string NameOf(string name) => JsonNamingPolicy.SnakeCaseLower.ConvertName(name);

    public int Integer(int index) =>
        int.TryParse(this[index], out int value) ? value : throw Error($"\"{this[index]}\" is no number");

    public T Choose<T>(int index, IReadOnlyDictionary<string, T> known, string kind) =>
        known.TryGetValue(this[index], out var chosen)
            ? chosen
            : throw Error($"there is no {kind} \"{this[index]}\"; there are: {string.Join(", ", known.Keys.Order())}");

    public T Choose<T>(int index) where T : struct, Enum =>
        Choose(index, Enum.GetValues<T>().ToDictionary(value => NameOf(value.ToString())), NameOf(typeof(T).Name));

    public DataException Error(string problem) => new($"{File}({Number}): {problem}");
}
