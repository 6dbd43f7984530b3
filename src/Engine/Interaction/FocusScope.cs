namespace Orvane.Engine;

/// <summary>
/// A window whose controls Tab goes through. Outside such windows and modal ones, Tab and the arrows are the game's.
/// </summary>
public sealed class FocusScope : Widget
{
    public bool Keys { get; set; } = true;

    /// <summary>It came by itself. An Enter is meant for what the player was doing, and passes it by.</summary>
    public bool Unasked { get; set; }
}
