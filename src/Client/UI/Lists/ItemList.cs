namespace Orvane;

/// <summary>A list of one kind of cell, which can be given its items as they are.</summary>
public abstract class ItemList : RecyclingView
{
    /// <summary>Shows the items as they are now; call it again when they change.</summary>
    public void Show<T>(IEnumerable<T> items, Action<T, SceneObject> fill, Action<T>? click = null)
    {
        T[] shown = [.. items];
        SetEntries(shown.Length, (i, cell) => fill(shown[i], cell), click is null ? null : (i, _) => click(shown[i]));
        ReloadData();
    }

    /// <summary>The same, for cells whose class is an <see cref="ICell{T}"/>.</summary>
    public void Show<T>(IEnumerable<T> items, Action<T>? click = null) =>
        Show(items, static (item, cell) => cell.Get<ICell<T>>()!.Show(item), click);
}
