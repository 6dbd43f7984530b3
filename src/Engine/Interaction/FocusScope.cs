namespace Orvane.Engine;

/// <summary>
/// A window whose controls Tab goes through. Outside such windows and modal ones, Tab and the arrows are the game's.
/// </summary>
public sealed class FocusScope : Widget
{
    public bool Keys { get; set; } = true;

    /// <summary>Enter is meant for what lies behind.</summary>
    public bool PassesEnter { get; set; }
}
