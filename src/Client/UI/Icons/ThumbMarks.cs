using static Orvane.Thumb;

namespace Orvane;

/// <summary>
/// The marks of one icon. An icon can have twenty and mostly has one, so each is built when it first shows; they lie over each
/// other in the order of the template.
/// </summary>
public sealed class ThumbMarks : Component
{
    readonly OrderedDictionary<FlagOption, Template> kinds = [];
    readonly Dictionary<FlagOption, SceneObject> built = [];

    public bool Shows(FlagOption mark) => Shown(mark) != null;

    public SceneObject? Shown(FlagOption mark) => built.GetValueOrDefault(mark) is { ActiveSelf: true } shown ? shown : null;

    /// <returns>The mark, if it shows now.</returns>
    public SceneObject? Set(FlagOption mark, bool isOn)
    {
        if (!built.TryGetValue(mark, out var made) && isOn)
            made = Build(mark);
        made?.SetActive(isOn);
        return isOn ? made : null;
    }

    public void Hide(FlagOption marks)
    {
        foreach (var (mark, made) in built)
        {
            if ((marks & mark) != 0)
                made.SetActive(false);
        }
    }

    SceneObject Build(FlagOption mark)
    {
        var made = kinds[mark].Create(Object);
        made.SiblingIndex = built.Keys.Count(other => kinds.IndexOf(other) < kinds.IndexOf(mark));
        return built[mark] = made;
    }
}
