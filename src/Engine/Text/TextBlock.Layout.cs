/*
 * Turns the letters of a text into placed lines, doing only the steps that a change has made
 * stale. Read fills the letters and drops the cached sizes; Arranged then breaks the lines,
 * shrinks or cuts them to fit the box, and aligns them, which leaves just the picture to be made.
 * Measure stops after the letters and breaks them into a separate list, so asking for a size
 * leaves the arranged lines alone. Letters keep their full-size advances, while a line's width and
 * size already include the shrinking.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Orvane.Engine;

// Measuring, breaking into lines, and fitting them into the box.
public sealed partial class TextBlock
{
    /// <summary>A box of the very size that was measured must hold the text, whatever rounding did to it on the way.</summary>
    const float Tolerance = 0.05f;
    const float ShrinkStep = 0.5f;

    static readonly Rune Ellipsis = new('…');

    /// <summary>
    /// Shared by the blocks of one thread, so its content holds only until the next measuring. It
    /// is created on use because an initialiser would run for one thread alone.
    /// </summary>
    [ThreadStatic] static List<Line>? trialLines;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = new(1);
    string? problem;
    Vector2? naturalSize;
    (float Width, Vector2 Size)? wrappedSize;
    float shrink = 1;
    bool isCut;
    int fitting;
    Vector2 extent;

    /// <summary>
    /// A view into the list's own storage: the list must not grow while the span is in use.
    /// </summary>
    ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>The size that the text would like to have when it may be so wide. An empty text is one line high.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        Read();
        var natural = naturalSize ??= MeasureAt(float.PositiveInfinity);
        if (!Wrap || natural.X <= width + Tolerance)
            return natural;

        // One width is remembered, so asking for two widths in turn breaks the lines anew each
        // time.
        if (wrappedSize?.Width != width)
            wrappedSize = (width, MeasureAt(width));
        return wrappedSize.Value.Size;
    }

    TextBlock Read()
    {
        // The cached sizes are dropped here and nowhere else. A setting that alters them, such as
        // LineHeight or MaxLines, must therefore mark Letters and not just Lines.
        if (stale == Stale.Letters)
        {
            problem = LetterReader.Read(this, letters);
            naturalSize = null;
            wrappedSize = null;
            stale = Stale.Lines;
        }

        return this;
    }

    Vector2 MeasureAt(float width)
    {
        Break(trialLines ??= [], width, scale: 1);
        if (MaxLines > 0)
            KeepFirst(trialLines, MaxLines);
        return SizeOf(trialLines);
    }

    TextBlock Arranged()
    {
        if (Read().stale != Stale.Lines)
            return this;

        BreakToFit();
        fitting = letters.Count;
        if (isCut)
            LeaveOutWhatOverflows();
        extent = SizeOf(lines);
        Align();
        stale = Stale.Picture;
        return this;
    }

    void BreakToFit()
    {
        // The lower bound is itself held to Size, since Clamp throws when its bounds cross. With
        // Size 15 and MinSize 10 the loop tries 15, 14.5 and so on down to 10; without Shrink,
        // least equals Size and there is one pass.
        float least = Overflow == TextOverflow.Shrink ? Math.Clamp(MinSize, Math.Min(ShrinkStep, Size), Size) : Size;
        for (float size = Size; ; size = Math.Max(least, size - ShrinkStep))
        {
            shrink = size < Size ? size / Size : 1;
            Break(lines, Box.X, shrink);
            isCut = letters.Count > 0 && (LinesThatFit() < lines.Count || SizeOf(lines).X > Box.X + Tolerance);
            if (!isCut || !(size > least))
                return;
        }
    }

    void Break(List<Line> into, float width, float scale)
    {
        into.Clear();
        // The room grows instead of each advance shrinking: a width of 100 at scale 0.5 holds
        // about 200 of full-size advance.
        float room = Wrap ? (width + Tolerance) / scale : float.PositiveInfinity;
        var all = Letters;
        int start = 0;
        while (true)
        {
            int end = EndOfLine(start, room);
            into.Add(MakeLine(start, end, room, scale));
            if (end == all.Length)
                return;
            // Steps over a line feed, so a text that ends in one gets an empty last line.
            start = all[end].EndsLine ? end + 1 : end;
        }
    }

    int EndOfLine(int start, float room)
    {
        var all = Letters;
        float pen = 0;
        int lastBreak = start;
        for (int i = start; i < all.Length; i++)
        {
            ref readonly var letter = ref all[i];
            if (letter.EndsLine)
                return i;
            if (i > start && letter.MayBreakAfter(all[i - 1]))
                lastBreak = i;

            pen += letter.Advance;
            // Spaces and letters without advance never start a new line by overflowing. The first
            // letter stays however wide it is, or Break would not move on; a word wider than the
            // line is split before the letter that overflows.
            if (pen > room && i > start && !letter.IsSpace && letter.Advance > 0)
                return lastBreak > start ? lastBreak : i;
        }

        return all.Length;
    }

    Line MakeLine(int start, int end, float room, float scale)
    {
        var all = Letters;
        float pen = 0, width = 0, size = 0;
        foreach (ref readonly var letter in all[start..end])
        {
            pen += letter.Advance;
            size = Math.Max(size, letter.Size);
            if (!letter.IsSpace)
                width = pen;
        }

        // Spaces that were typed take their room; those at which the line was broken hang beyond it.
        bool spacesHang = pen > room || (end < all.Length && !all[end].EndsLine);
        // An empty line is as high as the line feed that ends it, or as the block's Size at the
        // end of the text.
        if (start == end)
            size = end < all.Length ? all[end].Size : Size;
        return new Line { Start = start, End = end, Width = (spacesHang ? width : pen) * scale, Size = size * scale };
    }

    int LinesThatFit()
    {
        int most = MaxLines > 0 ? Math.Min(MaxLines, lines.Count) : lines.Count;
        float height = 0;
        for (int i = 0; i < most; i++)
        {
            height += lines[i].Size * LineHeight;
            // Two lines of size 10 at LineHeight 1.45 are 29 high, but fit a box of 24.5, as 4.5
            // of that is air.
            if (height - Leading(lines[0], lines[i]) > Box.Y + Tolerance)
                return i;
        }

        return most;
    }

    /// <summary>The air above the first line and below the last, which a tight box may do without.</summary>
    float Leading(Line first, Line last) => Math.Max(0, LineHeight - 1) * (first.Size + last.Size) / 2;

    void LeaveOutWhatOverflows()
    {
        int kept = Overflow != TextOverflow.Visible ? Math.Max(1, LinesThatFit()) : MaxLines > 0 ? MaxLines : lines.Count;
        bool losesLines = kept < lines.Count;
        KeepFirst(lines, kept);
        if (Overflow == TextOverflow.Visible)
        {
            fitting = losesLines ? lines[^1].End : fitting;
            return;
        }

        // Dots after the last whole word could leave most of the line empty: "A…" for "A Longswordsmith".
        var shown = CollectionsMarshal.AsSpan(lines);
        // Width is out of date from here until Shorten, which the loop calls for the last line
        // whenever lines were lost.
        if (losesLines && Overflow != TextOverflow.Cut)
            shown[^1].End = EndOfLine(shown[^1].Start, float.PositiveInfinity);
        for (int i = 0; i < shown.Length; i++)
        {
            if (shown[i].Width > Box.X + Tolerance || (losesLines && i == shown.Length - 1))
                Shorten(ref shown[i]);
        }
    }

    /// <summary>
    /// Ends the line after the last letter that is no space and fits together with its dots. With
    /// room for 100, letters of 30 and dots of 20, the widths are 50, 80 and 110, so two letters
    /// stay. If none fits, the dots stand alone.
    /// </summary>
    void Shorten(ref Line line)
    {
        var all = Letters;
        // The index is held back because an empty last line starts behind the last letter.
        if (Overflow != TextOverflow.Cut)
            line.Dots = DotsLike(all[Math.Min(line.Start, all.Length - 1)]);

        float room = Box.X + Tolerance, pen = 0;
        int end = line.Start;
        line.Width = (line.Dots?.Advance ?? 0) * shrink;
        for (int i = line.Start; i < line.End; i++)
        {
            pen += all[i].Advance;
            Letter? dots = line.Dots == null ? null : DotsLike(all[i]);
            float width = (pen + (dots?.Advance ?? 0)) * shrink;
            if (width > room)
                break;
            if (!all[i].IsSpace)
            {
                end = i + 1;
                line.Width = width;
                line.Dots = dots;
            }
        }

        line.End = end;
        // An earlier line may be shortened while later ones stay whole; the smallest end marks the
        // first omission.
        fitting = Math.Min(fitting, end);
    }

    static Letter DotsLike(in Letter letter) => letter with { Character = Ellipsis, Glyph = letter.Face.Find(Ellipsis) };

    void Align()
    {
        var room = new Vector2(float.IsFinite(Box.X) ? Box.X : extent.X, float.IsFinite(Box.Y) ? Box.Y : extent.Y);
        float spare = room.Y - extent.Y;
        var anchor = Anchor.Spot.Point;
        // A shortage is first taken from the air, half above and half below, whatever the anchor.
        // For 29 in a box of 26 the top lies 1.5 above the box; only what exceeds the air follows
        // the anchor.
        float squeezed = Math.Clamp(spare, -Leading(lines[0], lines[^1]), 0);
        float top = room.Y - squeezed / 2 - (spare - squeezed) * (1 - anchor.Y);
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            top -= line.Size * LineHeight;
            line.Corner = new Vector2((room.X - line.Width) * anchor.X, top);
        }
    }

    Vector2 SizeOf(List<Line> some)
    {
        var size = Vector2.Zero;
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(some))
            size = new Vector2(Math.Max(size.X, line.Width), size.Y + line.Size * LineHeight);
        return size;
    }

    /// <summary>
    /// Without Min, SetCount could lengthen the list by lines that nobody has filled.
    /// </summary>
    static void KeepFirst(List<Line> some, int count) => CollectionsMarshal.SetCount(some, Math.Min(count, some.Count));

    /// <summary>The letters from <see cref="Start"/> up to <see cref="End"/>, without the line feed that may follow.</summary>
    struct Line
    {
        public int Start;
        public int End;
        public float Width;

        /// <summary>That of its largest letter.</summary>
        public float Size;

        /// <summary>The lower left one.</summary>
        public Vector2 Corner;

        public Letter? Dots;
    }
}
