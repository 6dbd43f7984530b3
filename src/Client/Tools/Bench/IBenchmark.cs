namespace Orvane;

/// <summary>Measures one thing that has to be fast. <c>./play bench</c> finds every such class.</summary>
public interface IBenchmark
{
    /// <summary>One word, to run it alone: <c>./play bench NAME</c>.</summary>
    string Name { get; }

    /// <summary>What the graphics driver does is part of the figure, so it must not be switched off.</summary>
    bool NeedsRealDrawing => false;

    IEnumerable<Figure> Measure();
}
