namespace Orvane.Engine;

/// <summary>Has a place in a camera's order: by layer, then by order, then the deeper first, then the older first.</summary>
public abstract class Sortable : Component
{
    static long lastSerial;

    private protected Sortable() { }

    public SortingLayer SortingLayer { get; set; }

    /// <summary>Higher ones lie on top.</summary>
    public int SortingOrder { get; set; }

    internal long Serial { get; } = Interlocked.Increment(ref lastSerial);

    internal abstract void PaintInWorld(Painter painter);
}
