namespace Orvane.Engine;

/// <summary>Which corners of a rectangle are round.</summary>
[Flags]
public enum Corners
{
    None = 0,
    UpperLeft = 1,
    UpperRight = 2,
    LowerRight = 4,
    LowerLeft = 8,
    Upper = UpperLeft | UpperRight,
    Lower = LowerLeft | LowerRight,
    Left = UpperLeft | LowerLeft,
    Right = UpperRight | LowerRight,
    All = Upper | Lower,
}
