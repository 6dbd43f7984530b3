namespace Orvane.Engine;

/// <summary>The coarse order of what a camera paints, from back to front. It counts before any sorting order.</summary>
public enum SortingLayer : sbyte
{
    Background = -1,
    Default,
    Terrain_Top,
    UI,
    UIEffect,
}
