namespace Orvane.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended }

/// <summary>A finger on the window, or the mouse while its left button is down, and how far it moved in this frame.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Delta);
