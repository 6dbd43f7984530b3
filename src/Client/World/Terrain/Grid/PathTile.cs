namespace Orvane;

/// <summary>One step of a path.</summary>
public readonly record struct PathTile(int x, int y);
