namespace Orvane.Content.Art;

/// <summary>Something that maps place. Its picture stands with its origin on the middle of its lowest row of tiles.</summary>
sealed class Prop
{
    /// <summary>Of everything that moves.</summary>
    public const int Frames = 4;

    const int FrameDelay = 140;

    public static readonly Dictionary<string, Prop> All = Catalog.Entries<Prop>().ToDictionary(prop => prop.Name);

    readonly Lazy<Clip> clip;

    public Prop(string name, Func<Canvas> paint, int width = 1, int depth = 1) : this(name, () => [paint()], width, depth)
    {
    }

    public Prop(string name, Func<int, Canvas> paintFrame, int width = 1, int depth = 1)
        : this(name, () => [.. Enumerable.Range(0, Frames).Select(paintFrame)], width, depth)
    {
    }

    Prop(string name, Func<Canvas[]> paint, int width, int depth)
    {
        Name = name;
        Width = width;
        Depth = depth;
        clip = new(() => SpriteSheet.Trim(new Clip("idle", FrameDelay, paint()))[0]);
    }

    public string Name { get; }

    /// <summary>The tiles it stands on, across.</summary>
    public int Width { get; }

    /// <summary>The tiles it stands on, up from its lowest row.</summary>
    public int Depth { get; }

    /// <summary>How far its foot is above the lower edge of its tiles, in pixels.</summary>
    public int Inset { get; init; } = 6;

    public bool Blocks { get; init; } = true;

    /// <summary>Makes its tiles walkable whatever lies below.</summary>
    public bool Carries { get; init; }

    /// <summary>Nobody can stand behind it, so it is painted into the ground and is no object of the map.</summary>
    public bool IsFlat { get; init; }

    /// <summary>The colour of the light that it throws in a room; clear for none.</summary>
    public uint Glow { get; init; }

    /// <summary>What it was painted from, if it is one.</summary>
    public House? House { get; init; }

    public Clip Clip => clip.Value;

    public Canvas Picture => Clip.Frames[0];

    /// <summary>The name of its descriptor, and so of its objects in a map.</summary>
    public string FileName => $"prop_{Name}.txt";

    public static Prop Flat(string name, Func<Canvas> paint, int width = 1, int depth = 1) =>
        new(name, paint, width, depth) { IsFlat = true, Blocks = false, Inset = 0 };

    public static Prop Building(string name, House house) =>
        new(name, house.Paint, house.Tiles, 3) { Inset = 0, House = house };
}
