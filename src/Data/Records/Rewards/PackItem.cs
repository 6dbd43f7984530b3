namespace Orvane;

/// <summary>An amount of an item, as rewards, prices and packages list it. A time part of -1 is not set.</summary>
public sealed class PackItem(
    long id, int grade = 0, int count = 1, int step = 0, int price = 0,
    int days = -1, int hours = -1, int minutes = -1, int seconds = -1)
{
    public readonly long id = id;
    public readonly int grade = grade;
    public readonly int count = count;
    public readonly int step = step;
    public readonly int price = price;
    public readonly int days = days;
    public readonly int hours = hours;
    public readonly int minutes = minutes;
    public readonly int seconds = seconds;

    public PackItem(TXMLElement element)
        : this(
            element.GetAttributeLong("ID", -1),
            element.GetAttributeInt("Grade"),
            element.GetAttributeInt("Amount", element.GetAttributeInt("Count", 1)),
            element.GetAttributeInt("Step"),
            element.GetAttributeInt("Price"),
            element.GetAttributeInt("Days", -1),
            element.GetAttributeInt("Hours", -1),
            element.GetAttributeInt("Minutes", -1),
            element.GetAttributeInt("Seconds", -1))
    {
    }

    public ResourceItem? Data => field ??= ResourceManager.Get().GetItemByID(id);

    /// <summary>Null when no part of the time is set.</summary>
    public TimeSpan? Lifetime =>
        new TimeSpan(Math.Max(0, days), Math.Max(0, hours), Math.Max(0, minutes), Math.Max(0, seconds)) is { Ticks: > 0 } span
            ? span
            : null;

    /// <summary>An item that exists only to be shown.</summary>
    public TItem GetTItem() => new() { data_id = (int)id, count = count };
}
