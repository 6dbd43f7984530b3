namespace Orvane.Engine;

// Boxes that no flow owns. They get anchors, and a part of their rectangle is written only when the layout's own idea of it
// changes: so code and tweens may move them, and a new text does not send them back.
public partial class Box
{
    Placement? pinned;
    Vector2 fitted = new(float.NaN);

    /// <summary>The point that the box turns and scales about, where it is not the spot that it is pinned to.</summary>
    public Vector2? Pivot { get; set => Replace(ref field, value); }

    /// <summary>Room at the right that a scroll bar has taken.</summary>
    internal float Gutter { get; set => Replace(ref field, value); }

    /// <summary>It is as wide as its parent lets it be, and as high as it then needs.</summary>
    internal bool FollowsWidth => Stretches(Horizontal) && !Fills(Vertical) && Height.Kind is LengthKind.Auto or LengthKind.Fit;

    Edges Distance => Margin + (At == Spot.Flow && Outer is { } outer ? outer.Padding : new Edges(0, Gutter, 0, 0));

    bool Fills(int axis) => LengthOn(axis).Kind == LengthKind.Fill
        || (LengthOn(axis).Kind == LengthKind.Auto && At is Spot.Flow or Spot.Fill && !(axis == Vertical && Ratio > 0));

    bool Stretches(int axis) => Fills(axis) && (axis == Horizontal ? MaxWidth : MaxHeight).Kind == LengthKind.Auto;

    void Pin()
    {
        var spot = At.Point;
        var distance = Distance;
        var pivot = Pivot ?? spot;
        var anchorMin = spot;
        var anchorMax = spot;
        var delta = new Vector2(float.NaN);
        var position = Offset + distance.Min * (Vector2.One - spot) - distance.Max * spot;
        for (int axis = Horizontal; axis <= Vertical; axis++)
        {
            if (Stretches(axis))
            {
                anchorMin[axis] = 0;
                anchorMax[axis] = 1;
                delta[axis] = -distance.Sum[axis];
            }
            else if (LengthOn(axis).In(float.NaN) is { } points)
                delta[axis] = points;
        }

        var next = new Placement(anchorMin, anchorMax, pivot, position, delta);
        var last = pinned;
        pinned = next;
        drivenSize = null;
        if (next == last)
            return;

        fitted = new Vector2(float.NaN);
        if (pivot != last?.Pivot)
            Rect.Pivot = pivot;
        bool keepsAnchors = anchorMin == last?.AnchorMin && anchorMax == last?.AnchorMax;
        Rect.Set(
            keepsAnchors ? Rect.AnchorMin : anchorMin,
            keepsAnchors ? Rect.AnchorMax : anchorMax,
            keepsAnchors && position == last?.Position ? Rect.AnchoredPosition : position,
            Vector2.ConditionalSelect(Vector2.IsNaN(delta), Rect.SizeDelta, delta));
    }

    void FitFreely()
    {
        if (pinned == null)
            Pin();
        var room = Object.Parent is { HasRect: true } parent ? parent.Rect.Size - Distance.Sum : new Vector2(float.NaN);
        for (int axis = Horizontal; axis <= Vertical; axis++)
        {
            if (Rect.AnchorMin[axis] != Rect.AnchorMax[axis])
                continue;

            var extent = axis == Horizontal ? MeasureWidth() : MeasureHeight(Rect.Width);
            bool takesRoom = Fills(axis) && !Stretches(axis) && float.IsFinite(room[axis]);
            float length = Limit(axis, LengthOn(axis).In(room[axis]) ?? (takesRoom ? room[axis] : extent.Wanted), room[axis]);
            if (length == fitted[axis] && LengthOn(axis).Kind != LengthKind.Fit)
                continue;

            // A fixed length stands in the rectangle already, unless code has changed it since.
            bool isWritten = float.IsNaN(fitted[axis]) && length == pinned!.Value.SizeDelta[axis];
            fitted[axis] = length;
            if (!isWritten)
                Rect.Size = Rect.Size.WithElement(axis, length);
        }
    }

    /// <summary>A part of the size is not a number where it has to be measured.</summary>
    readonly record struct Placement(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 SizeDelta);
}
