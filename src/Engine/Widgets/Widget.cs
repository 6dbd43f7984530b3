namespace Orvane.Engine;

/// <summary>A component that only makes sense on a UI object. In a template its element always has a box.</summary>
public abstract class Widget : Component
{
    /// <summary>Has the layout ask again how much room this needs.</summary>
    protected void Remeasure() => Object?.OwnBox?.Invalidate();

    /// <summary>Sets something that the size depends on.</summary>
    protected void Resize<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Remeasure();
    }

    /// <summary>The rectangle without its box's padding.</summary>
    protected Rect Inner => Object.OwnBox is { } box ? box.Padding.Inside(Rect.Local) : Rect.Local;
}
