namespace Orvane.Practice;

/// <summary>The latest events of a clan. Each keeps its number, from 1, so that new ones shift no page.</summary>
sealed class ClanHistory
{
    const int Longest = 300;

    public List<TClanHistory> Entries { get; } = [];

    /// <summary>How many of the oldest are gone.</summary>
    public long Dropped { get; set; }

    public void Add(TClanHistory entry)
    {
        Entries.Add(entry);
        if (Entries.Count <= Longest)
            return;
        Entries.RemoveAt(0);
        Dropped++;
    }

    /// <param name="start">The number of the first entry to give; 0 for the first in that order.</param>
    public IEnumerable<(long Number, TClanHistory Entry)> From(long start, bool isOldestFirst)
    {
        var numbered = Entries.Select((entry, index) => (Number: Dropped + index + 1, Entry: entry));
        return isOldestFirst
            ? numbered.Where(one => one.Number >= start)
            : numbered.Reverse().Where(one => start <= 0 || one.Number <= start);
    }
}
