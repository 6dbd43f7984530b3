namespace Orvane;

// Small tests and clean-ups on objects, rectangles, texts and lists.
public static partial class EaseFunc
{
    public static void Activate(this SceneObject? go, bool active) => go.OrNull()?.SetActive(active);

    public static void ChangeLayers(this SceneObject go, Layer layer) => go.SetLayerDeep(layer);

    public static void ChangeLayers(this SceneObject go, string name) => go.SetLayerDeep(Layer.Named(name));

    /// <param name="pt">In the rectangle's own coordinates.</param>
    public static bool ContainsRectTransform(this UIRect rt, Vector2 pt) => rt.Local.Contains(pt);

    public static bool ContainsScreenPt(this UIRect rt, Vector2 pt) => rt.Contains(pt);

    /// <summary>"Name [Hard]" as "Name".</summary>
    public static string RemoveBracket(this string text) =>
        text.IndexOf('[') is >= 0 and var at ? text.Head(Math.Max(at - 1, 0)) : text;

    public static bool IsEmpty<T>(this IEnumerable<T> items) =>
        items is IReadOnlyCollection<T> counted ? counted.Count == 0 : !items.Any();
}
