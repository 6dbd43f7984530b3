namespace Orvane;

/// <summary>One step of a quest's or tutorial's script. Its kind says which of the fields are arguments.</summary>
public sealed partial class QuestPattern
{
    public const int AnchorTop = -1;
    public const int AnchorCenter = 0;
    public const int AnchorBottom = 1;

    public QuestPatternType type = QuestPatternType.UNKNOWN;

    /// <summary>Who says a text: "npcID_emotion", or a plain name.</summary>
    public string? speaker;

    public string? text;
    public string? param1;
    public string? param2;
    public bool booleanParam;
    public int npcID;
    public int emotion;
    public int tabIndex;
    public int id;
    public LazyLoad<Sprite>? sprite;
    public LazyLoad<Template>? prefab;

    /// <summary>The name of the screen element to attach to.</summary>
    public string? parent;

    public long resourceID;
    public ResourceTag unitTag;
    public int posX;
    public int posY;
    public int width;
    public int height;
    public int anchor;

    /// <summary>A count, level, slot or value.</summary>
    public int level;

    public bool showTouch;
    public bool useTouchLock;
    public int doing;
    public int locked;
    public float time;
    public float speed;
    public readonly List<QuestPattern> children = [];
    public readonly List<QuestDramaPattern.Base> patterns = [];

    /// <summary>The steps below a list element, without those of unknown names; null when it is switched off.</summary>
    public static List<QuestPattern>? ReadList(TXMLElement e) => e.IsEnabled ? [.. ReadSteps(e)] : null;

    /// <summary>One step of a staged scene; null for an unknown name. Spoken lines are numbered through.</summary>
    public static QuestDramaPattern.Base? ParsePattern(TXMLElement e, string group, ref int sayIndex) =>
        QuestDramaPattern.Read(e, group, ref sayIndex);

    /// <summary>Replaces <see cref="patterns"/> by the staged scene below <paramref name="e"/>.</summary>
    public void ParsePatterns(TXMLElement e, string group)
    {
        patterns.Clear();
        int sayIndex = 0;
        foreach (var child in e.children)
        {
            if (ParsePattern(child, group, ref sayIndex) is { } pattern)
                patterns.Add(pattern);
        }
    }

    static IEnumerable<QuestPattern> ReadSteps(TXMLElement e) =>
        e.children.Select(Read).Where(step => step.type != QuestPatternType.UNKNOWN);
}
