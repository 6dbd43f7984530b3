namespace Orvane.Engine;

// Between places in the text (indices into Text) and places in the box.
public sealed partial class TextBlock
{
    /// <summary>The caret before the character at the index: no width, as high as its line.</summary>
    public Rect CaretAt(int index)
    {
        int number = LineOf(index);
        var line = lines[number];
        return new Rect(PenAt(line, index), line.Corner.Y, 0, line.Size * LineHeight);
    }

    /// <summary>The place of the caret that is nearest to the point. It never falls inside a character.</summary>
    public int IndexAt(Vector2 point)
    {
        Arranged();
        int number = 0;
        while (number < lines.Count - 1 && point.Y < lines[number].Corner.Y)
            number++;

        var line = lines[number];
        float pen = line.Corner.X;
        foreach (ref readonly var letter in Letters[line.Start..line.End])
        {
            float advance = letter.Advance * shrink;
            if (advance > 0 && point.X < pen + advance / 2)
                return letter.Index;
            pen += advance;
        }

        return LineRange(number).End;
    }

    /// <summary>The line, from 0, on which the caret stands at the index.</summary>
    public int LineOf(int index)
    {
        int number = LineCount - 1;
        while (number > 0 && IndexOf(lines[number].Start) > index)
            number--;
        return number;
    }

    /// <summary>The first and the last place of the caret on a line.</summary>
    public (int Start, int End) LineRange(int line)
    {
        int start = Arranged().lines[line].Start;
        int end = lines[line].End;

        // The end of a wrapped line is the start of the next, so the caret stops before the space between them.
        bool wrapsAtSpace = line + 1 < lines.Count && lines[line + 1].Start == end && Letters[end - 1].IsSpace;
        return (IndexOf(start), IndexOf(wrapsAtSpace ? end - 1 : end));
    }

    /// <summary>Fills the list with one rectangle for each line of the text between two places.</summary>
    public void SelectionRects(int from, int to, List<Rect> into)
    {
        into.Clear();
        (from, to) = (Math.Min(from, to), Math.Max(from, to));
        for (int number = LineOf(from), last = LineOf(to); number <= last; number++)
        {
            var line = lines[number];
            float left = PenAt(line, from), right = PenAt(line, to);
            if (right > left)
                into.Add(new Rect(left, line.Corner.Y, right - left, line.Size * LineHeight));
        }
    }

    int IndexOf(int letter) => letter < letters.Count ? Letters[letter].Index : length;

    float PenAt(Line line, int index)
    {
        float pen = line.Corner.X;
        for (int i = line.Start; i < line.End && Letters[i].Index < index; i++)
            pen += Letters[i].Advance * shrink;
        return pen;
    }
}
