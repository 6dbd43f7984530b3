namespace Orvane.Engine;

/// <summary>What becomes of a text that is larger than its box.</summary>
public enum TextOverflow
{
    /// <summary>It reaches beyond the box.</summary>
    Visible,

    /// <summary>Letters and lines that do not fit are left out.</summary>
    Cut,

    /// <summary>As <see cref="Cut"/>, with three dots where something was left out.</summary>
    Ellipsis,

    /// <summary>The letters get smaller until they fit; at the least size it is <see cref="Ellipsis"/>.</summary>
    Shrink,
}
