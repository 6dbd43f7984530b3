using static Orvane.Thumb;
using static Orvane.Thumb.FlagOption;

namespace Orvane;

/// <summary>
/// The marks of one icon. An icon can have twenty and mostly has one, so each is built when it first shows; they lie over each
/// other in the order of the template.
/// </summary>
public sealed class ThumbMarks : Component
{
    const float Pitch = 17;

    /// <summary>Where marks share a place, one steps aside for as long as any of the others shows.</summary>
    static readonly (FlagOption Mark, FlagOption Others, Vector2 Step)[] Dodges =
    [
        (TRADE, PETTYPE, new(Pitch, 0)),
        (SEALED, PETTYPE, new(Pitch, 0)),
        (SEALED, TRADE, new(Pitch, 0)),
        (TEXT_INFO, LOCK | PARTY_MASTER | TIME_LIMITED, new(0, -Pitch)),
        (NEW, EQUIP | PETSPAWN | USE_ONLY_QUEST, new(5, 5)),
    ];

    readonly OrderedDictionary<FlagOption, Template> kinds = [];
    readonly Dictionary<FlagOption, SceneObject> built = [];
    FlagOption shown;

    /// <summary>Whether any of them shows.</summary>
    public bool Shows(FlagOption marks) => (shown & marks) != 0;

    public SceneObject? Shown(FlagOption mark) => Shows(mark) ? built[mark] : null;

    /// <returns>The mark, if it shows now.</returns>
    public SceneObject? Set(FlagOption mark, bool isOn)
    {
        if (isOn && !built.ContainsKey(mark))
            Build(mark);
        ShowOnly(isOn ? shown | mark : shown & ~mark);
        return Shown(mark);
    }

    public void Hide(FlagOption marks) => ShowOnly(shown & ~marks);

    void ShowOnly(FlagOption marks)
    {
        if (marks == shown)
            return;
        shown = marks;
        foreach (var (mark, made) in built)
        {
            made.SetActive(Shows(mark));
            Dodge(mark, made);
        }
    }

    void Dodge(FlagOption mark, SceneObject made)
    {
        Vector2? offset = null;
        foreach (var dodge in Dodges)
        {
            if (dodge.Mark == mark)
                offset = (offset ?? default) + (Shows(dodge.Others) ? dodge.Step : default);
        }
        made.Box.Offset = offset ?? made.Box.Offset;
    }

    void Build(FlagOption mark)
    {
        var made = kinds[mark].Create(Object);
        made.SiblingIndex = built.Keys.Count(other => kinds.IndexOf(other) < kinds.IndexOf(mark));
        built[mark] = made;
    }
}
