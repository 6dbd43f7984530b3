namespace Orvane;

/// <summary>Places of a ranking that follow each other and bring the same.</summary>
public sealed record RankRange(int First, int Last, IReadOnlyList<PackItem> Rewards)
{
    public string Name => NameOf(First, Last);

    public static string NameOf(int first, int last) =>
        first == last ? "UI_Rank_F".L(first) : "UI_Rank_Range_F".L(first, last);

    /// <param name="rewards">What each place brings, from the first on.</param>
    public static List<RankRange> Group(IEnumerable<IReadOnlyList<PackItem>> rewards)
    {
        List<RankRange> ranges = [];
        foreach (var (index, pack) in rewards.Index())
        {
            if (ranges is [.., var last] && last.Rewards.Select(Essence).SequenceEqual(pack.Select(Essence)))
                ranges[^1] = last with { Last = index + 1 };
            else
                ranges.Add(new(index + 1, index + 1, pack));
        }
        return ranges;

        static (long, long) Essence(PackItem item) => (item.id, item.count);
    }
}
