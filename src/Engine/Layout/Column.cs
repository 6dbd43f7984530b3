namespace Orvane.Engine;

/// <summary>A box that places its children one below the other.</summary>
public sealed class Column : Box
{
    public Column() => Flow = Flow.Column;
}
