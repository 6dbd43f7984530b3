/*
 * Draws the subjects named on the command line and saves each picture as a PNG file. Run refuses
 * bad input with exit code 2 and a message, then hands the chosen subjects to Draw, which captures
 * them one after the other through a LookRenderer. The renderer gathers faults while it draws, so
 * Run reads them only afterwards, writes them to the error stream and answers 1 if there are some
 * and 0 if not.
 */
namespace Orvane;

/// <summary>Draws screens and other subjects to picture files without a display, and says what is wrong with them.</summary>
sealed class LookCommand : ICommand
{
    public string Name => "look";

    public string Usage =>
        "NAME... | --all [--out DIR] [--size 1280x720] [--long] [--lang Korean]: draws to PNG and checks; NAME may end in *";

    public int Run(CommandLine line)
    {
        // SizeOf answers null for text it cannot read, and a missing option is null too, so the
        // check below asks Has again to tell the two apart.
        var size = line.Has("size") ? SizeOf(line.Value("size")) : null;
        if (line.Has("size") && size == null)
            return Refuse("--size wants a width and a height, as in 1280x720.");

        using var lookRenderer = new LookRenderer(line.Value("lang")) { DoublesTexts = line.Has("long"), Size = size };
        if (line.Value("lang") is { } language && !Localizer.Get().Languages.Contains(language))
            return Refuse($"--lang wants one of {string.Join(", ", Localizer.Get().Languages)}.");
        // One name without a match refuses the whole run, so a misspelt name is not hidden by
        // others that do match.
        if (line.Arguments.FirstOrDefault(name => !lookRenderer.Subjects.Any(subject => Matches(subject, name))) is { } unknown)
            return Refuse($"There is no \"{unknown}\". Without a name, look lists what there is.");

        var chosen =
            lookRenderer.Subjects.Where(subject => line.Has("all")
                || line.Arguments.Any(name => Matches(subject, name))).ToList();
        // Unmatched names were refused above, so without names or --all the choice is empty and
        // the list is printed. Pages share a name, hence Distinct.
        if (chosen.Count == 0)
            return Refuse(string.Join('\n', lookRenderer.Subjects.Select(subject => subject.Name).Distinct()));

        string folder = line.Value("out") ?? Path.Combine("artifacts", "look");
        try
        {
            Draw(lookRenderer, chosen, folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Refuse($"The pictures cannot be written to {folder}: {error.Message}");
        }

        foreach (string fault in lookRenderer.Faults)
            Console.Error.WriteLine(fault);
        return lookRenderer.Faults.Count == 0 ? 0 : 1;
    }

    static void Draw(LookRenderer lookRenderer, List<LookSubject> subjects, string folder)
    {
        Directory.CreateDirectory(folder);
        var sheet = new ContactSheet();
        foreach (var subject in subjects)
        {
            foreach (var (form, picture) in lookRenderer.Capture(subject))
            {
                // Page 0 means no pages: "Hud" gives Hud-landscape.png, while page 2 of "Busts"
                // would give Busts_2-landscape.png.
                Save(picture, $"{subject.Name}{(subject.Page > 0 ? $"_{subject.Page}" : "")}-{form}");
                sheet.Add(subject.Name, picture);
            }
        }

        if (subjects.Count > 1)
            Save(sheet.Compose(lookRenderer.Renderer), "all");

        void Save(Texture picture, string name)
        {
            string path = Path.GetFullPath(Path.Combine(folder, name + ".png"));
            picture.SavePng(path);
            Console.WriteLine(path);
        }
    }

    /// <summary>
    /// Map_* becomes the prefix Map_, which takes Map_Sorting but not MapWhole_7. A lone * leaves
    /// an empty prefix, which fits every subject.
    /// </summary>
    static bool Matches(LookSubject subject, string name) => name.EndsWith('*')
        ? subject.Name.StartsWith(name[..^1], StringComparison.OrdinalIgnoreCase)
        : subject.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    static Vector2? SizeOf(string? text)
    {
        const int LargestSide = 8192;
        // 1280x720 passes; 1280, 1280x720x2, 0x720 and 9000x720 all give null, as does a null
        // text.
        return text?.Split('x') is [var across, var up] && int.TryParse(across, out int width) && int.TryParse(up, out int height)
            && width is > 0 and <= LargestSide && height is > 0 and <= LargestSide
            ? new Vector2(width, height)
            : null;
    }

    static int Refuse(string why)
    {
        Console.Error.WriteLine(why);
        return 2;
    }
}
