namespace Orvane.Engine;

/// <summary>Finds room on a page: each picture goes where it lies lowest, on the upper edges of those before it.</summary>
sealed class Skyline(int width, int height)
{
    /// <summary>From left to right, and without gaps, up to where the page is taken.</summary>
    readonly List<Ledge> ledges = [new(0, width, 0)];

    /// <summary>The highest edge.</summary>
    public int Top { get; private set; }

    /// <returns>The lower left corner, or null when there is no room.</returns>
    public (int X, int Y)? Place(int pictureWidth, int pictureHeight)
    {
        int chosen = -1, lowest = height - pictureHeight + 1;
        for (int i = 0; i < ledges.Count && ledges[i].Start + pictureWidth <= width; i++)
        {
            int top = TopBetween(i, ledges[i].Start + pictureWidth);
            if (top >= lowest)
                continue;
            chosen = i;
            lowest = top;
        }

        if (chosen < 0)
            return null;
        int start = ledges[chosen].Start;
        Cover(chosen, new Ledge(start, start + pictureWidth, lowest + pictureHeight));
        return (start, lowest);
    }

    int TopBetween(int first, int end)
    {
        int top = 0;
        for (int i = first; i < ledges.Count && ledges[i].Start < end; i++)
            top = Math.Max(top, ledges[i].Y);
        return top;
    }

    void Cover(int first, Ledge added)
    {
        int next = first;
        while (next < ledges.Count && ledges[next].End <= added.End)
            next++;
        if (next < ledges.Count)
            ledges[next] = ledges[next] with { Start = added.End };
        ledges.RemoveRange(first, next - first);
        ledges.Insert(first, added);
        Top = Math.Max(Top, added.Y);
    }

    readonly record struct Ledge(int Start, int End, int Y);
}
