namespace Orvane.Engine;

/// <summary>The paints that roles are mixed from, in rows from dark to light. "gold.3" is the fourth of the row "gold".</summary>
sealed class Palette
{
    readonly Dictionary<string, Color> paints = [];

    public Palette(string text)
    {
        foreach (string line in text.Split('\n').Where(line => !line.StartsWith('#')))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            for (int place = 1; place < words.Length; place++)
            {
                if (Color.TryParse(words[place], out var paint))
                    paints[$"{words[0]}.{place - 1}"] = paint;
            }
        }
    }

    /// <summary>
    /// Follows a recipe from left to right: a colour, then any number of "> other 30%" (mix) and "50%" (opacity).
    /// </summary>
    public static Color Mix(string recipe, Func<string, Color> named)
    {
        ReadOnlySpan<string> words = recipe.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var color = named(words.IsEmpty ? "" : words[0]);
        for (words = words[1..]; !words.IsEmpty; words = words[(words[0] == ">" ? 3 : 1)..])
        {
            color = words switch
            {
                [">", var other, [.. var percent, '%'], ..] =>
                    Color.Lerp(color, named(other), TemplateValues.Number(percent) / 100),
                [[.. var percent, '%'], ..] => color with { A = TemplateValues.Number(percent) / 100 },
                _ => throw new FormatException($"\"{recipe}\" is no colour role."),
            };
        }

        return color;
    }

    public Color? Find(string name) => paints.TryGetValue(name, out var paint) ? paint : null;
}
