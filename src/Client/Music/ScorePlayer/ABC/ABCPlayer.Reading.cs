/*
 * Load sorts the lines of a text into tunes, with an entry for the file's own fields ahead of
 * them. Interpret sends each line to ParseHeader until a K field sets inTune, then to ParseTune
 * until an empty line ends the tune. A body is gathered in RawCode and cut into tokens only at its
 * end; after the last line, Load measures the tunes that have tokens. FailIfStrict throws in
 * strict mode and otherwise lets reading go on.
 */
using System.Globalization;
using System.Text;

namespace ScorePlayer.ABC;

// From the lines of a text to tunes with headers and tokens.
public abstract partial class ABCPlayer
{
    const string Magic = "%abc", ReadingError = "Error reading ABC notation, ";

    /// <summary>Lines of a body that begin with one of these are fields without an effect: words, voices, remarks.</summary>
    const string IgnoredFields = "IMNOPRTUVWmrsw";

    /// <summary>Key, length and tempo take effect where they stand.</summary>
    const string InlinedFields = "KLQ";

    bool inTune;

    /// <summary>
    /// Keys run from 0 without gaps, so this is the newest tune, or the file header before the
    /// first X field.
    /// </summary>
    Tune LastTune => tunes[tunes.Count - 1];

    public static List<string> Tokenize(string code) => ABCTokenizer.Tokenize(code);

    /// <exception cref="ABCStrictException"/>
    /// <exception cref="FormatException">The version is not two numbers.</exception>
    public override void Load(string text)
    {
        Settings.CheckSize(text.Length);
        tunes = new() { [FileHeader] = new() };
        inTune = false;
        using var lines = new StringReader(text);
        if (lines.ReadLine() is not { } first)
            return;

        CheckVersion(first);
        // The first line is read as well, since it may already be a field; a version line is empty
        // once its remark is cut.
        for (string? line = first; line != null; line = lines.ReadLine())
            Interpret(line);
        // Closes a tune that the text ends without an empty line.
        ParseTune("");

        for (selectedTune = FirstTune; selectedTune < tunes.Count; selectedTune++)
        {
            if (Tokens.Count > 0)
                CalculateDuration(tunes[selectedTune]);
        }
        // The loop has left selectedTune one past the last key.
        selectedTune = FirstTune;
        SetDefaultValues();
    }

    void CheckVersion(string firstLine)
    {
        if (!firstLine.StartsWith(Magic, StringComparison.Ordinal))
        {
            FailIfStrict($"{ReadingError}file didn't start with '%abc'.");
            return;
        }
        if (firstLine.Length <= Magic.Length + 1)
        {
            FailIfStrict($"{ReadingError}file lacks version information.");
            return;
        }

        // Skips one separator after the marker: "%abc-2.1" gives "2.1".
        string version = firstLine[(Magic.Length + 1)..];
        if (version.Split('.') is not [var major, var minor, ..]
            || !int.TryParse(major, CultureInfo.InvariantCulture, out int versionMajor)
            || !int.TryParse(minor, CultureInfo.InvariantCulture, out int versionMinor))
        {
            throw new FormatException($"{ReadingError}the version is not two numbers.");
        }
        if (versionMajor < 2 || (versionMajor == 2 && versionMinor < 1))
            FailIfStrict($"{ReadingError}strict mode does not allow for versions lower than 2.1, version was {version}.");
    }

    void FailIfStrict(string message)
    {
        if (strict)
            throw new ABCStrictException(message);
    }

    void Interpret(string rawLine)
    {
        if (AutoDetectDialect && DialectAutoDetect.IsDialectMarker(rawLine))
            DialectCompatible = true;

        string line = rawLine.Split('%', 2)[0].Trim();
        // Judged by the raw line, so one that holds only a remark or spaces does not end a tune.
        // Unless strict, empty lines before the first notes are passed over.
        bool endsTune = rawLine == "" && (strict || LastTune.RawCode is { Length: > 0 });
        if (!inTune)
            ParseHeader(line);
        else if (line != "" || endsTune)
            ParseTune(line);
    }

    void ParseHeader(string line)
    {
        if (ABCInfo.Parse(line) is not { } info)
            return;

        var fields = LastTune.Header.Information;
        if (info.Identifier == 'K')
            inTune = true;
        else if (info.Identifier == 'X')
            tunes.Add(tunes.Count, new());
        else if (info.Identifier == 'T' && !(fields.Count == 1 && fields.ContainsKey('X')))
            FailIfStrict($"{ReadingError}'T:title' information field is only allowed after 'X:number' field in strict mode.");
        // LastTune is asked again here, since an X field has just added the tune that it belongs
        // to.
        LastTune.Header.AddInfo(info);
    }

    /// <param name="line">Trimmed. An empty one ends the tune.</param>
    void ParseTune(string line)
    {
        var code = LastTune.RawCode ??= new StringBuilder();
        if (IsNullOrWhiteSpace.String(line))
        {
            LastTune.Tokens = Tokenize(code.Replace("\\", "").Replace("\t", "").ToString());
            inTune = false;
        }
        else if (!IgnoredFields.Contains(line[0]))
        {
            // "K:Dm" is stored as "[K:Dm]", so the change keeps its place among the notes once the
            // lines are joined without breaks.
            code.Append(InlinedFields.Contains(line[0]) ? $"[{line}]" : line);
        }
    }
}
