namespace Orvane.Content.Art;

/// <summary>The ramps of <c>content/art/palette.txt</c>, which is compiled in because every painter needs it.</summary>
static class Palette
{
    public const uint Clear = 0;

    /// <summary>What a shadow on the ground is made of: deep blue, see-through.</summary>
    public const uint Shade = 0x50221f4a;

    public const uint Opaque = 0xff000000;

    const string BustRow = "bust_";

    static readonly Dictionary<string, Ramp> Rows = Read();

    static readonly Dictionary<Ramp, Ramp> BustRows = Rows.Where(row => row.Key.StartsWith(BustRow))
        .ToDictionary(row => Rows[row.Key[BustRow.Length..]], row => row.Value);

    public static readonly Ramp Ink = Rows["ink"], Earth = Rows["earth"], Leaf = Rows["leaf"], Water = Rows["water"],
        Sky = Rows["sky"], Berry = Rows["berry"], Fire = Rows["fire"], Gold = Rows["gold"], Skin = Rows["skin"],
        Cream = Rows["cream"], Steel = Rows["steel"], Stone = Rows["stone"], Marble = Rows["marble"], Silver = Rows["silver"],
        Straw = Rows["straw"], Slate = Rows["slate"], Flame = Rows["flame"], Frost = Rows["frost"], Autumn = Rows["autumn"],
        Blossom = Rows["blossom"];

    public static readonly Ramp Snow = Rows["snow"], Pelt = Rows["pelt"];

    /// <summary>Stands for the shades of any hair, dark to light, in a picture that is coloured while the game runs.</summary>
    public static readonly Ramp Shades = Rows["shades"];

    /// <summary>The line round everything that stands on the ground.</summary>
    public static readonly uint Line = Earth[0];

    public static readonly uint White = Ink.Lightest;

    public static Ramp? Find(string name) => Rows.GetValueOrDefault(name);

    /// <summary>The same material as busts show it.</summary>
    public static Ramp OnBusts(Ramp ramp) => BustRows.GetValueOrDefault(ramp, ramp);

    public static bool IsOpaque(uint colour) => colour >= Opaque;

    public static uint Faded(uint colour, float opacity) => (uint)(Math.Clamp(opacity, 0, 1) * 255) << 24 | colour & ~Opaque;

    /// <summary>One colour laid over another; blending is for light and shade only.</summary>
    public static uint Over(uint top, uint below)
    {
        if (IsOpaque(top) || below == Clear)
            return top;
        if (top == Clear)
            return below;
        if (!IsOpaque(below))
            return Math.Max(top, below);

        uint share = top >> 24;
        uint Channel(int shift) => ((top >> shift & 255) * share + (below >> shift & 255) * (255 - share)) / 255 << shift;
        return Opaque | Channel(16) | Channel(8) | Channel(0);
    }

    static Dictionary<string, Ramp> Read()
    {
        Dictionary<string, Ramp> rows = [];
        uint Colour(string word) =>
            word.Split('.') is [var row, var step] ? rows[row][int.Parse(step)] : Opaque | Convert.ToUInt32(word, 16);

        using var reader = new StreamReader(typeof(Palette).Assembly.GetManifestResourceStream("palette.txt")!);
        foreach (var line in SourceLine.Split("content/art/palette.txt", reader.ReadToEnd()))
            rows[line[0]] = new Ramp([.. line.Words.Skip(1).Select(Colour)]);
        return rows;
    }
}
