namespace Orvane;

/// <summary>A list of one kind of cell, which can be given its items as they are.</summary>
public abstract class ItemList : RecyclingView
{
    Action? onEndShown;
    bool isEndDue;

    /// <summary>Shows the items as they are now; call it again when they change.</summary>
    /// <param name="onEnd">
    /// Runs a frame after the last item, or the lack of any, came into view: time for the next page. If that does not come, the
    /// player asks for it again by scrolling on.
    /// </param>
    /// <param name="keyOf">Tells an item that is shown again: the keyboard's ring stays with it when others come or go.</param>
    public void Show<T>(
        IEnumerable<T> items, Action<T, SceneObject> fill, Action<T>? click = null, Action? onEnd = null,
        Func<T, object>? keyOf = null)
    {
        T[] shown = [.. items];
        onEndShown = onEnd;
        isEndDue = shown.Length == 0;
        SetEntries(shown.Length, Fill, click == null ? null : (i, _) => click(shown[i]),
            keyOf == null ? null : i => keyOf(shown[i]));
        ReloadData();

        void Fill(int index, SceneObject cell)
        {
            fill(shown[index], cell);
            isEndDue |= index == shown.Length - 1;
        }
    }

    /// <summary>The same, for cells whose class is an <see cref="ICell{T}"/>.</summary>
    public void Show<T>(IEnumerable<T> items, Action<T>? click = null, Action? onEnd = null) =>
        Show(items, static (item, cell) => cell.Get<ICell<T>>()!.Show(item), click, onEnd);

    public override bool OnWheel(PointerEvent pointer)
    {
        TellEndAgain();
        return base.OnWheel(pointer);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        TellEndAgain();
        base.OnBeginDrag(pointer);
    }

    public override void OnPageKey(Key key)
    {
        TellEndAgain();
        base.OnPageKey(key);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!isEndDue)
            return;
        isEndDue = false;
        onEndShown?.Invoke();
    }

    void TellEndAgain() => isEndDue |= Bound.End == Count;
}
