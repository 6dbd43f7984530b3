/*
 * Gives the children of a row, column, grid or wrap their sizes and places inside the padding.
 * Arrange settles widths first, since heights are measured from them, then goes through
 * PlaceInLine or BreakIntoLines, and both end in Drive, which writes the child's rectangle. Until
 * then a child's size stands in its share: share.X must be set before its height is asked for, and
 * both before Drive. ShareWidths and BreakIntoLines also serve the measuring of heights, which
 * overwrites share.X but drives no child.
 */
namespace Orvane.Engine;

// How rows, columns and grids share their room among their children.
public partial class Box
{
    /// <summary>Halving the range this often finds a length to well under a thousandth of a point.</summary>
    const int Halvings = 24;

    /// <summary>Sums of fractions may come out a hair too long, which must not break a line.</summary>
    const float Slack = 0.01f;

    static readonly Vector2 TopLeft = new(0, 1);

    /// <summary>The size that the parent has in mind for this box while it works.</summary>
    Vector2 share;

    /// <summary>
    /// What Drive gave last, or null once Pin has run. OnSizeChanged compares the rectangle with it
    /// to find a size that code has set.
    /// </summary>
    Vector2? drivenSize;

    void Arrange()
    {
        if (Flow == Flow.Stack)
            return;

        Stage.Local<LayoutQueue>().Arranged++;
        var room = Padding.Inside(Rect.Local).Size;
        ShareWidths(room.X);
        if (Flow is Flow.Grid or Flow.Wrap)
            BreakIntoLines(room.X, place: true);
        else
            PlaceInLine(room);
        foreach (var child in Flowing)
            child.LayOut();
    }

    void PlaceInLine(Vector2 room)
    {
        int along = Flow == Flow.Row ? Horizontal : Vertical, across = 1 - along, count = 0;
        if (along == Vertical)
            ShareAlong(Vertical, room.Y);

        // One gap is added because the loop takes one off per child. Room 100, gap 10 and children
        // of 30 and 40 leave 110 - 40 - 50 = 20, and Align.Between then widens the gap to 30.
        float spare = room[along] + Gap;
        foreach (var child in Flowing)
        {
            if (along == Horizontal)
                child.share.Y = child.LengthAcross(Vertical, room.Y, CrossOf(child));
            spare -= child.share[along] + child.Margin.Sum[along] + Gap;
            count++;
        }

        float pen = Math.Max(spare, 0) * Part(Align);
        float gap = Gap + (Align == Align.Between && count > 1 ? Math.Max(spare, 0) / (count - 1) : 0);
        foreach (var child in Flowing)
        {
            var outer = child.share + child.Margin.Sum;
            Vector2 corner = default;
            corner[along] = pen;
            // Spare room may be negative here: a centred child of 60 in a room of 40 starts at -10
            // and sticks out on both sides.
            corner[across] = (room[across] - outer[across]) * Part(CrossOf(child));
            Drive(child, corner);
            pen += outer[along] + gap;
        }
    }

    void ShareWidths(float room)
    {
        if (Flow == Flow.Row)
        {
            ShareAlong(Horizontal, room);
            return;
        }

        if (Flow == Flow.Grid)
            room = CellWidth(room);
        foreach (var child in Flowing)
        {
            // In a wrap a child gets the width it wants, cut to the room but not below its least;
            // one that fills still takes a whole line.
            var align = Flow == Flow.Wrap ? Align.Start : Flow == Flow.Column ? CrossOf(child) : Align.Stretch;
            child.share.X = child.LengthAcross(Horizontal, room, align);
        }
    }

    /// <summary>
    /// Those that fill grow by their shares. When room is short, the longest gives way first, down to its least.
    /// </summary>
    void ShareAlong(int axis, float room)
    {
        // This deal already writes the shares, with those that fill at their least, so they can
        // stand if all fits and none fills.
        float spare = room - Deal(axis, room, longest: float.PositiveInfinity, perShare: 0);
        bool fills = false;
        foreach (var child in Flowing)
            fills |= child.LengthOn(axis).Kind == LengthKind.Fill;
        if (spare > -Slack && !fills)
            return;

        // Bisection seeks the largest value whose deal still fits: a length per unit of weight
        // when growing, a common cap when shrinking. Weights 1 and 2 in a room of 300 settle at
        // 100. Wishes of 80, 40 and 20 in a room of 100 settle at a cap of 40, so only the first
        // gives way.
        bool grows = spare > -Slack;
        float low = 0, high = Math.Max(room, 0);
        for (int i = 0; i <= Halvings; i++)
        {
            // The last round deals the rounded result instead of a new middle, since the shares
            // keep what the last Deal wrote.
            float tried = i == Halvings ? MathF.Round(low, 2) : (low + high) / 2;
            float taken = grows ? Deal(axis, room, float.PositiveInfinity, tried) : Deal(axis, room, tried, 0);
            if (taken <= room)
                low = tried;
            else
                high = tried;
        }
    }

