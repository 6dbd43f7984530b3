namespace Orvane.Engine;

/// <summary>
/// Any four corners, named for the corners of the picture that they show, and that picture's texture coordinates.
/// </summary>
public readonly record struct Quad(Vector2 LowerLeft, Vector2 LowerRight, Vector2 UpperRight, Vector2 UpperLeft, Rect UV);
