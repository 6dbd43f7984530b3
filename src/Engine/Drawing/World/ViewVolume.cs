namespace Orvane.Engine;

/// <summary>What a camera takes in: a box of the world, and some layers.</summary>
readonly record struct ViewVolume(Rect Area, float Depth, float DepthRange, LayerMask Layers)
{
    public bool Takes(Drawable drawable) => Layers.Has(drawable.Object.Layer)
        && drawable.Bounds is { IsEmpty: false } bounds
        && bounds.Transform(drawable.Object.LocalToWorld).Overlaps(Area)
        && Math.Abs(drawable.Object.Position.Z - Depth) <= DepthRange;
}
