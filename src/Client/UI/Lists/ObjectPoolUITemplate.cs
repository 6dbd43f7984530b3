namespace Orvane;

/// <summary>Spare interface objects for the whole run, by the class of their first component.</summary>
[Unused]
public sealed class ObjectPoolUITemplate
{
    readonly Dictionary<Type, Queue<SceneObject>> uiObjectPooling = [];
    readonly SceneObject holder = new(nameof(ObjectPoolUITemplate), active: false) { OutlivesScene = true };

    public static ObjectPoolUITemplate Get() => Stage.Local<ObjectPoolUITemplate>();

    /// <summary>A new copy comes shown, one that was used before comes hidden; the caller gives either its place.</summary>
    public SceneObject GetUIObjectPool(SceneObject template)
    {
        var spare = SpareLike(template);
        while (spare.TryDequeue(out var pooled))
        {
            if (pooled.Exists())
                return pooled;
        }
        return template.Clone();
    }

    public void ReturnUIObjectPool(SceneObject? used)
    {
        if (!used.Exists() || SpareLike(used).Contains(used))
            return;
        used.SetActive(false);
        used.SetParent(holder);
        if (used.HasRect)
            used.Rect.AnchoredPosition = Vector2.Zero;
        SpareLike(used).Enqueue(used);
    }

    Queue<SceneObject> SpareLike(SceneObject sample) =>
        uiObjectPooling.ComputeIfAbsent(
            sample.Components is [var first, ..] ? first.GetType() : typeof(SceneObject), static _ => new());
}
