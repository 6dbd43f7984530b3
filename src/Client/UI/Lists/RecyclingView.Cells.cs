namespace Orvane;

// Which entry owns which cell.
public abstract partial class RecyclingView
{
    /// <summary>The bound ones in the order of their entries, and those that wait, the oldest first.</summary>
    readonly List<Slot> slots = [], spare = [];

    /// <summary>The cells that show an entry, in order.</summary>
    public List<SceneObject> GetCells() => slots.ConvertAll(slot => slot.Cell);

    /// <summary>Counts from the first entry that has a cell.</summary>
    public SceneObject? GetCellByIndex(int k) => slots.GetSafe(k)?.Cell;

    /// <summary>The cell that shows an entry just now.</summary>
    public SceneObject? GetObject(int index) => GetCellByIndex(index - Bound.Start);

    public void ForEachInCells(Action<SceneObject>? visit) => GetCells().ForEach(cell => visit?.Invoke(cell));

    /// <summary>Fills the cells that pass the test again, or all of them.</summary>
    public void RefreshCells(Predicate<UIRect>? predicate = null) =>
        slots.FindAll(slot => predicate?.Invoke(slot.Cell.Rect) != false).ForEach(Fill);

    /// <summary>The keyboard goes along, to the first or last entry that is then wholly in view.</summary>
    public override void OnPageKey(Key key)
    {
        bool hadKeyboard = HasKeyboard;
        base.OnPageKey(key);
        if (key == Key.End)
            ScrollsToBottom();
        Update();
        if (!hadKeyboard)
            return;
        var stops = slots.Where(IsWhollyInView).Select(slot => slot.Cell.GetInChildren<Control>()).OfType<Control>();
        (key is Key.End or Key.PageDown ? stops.LastOrDefault() : stops.FirstOrDefault())?.TakeFocus();
    }

    /// <summary>The entries that have a cell; the end is not among them.</summary>
    protected (int Start, int End) Bound => slots.Count == 0 ? default : (slots[0].Index, slots[^1].Index + 1);

    bool HasKeyboard => Focus.Current is { IsVisible: true, Holder: { } holder } && holder.Object.IsWithin(Content!.Object);

    /// <summary>The box of a cell of that kind, for its size.</summary>
    protected Box SampleCell(Template template)
    {
        if (slots.Count == 0 && spare.Count == 0)
            Release(NewSlot(template));
        return (slots.Count > 0 ? slots[0] : spare[0]).Cell.Box;
    }

    protected List<SceneObject> SpareCellsOf(Template template) =>
        [.. spare.Where(slot => slot.Template == template).Select(slot => slot.Cell)];

    /// <summary>A new cell has been built.</summary>
    protected virtual void Prepare(SceneObject cell) { }

    /// <summary>
    /// Notes what the keyboard's ring is on. The result takes it to where that is shown next, or away if that is out of reach: no
    /// key may act on something else. What has gone leaves the ring in its place.
    /// </summary>
    Action? HoldRing()
    {
        var ring = HasKeyboard ? Focus.Current.Holder! : null;
        var from = ring == null ? null : slots.Find(slot => ring.Object.IsWithin(slot.Cell));
        if (from?.Key is not { } key)
            return null;

        int control = from.Cell.GetAllInChildren<Control>().IndexOf(ring!);
        return () =>
        {
            if (key.Equals(from.Key) || !Enumerable.Range(0, Count).Any(index => key.Equals(keyOf?.Invoke(index))))
                return;
            var to = slots.Find(slot => key.Equals(slot.Key));
            Focus.Current.Give(null);
            Focus.Current.Give(to?.Cell.GetAllInChildren<Control>().GetSafe(control), visibly: true);
        };
    }

    bool IsWhollyInView(Slot slot)
    {
        var place = PlaceOf(slot.Index);
        return Lead + place.Y >= Offset - 1 && Lead + place.Top <= Offset + ViewLength + 1;
    }

    /// <returns>Whether any cell was filled or released.</returns>
    bool BindWindow()
    {
        // The arrows can only go to cells that exist, and a held key is ahead of the gliding view.
        float reach = HasKeyboard ? ViewLength : 0, from = Offset - Lead;
        var (start, end) = EntriesBetween(from - reach, from + ViewLength + reach);
        (start, end) = cellTemplates.Count == 0 ? default : (Math.Clamp(start, 0, Count), Math.Clamp(end, 0, Count));
        bool refills = isStale;
        if (!refills && (start < end ? (start, end) : default) == Bound)
            return false;

        // An entry keeps its cell through a reload, and so the pointer and the keyboard keep their place.
        isStale = false;
        for (int i = 0; i < slots.Count; i++)
        {
            var slot = slots[i];
            if (slot.Index >= start && slot.Index < end && (!refills || slot.Template == TemplateOf(slot.Index)))
                continue;
            slots.RemoveAt(i--);
            Release(slot);
        }

        for (int index = start; index < Math.Min(end, Count); index++)
        {
            bool isKept = slots.GetSafe(index - start)?.Index == index;
            if (!isKept)
                Bind(index, index - start);
            else if (refills)
                Fill(slots[index - start]);
        }

        return true;
    }

    void Bind(int index, int place)
    {
        var slot = Take(TemplateOf(index) ?? cellTemplates[0]);
        slot.Index = index;
        slots.Insert(place, slot);
        slot.Frame.Object.SiblingIndex = place;
        Place(slot);
        slot.Frame.Object.SetActive(true);
        Fill(slot);
    }

    Slot Take(Template template)
    {
        for (int i = 0; i < spare.Count; i++)
        {
            var slot = spare[i];
            if (slot.Template != template)
                continue;
            spare.RemoveAt(i);
            return slot;
        }

        return NewSlot(template);
    }

    Slot NewSlot(Template template)
    {
        var frame = NewFrame("Entry", Content!.Object);
        var slot = new Slot(frame, template, template.Create(frame.Object));
        slot.Click = () => click?.Invoke(slot.Index, slot.Cell);
        Prepare(slot.Cell);
        return slot;
    }

    void Release(Slot slot)
    {
        slot.Frame.Object.SetActive(false);
        slot.Frame.Object.MoveToLast();
        slot.Key = null;
        spare.Add(slot);
    }

    void Fill(Slot slot)
    {
        if (click != null && slot.Cell.Get<Button>() is { } button)
            button.Click = slot.Click;
        else if (click != null)
            slot.Cell.Get<ClickHandler>()?.onClick = slot.Click;
        MarkChosen(slot);
        slot.Key = keyOf?.Invoke(slot.Index);
        try
        {
            fill?.Invoke(slot.Index, slot.Cell);
        }
        catch (Exception error)
        {
            Log.Once(LogLevel.Error, $"A cell of {Object} could not be filled: {error}");
        }
    }

    void MarkChosen(Slot slot)
    {
        if (Chosen is { } chosen)
            slot.Cell.Get<Button>()?.Chosen = slot.Index == chosen;
    }

    /// <summary>A cell in its frame. The list moves and sizes the frame, and the cell lies in it as in any box.</summary>
    sealed record Slot(UIRect Frame, Template Template, SceneObject Cell)
    {
        public int Index { get; set; }

        /// <summary>What it shows, if the list can tell.</summary>
        public object? Key { get; set; }

        public Action? Click { get; set; }
    }
}
