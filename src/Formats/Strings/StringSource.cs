namespace Orvane.Formats;

/// <summary>
/// Texts as we write them: a line <c>Key | English | Korean</c> for each. The Korean may be left out, <c>\n</c> breaks the
/// line, <c>\|</c> is a bar, and a line that starts with <c>#</c> is a comment.
/// </summary>
public static class StringSource
{
    const string EscapedBar = "\\|";
    const char BarStandIn = '\0';

    /// <exception cref="DataException">A line is not of that form.</exception>
    public static IEnumerable<(StringEntry Entry, int Line)> Parse(string source, string file)
    {
        foreach (var (index, line) in source.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            if (line.Length == 0 || line[0] == '#')
                continue;

            string[] columns = line.Replace(EscapedBar, $"{BarStandIn}").Split('|', StringSplitOptions.TrimEntries);
            if (columns.Length is not (2 or 3) || columns[0].Length == 0)
                throw new DataException(
                    $"{file}({index + 1}): expected \"Key | English | Korean\"; a bar in a text is {EscapedBar}");

            yield return (Entry(columns[0], columns[1]), index + 1);
            if (columns is [_, _, { Length: > 0 } korean])
                yield return (Entry(columns[0] + "_Korean", korean), index + 1);
        }
    }

    static StringEntry Entry(string key, string text) =>
        new(key, ValueGrammar.Unescape(text.Replace(BarStandIn, '|')));
}
