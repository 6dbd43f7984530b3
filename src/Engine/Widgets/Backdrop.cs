namespace Orvane.Engine;

/// <summary>
/// Makes its object modal: a veil over the whole canvas lies behind it, and neither pointer nor keyboard gets past.
/// </summary>
public sealed class Backdrop : Widget
{
    /// <summary>The role "none" blocks without dimming.</summary>
    public Ink Veil { get; set; } = "veil";

    /// <summary>It will go by itself in a moment, and leaves the keyboard with whatever has it.</summary>
    public bool Passing { get; set; }

    /// <summary>The player clicked beside the object.</summary>
    public Action? ClickOutside { get; set; }

    /// <summary>In the object's own coordinates: here pointer and keyboard do get past.</summary>
    public Rect? Opening { get; set; }

    internal bool Covers(Vector2 worldPoint) => Opening is not { } opening || !opening.Contains(Object.ToLocal(worldPoint));
}
