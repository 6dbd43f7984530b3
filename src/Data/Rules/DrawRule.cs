namespace Orvane;

/// <summary>What a random box may yield.</summary>
public static class DrawRule
{
    /// <param name="Chance">From 0 to 1.</param>
    public sealed record Outcome(ResourceItem Item, float Chance);

    /// <summary>All that a box can yield, also through the boxes in it, each with its part of the share.</summary>
    public static List<Outcome> ChancesOf(ResourceItem? outermost, float share = 1)
    {
        List<Outcome> outcomes = [];
        HashSet<long> opened = [];
        if (outermost != null)
            Open(outermost, share);
        return outcomes;

        void Open(ResourceItem box, float part)
        {
            float sum = box.AddItems.Sum(entry => entry.ratio);
            if (sum <= 0 || !opened.Add(box.id))
                return;
            foreach (var entry in box.AddItems)
            {
                if (entry.Data is not { } item)
                    continue;
                if (ItemRule.IsGacha(item))
                    Open(item, entry.ratio * part / sum);
                else
                    outcomes.Add(new(item, entry.ratio * part / sum));
            }
            opened.Remove(box.id);
        }
    }
}
