namespace Orvane;

/// <summary>Where a figure looks, in the order in which a preview turns.</summary>
public enum Direction { LEFT, DOWN, RIGHT, UP }
