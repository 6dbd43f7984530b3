namespace Orvane.Engine;

/// <summary>A box that places its children side by side.</summary>
public sealed class Row : Box
{
    public Row() => Flow = Flow.Row;
}
