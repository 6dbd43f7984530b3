namespace Orvane;

/// <summary>The hours of a bonus period, each written hour × 100 + minute on the local clock; 0 for none.</summary>
public readonly record struct DailyHours(int Begin, int End)
{
    /// <summary>Today's run; or yesterday's, while that one lasts past midnight.</summary>
    /// <param name="start">Stands in for a missing <see cref="Begin"/>, as <paramref name="end"/> does for the end.</param>
    public (DateTime Start, DateTime End) Around(DateTime now, DateTime start, DateTime end)
    {
        start = Begin > 0 ? At(now, Begin) : start;
        end = End > 0 ? At(now, End) : end;
        if (Begin <= 0 || End <= 0 || end > start)
            return (start, end);
        return now <= end ? (start.AddDays(-1), end) : (start, end.AddDays(1));
    }

    static DateTime At(DateTime day, int time) => day.Date.AddMinutes(Math.Min(time / 100, 24) * 60 + time % 100);
}
