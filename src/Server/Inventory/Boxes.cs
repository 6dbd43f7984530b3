namespace Orvane.Practice;

/// <summary>The rules for the entries of sets and random boxes.</summary>
static class Boxes
{
    /// <summary>One of the entries, each as likely as its weight; null when none has any.</summary>
    public static T? Draw<T>(IReadOnlyList<T> entries, Func<T, double> weightOf, Random random) where T : class
    {
        double lot = random.NextDouble() * entries.Sum(weightOf);
        foreach (var entry in entries)
        {
            lot -= weightOf(entry);
            if (lot < 0)
                return entry;
        }
        return null;
    }

    public static TimeSpan? LifetimeOf(ResourceAddItem entry) => Lifetime(entry.days, entry.hours, entry.minutes, entry.seconds);

    /// <summary>A part of -1 is not set; null when none is.</summary>
    public static TimeSpan? Lifetime(int days, int hours = -1, int minutes = -1, int seconds = -1) =>
        new PackItem(0, days: days, hours: hours, minutes: minutes, seconds: seconds).Lifetime;
}
