namespace Orvane.Engine;

/// <summary>What a skin can tell apart.</summary>
[Flags]
public enum SkinState
{
    Normal = 0,
    Hover = 1,
    Pressed = 2,
    Disabled = 4,
    Focused = 8,

    /// <summary>Switched on, or chosen.</summary>
    On = 16,

    /// <summary>Holds something that cannot be accepted.</summary>
    Wrong = 32,
}

/// <summary>A component whose state the skin on its object shows.</summary>
public interface ISkinned
{
    SkinState State { get; }

    /// <summary>The part of the length, from 0 to 1, that layers marked as following it cover or sit at the end of.</summary>
    (float From, float To) Span => (0, 1);

    /// <summary>Where the span ended a moment ago.</summary>
    float Trail => 0;
}
