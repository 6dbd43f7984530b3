namespace Orvane;

/// <summary>
/// Hands out copies of one cell and takes them back, for short lists that are rebuilt at every refresh. The cell is the child
/// named "cell", or else the first child.
/// </summary>
public sealed class ObjectPoolManager : Component
{
    public enum SiblingType { FIRST = 1, LAST = 2 }

    /// <summary>
    /// <see cref="Clear"/> leaves the cells shown until <see cref="ClearEnd"/>, so that those used again never blink.
    /// </summary>
    public bool lazyInactive;

    readonly Stack<SceneObject> freeCells = new();
    readonly List<SceneObject> usedCells = [];
    readonly List<SceneObject> inactiveCells = [];
    SceneObject cell = null!;

    /// <summary>A cell for each entry, in place of those that were shown.</summary>
    public void Show<T>(IEnumerable<T> entries, Action<T, SceneObject> fill)
    {
        Clear();
        foreach (var entry in entries)
            fill(entry, CloneCell());
        ClearEnd();
    }

    /// <summary>The same, for cells of a class.</summary>
    public void Show<T, TCell>(IEnumerable<T> entries, Action<T, TCell> fill) where TCell : Component =>
        Show(entries, (entry, cell) => fill(entry, cell.Get<TCell>()!));

    public SceneObject CloneCell(SiblingType siblingType = SiblingType.LAST)
    {
        SceneObject? taken = null;
        while (!taken.Exists())
            taken = freeCells.TryPop(out var free) ? free : cell.Clone();
        inactiveCells.Remove(taken);
        usedCells.Add(taken);
        taken.SetActive(true);
        taken.SiblingIndex = siblingType == SiblingType.LAST ? int.MaxValue : 0;
        return taken;
    }

    public void DestroyCell(SceneObject? used)
    {
        if (!used.Exists())
            return;
        used.SetActive(false);
        if (usedCells.Remove(used) || !freeCells.Contains(used))
            freeCells.Push(used);
    }

    public void Clear()
    {
        // Last first, so that each row gets its own cell back and nothing changes place.
        for (int i = usedCells.Count - 1; i >= 0; i--)
            freeCells.Push(usedCells[i]);
        inactiveCells.AddRange(usedCells);
        usedCells.Clear();
        if (!lazyInactive)
            ClearEnd();
    }

    public void ClearEnd()
    {
        inactiveCells.ForEach(static returned => returned.Activate(false));
        inactiveCells.Clear();
    }

    public int GetUsedCellCount() => usedCells.Count;

    public SceneObject? GetUsedCell(int index) => usedCells.GetSafe(index);

    /// <summary>Builds cells ahead of need, until more than so many are free.</summary>
    public void PreserveFreeCell(int count)
    {
        while (freeCells.Count <= count)
            freeCells.Push(cell.Clone(active: false));
    }

    protected override void OnCreated()
    {
        cell ??= Object.Children[0];
        cell.SetActive(false);
    }
}
