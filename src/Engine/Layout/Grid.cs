namespace Orvane.Engine;

/// <summary>A box that places its children in cells, line by line.</summary>
public sealed class Grid : Box
{
    public Grid() => Flow = Flow.Grid;
}
