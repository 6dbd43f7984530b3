namespace Orvane;

/// <summary>A sprite sheet cut into named actions, from a descriptor file or from the "Action" children of a record.</summary>
public sealed class ResourceSprite : ResourceBase
{
    const float SecondsPerMillisecond = 0.001f;

    static readonly Dictionary<string, ResourceSprite> cache = [];
    static readonly string[] DefaultActions = ["idle", "0", "down"];

    readonly OrderedDictionary<string, SpriteAction> actions = [];

    /// <exception cref="DataException">An action is malformed or its picture is missing.</exception>
    public ResourceSprite(SmartXmlNode node) : this(node.GetChildren("Action", SheetAction.FromXml), action =>
        Assets.Load<Texture>(action.Source) ?? throw node.Error("Action", $"the picture \"{action.Source}\" is missing"))
    {
    }

    ResourceSprite(IEnumerable<SheetAction> described, Func<SheetAction, Texture> sheetOf) : base(null)
    {
        Sprite? first = null;
        foreach (var action in described)
        {
            Sprite[] shots = [.. action.Shots.Select(shot => Cut(sheetOf(action), shot, action.Scale))];
            foreach (var shot in action.Shots)
            {
                width = Math.Max(width, (int)shot.Width);
                height = Math.Max(height, (int)shot.Height);
                pivot = PivotOf(shot);
            }

            actions[action.Name] =
                new SpriteAction(shots, action.DelayMilliseconds * SecondsPerMillisecond, Color.FromVector(action.Tint));
            first ??= shots.FirstOrDefault();
        }
        sprite = DefaultActions.SelectMany(name => GetAction(name)?.shots ?? []).FirstOrDefault() ?? first;
    }

    /// <summary>Of the widest frame, in pixels.</summary>
    public int width { get; }

    /// <summary>Of the highest frame, in pixels.</summary>
    public int height { get; }

    /// <summary>The frame that stands for the whole sheet; null when there are no frames.</summary>
    public Sprite? sprite { get; }

    /// <summary>Of the last frame.</summary>
    public Vector2 pivot { get; } = new(SheetShot.Middle);

    public static implicit operator ResourceSprite?(LazyResourceSprite? lazy) => lazy?.Get();

    /// <summary>The shared descriptor of that path. One whose files are missing has no actions.</summary>
    /// <exception cref="DataException">The descriptor is malformed.</exception>
    public static ResourceSprite Load(string name)
    {
        if (!cache.TryGetValue(name, out var known))
            cache[name] = known = Read(name);
        return known;
    }

    public static void ClearCache() => cache.Clear();

    public bool HasAction(string? name) => !string.IsNullOrEmpty(name) && actions.ContainsKey(name);

    public SpriteAction? GetAction(string name) => actions.GetValueOrDefault(name);

    static ResourceSprite Read(string name)
    {
        string file = Path.ChangeExtension(name, ".txt");
        var descriptor = Assets.Load<string>(file) is { } json ? SheetDescriptor.Parse(json, file) : null;
        if (descriptor != null && Assets.Load<Texture>(Path.ChangeExtension(descriptor.SourceName, ".png")) is { } sheet)
            return new ResourceSprite(descriptor.Actions, _ => sheet);

        Log.Once(LogLevel.Warning, $"The sprite sheet {file} or its picture is missing.");
        return new ResourceSprite([], null!);
    }

    static Vector2 PivotOf(SheetShot shot) => new(shot.PivotX, shot.PivotY);

    static Sprite Cut(Texture sheet, SheetShot shot, float scale)
    {
        var area = new Rect(shot.X, sheet.Height - shot.Y - shot.Height, shot.Width, shot.Height);
        return new Sprite(sheet, area.Intersect(new Rect(Vector2.Zero, sheet.Size)), PivotOf(shot), scale == 0 ? 1 : 1 / scale);
    }
}