    /// <returns>The room that the children take together.</returns>
    float Deal(int axis, float room, float longest, float perShare)
    {
        float taken = -Gap;
        foreach (var child in Flowing)
        {
            var length = child.LengthOn(axis);
            var extent = child.ExtentOn(axis);
            float wish = length.Kind == LengthKind.Fill ? perShare * length.Value : Math.Min(extent.Wanted, longest);
            // A length that In can tell from the room ignores both the cap and the weight, and
            // Limit has the last word.
            child.share[axis] = child.Limit(axis, length.In(room) ?? Math.Max(wish, extent.Least), room);
            taken += child.share[axis] + child.Margin.Sum[axis] + Gap;
        }

        return taken;
    }

    float LengthAcross(int axis, float room, Align align)
    {
        room -= Margin.Sum[axis];
        var length = LengthOn(axis);
        bool stretches = length.Kind == LengthKind.Fill || (length.Kind == LengthKind.Auto && align == Align.Stretch);
        var extent = ExtentOn(axis);
        return Limit(axis, length.In(room) ?? (stretches ? room : Math.Max(Math.Min(extent.Wanted, room), extent.Least)), room);
    }

    float CellWidth(float room) => Cell.X > 0 ? Cell.X : (room + Gap) / Math.Max(Columns, 1) - Gap;

    /// <returns>The height of all lines.</returns>
    float BreakIntoLines(float room, bool place)
    {
        float top = 0;
        var rest = Flowing;
        while (true)
        {
            // The enumerator is a struct, so copies are bookmarks: line keeps the start for
            // PlaceLine, and rest moves on only past a child that was accepted, so the one that
            // breaks a line opens the next.
            var line = rest;
            int count = 0;
            float width = -Gap;
            float height = 0f;
            for (var ahead = rest; ahead.MoveNext(); rest = ahead)
            {
                var child = ahead.Current;
                float next = width + Gap + SlotOf(child, room);
                // The first child is taken however wide it is, or the walk would never get past
                // it.
                if (count > 0 && (Flow == Flow.Grid && Columns > 0 ? count == Columns : next > room + Slack))
                    break;
                count++;
                width = next;
                height = Math.Max(height, Cell.Y > 0 ? Cell.Y : child.ExtentOn(Vertical).Wanted + child.Margin.Sum.Y);
            }

            if (count == 0)
                return Math.Max(top - Gap, 0);
            if (place)
                PlaceLine(line, count, new Rect(0, top, Flow == Flow.Grid ? FullLineWidth(room) : width, height), room);
            top += height + Gap;
        }
    }

    /// <summary>The last line of a grid keeps to the columns of the others.</summary>
    float FullLineWidth(float room)
    {
        float pitch = CellWidth(room) + Gap;
        // Slack keeps a column from being lost to rounding: room 320, cells of 100 and a gap of 10
        // give 330 / 110 = 3.
        return (Columns > 0 ? Columns : Math.Max(MathF.Floor((room + Gap + Slack) / pitch), 1)) * pitch - Gap;
    }

    void PlaceLine(FlowChildren children, int count, Rect line, float room)
    {
        float pen = Math.Max(room - line.Width, 0) * Part(Align);
        for (int i = 0; i < count && children.MoveNext(); i++)
        {
            var child = children.Current;
            float slot = SlotOf(child, room);
            var cross = CrossOf(child);
            child.share.Y = child.LengthAcross(Vertical, line.Height, cross);
            var spare = new Vector2(slot, line.Height) - child.share - child.Margin.Sum;
            Drive(child, new Vector2(pen + spare.X / 2, line.Y + spare.Y * Part(cross)));
            pen += slot + Gap;
        }
    }

    float SlotOf(Box child, float room) => Flow == Flow.Grid ? CellWidth(room) : child.share.X + child.Margin.Sum.X;

    Align CrossOf(Box child) => child.Self != Align.Auto ? child.Self
        : Cross != Align.Auto ? Cross
        : Flow is Flow.Row or Flow.Wrap ? Align.Center
        : Align.Stretch;

    static float Part(Align align) => align switch
    {
        Align.Center => 0.5f,
        Align.End => 1,
        _ => 0,
    };

    /// <summary>Gives a child its share at a corner that counts to the right and down from the padding.</summary>
    void Drive(Box child, Vector2 corner)
    {
        var size = Vector2.Max(child.share, Vector2.Zero);
        var pivot = child.Rect.Pivot;
        corner += new Vector2(Padding.Left + child.Margin.Left, Padding.Top + child.Margin.Top);
        // Set before the rectangle changes, so that OnSizeChanged does not take this size for one
        // set by code. Without pinned, a later Pin writes the rectangle again.
        child.drivenSize = size;
        child.pinned = null;
        // The position is the pivot's, with y pointing up: corner (10, 20), size 100 by 40 and a
        // middle pivot give (60, -40).
        child.Rect.Set(TopLeft, TopLeft, new Vector2(corner.X + size.X * pivot.X, -corner.Y - size.Y * (1 - pivot.Y)), size);
    }
}
