/*
 * Finds the least and the wanted size of a box from its own settings, its children in the flow and
 * the IContent components on its object. A width needs nothing from outside, while a height is
 * asked for at a given width, which is first dealt out to the children and so overwrites their
 * share.X. Both results are kept until Invalidate clears them, the height for the latest width
 * only. Arranging walks the same FlowChildren, so both agree on which children count and in what
 * order.
 */
namespace Orvane.Engine;

// How much room a box needs. Widths come first, since the height of a text follows from its width.
public partial class Box
{
    Extent? widthExtent;
    Extent heightExtent;
    /// <summary>
    /// NaN differs from every number, so the first MeasureHeight, and the next one after
    /// Invalidate, measures anew.
    /// </summary>
    float measuredAt = float.NaN;

    /// <summary>The children that take part in the flow.</summary>
    FlowChildren Flowing => new(Object, Flow);

    /// <summary>The width without the margin.</summary>
    public Extent MeasureWidth() => widthExtent ??= Limit(Horizontal, Width.In(float.NaN) ?? InnerWidth() + Padding.Sum.X);

    /// <summary>The height without the margin, at a given width.</summary>
    public Extent MeasureHeight(float width)
    {
        if (measuredAt != width)
        {
            heightExtent = Limit(Vertical, Height.In(float.NaN)
                ?? (Ratio > 0 ? width / Ratio : InnerHeight(Math.Max(width - Padding.Sum.X, 0)) + Padding.Sum.Y));
            measuredAt = width;
        }

        return heightExtent;
    }

    Length LengthOn(int axis) => axis == Horizontal ? Width : Height;

    /// <summary>Heights are asked for once the parent has settled <see cref="share"/>'s width.</summary>
    Extent ExtentOn(int axis) => axis == Horizontal ? MeasureWidth() : MeasureHeight(share.X);

    Extent Limit(int axis, Extent extent) => new(Limit(axis, extent.Least, float.NaN), Limit(axis, extent.Wanted, float.NaN));

    float Limit(int axis, float length, float room)
    {
        var (least, most) = axis == Horizontal ? (MinWidth, MaxWidth) : (MinHeight, MaxHeight);
        // The maximum wins over the minimum: a least of 200 with a most of 150 gives 150.
        return Math.Min(Math.Max(length, least), most.In(room) ?? float.PositiveInfinity);
    }

    Extent InnerWidth()
    {
        Extent widest = 0, sum = -Gap;
        float shares = 0, wantedPerShare = 0;
        int count = 0;
        foreach (var child in Flowing)
        {
            var outer = child.MeasureWidth() + child.Margin.Sum.X;
            widest = Extent.Max(widest, outer);
            count++;
            if (child.Width is { Kind: LengthKind.Fill, Value: > 0 and var weight })
            {
                shares += weight;
                // Widths will follow the weights, so the neediest child per share sets the scale:
                // wishes of 50 and 60 at weights 1 and 2 make max(50, 30) * 3 = 150.
                wantedPerShare = Math.Max(wantedPerShare, outer.Wanted / weight);
                outer = outer with { Wanted = 0 };
            }

            sum += outer + Gap;
        }

        var all = sum with { Wanted = sum.Wanted + shares * wantedPerShare };
        // Without children the sum would be -Gap, hence 0. In a wrap each child may get a line of
        // its own, so the widest sets the least.
        var extent = count == 0 ? 0 : Flow switch
        {
            Flow.Row => all,
            Flow.Wrap => all with { Least = widest.Least },
            Flow.Grid => GridWidth(Cell.X > 0 ? Cell.X : widest, count),
            _ => widest,
        };
        foreach (var component in Object.Components)
        {
            if (component is IContent content)
                extent = Extent.Max(extent, content.MeasureWidth());
        }

        return extent;
    }

    /// <summary>
    /// Without a column count the least is one cell and the wish is all in one line: four cells of
    /// 50 with a gap of 10 give 50 and 230.
    /// </summary>
    Extent GridWidth(Extent cell, int count) => new(
        Math.Max(Columns, 1) * (cell.Least + Gap) - Gap,
        (Columns > 0 ? Columns : count) * (cell.Wanted + Gap) - Gap);

    Extent InnerHeight(float width)
    {
        Extent extent = 0;
        // Must come first, as the heights below are measured at each child's share.X.
        ShareWidths(width);
        if (Flow is Flow.Grid or Flow.Wrap)
        {
            extent = BreakIntoLines(width, place: false);
        }
        else
        {
            float gap = 0;
            foreach (var child in Flowing)
            {
                var outer = child.ExtentOn(Vertical) + child.Margin.Sum.Y;
                extent = Flow == Flow.Column ? extent + gap + outer : Extent.Max(extent, outer);
                gap = Gap;
            }
        }

        foreach (var component in Object.Components)
        {
            if (component is IContent content)
                extent = Extent.Max(extent, content.MeasureHeight(width));
        }

        return extent;
    }

    /// <summary>
    /// Walks the shown children that are not pinned, those of the lowest <see cref="Order"/> first. In a row, column or grid, one
    /// without a box gets one of its size.
    /// </summary>
    struct FlowChildren(SceneObject parent, Flow flow)
    {
        /// <summary>
        /// turn is the Order being handed out, nextTurn the smallest higher one seen on this pass.
        /// Orders 0, 2 and 1 take three passes.
        /// </summary>
        int next, turn, nextTurn = int.MaxValue;

        public Box Current { get; private set; } = null!;

        public readonly FlowChildren GetEnumerator() => this;

        public bool MoveNext()
        {
            while (next < parent.Children.Length)
            {
                var child = parent.Children[next++];
                if (!child.ActiveSelf || !child.HasRect)
                    continue;
                // A child that has a size keeps it as a fixed one; an empty one is sized by its
                // content. So even measuring may add a component.
                if (child.OwnBox == null && flow != Flow.Stack)
                    child.Add(child.Rect.Size == default
                        ? new Box()
                        : new Box { Width = child.Rect.Width, Height = child.Rect.Height });
                if (child.OwnBox is not { At: Spot.Flow } box || (!box.IsPlaced && flow == Flow.Stack) || box.Order < turn)
                    continue;
                if (box.Order == turn)
                {
                    Current = box;
                    return true;
                }
                nextTurn = Math.Min(nextTurn, box.Order);
            }

            // No higher Order was seen, so the walk is over. Otherwise it starts again at the
            // first child.
            if (nextTurn == int.MaxValue)
                return false;
            (next, turn, nextTurn) = (0, nextTurn, int.MaxValue);
            return MoveNext();
        }
    }
}
