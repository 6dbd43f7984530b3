namespace Orvane.Engine;

/// <summary>How a box places its children.</summary>
public enum Flow
{
    /// <summary>One over the other.</summary>
    Stack,
    Row,
    Column,

    /// <summary>In cells of one width, line by line.</summary>
    Grid,

    /// <summary>As a row that goes on in the next line.</summary>
    Wrap,
}

/// <summary>Where children go when there is more room than they need. The start is the left or the top.</summary>
public enum Align
{
    /// <summary>At the start along a flow; across it, stretched in a column and centred in a row.</summary>
    Auto,
    Start,
    Center,
    End,
    Stretch,

    /// <summary>The room goes between them.</summary>
    Between,
}
