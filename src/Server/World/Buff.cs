namespace Orvane.Practice;

/// <summary>A buff or debuff at work on a unit.</summary>
/// <param name="Seconds">Its whole length.</param>
sealed record Buff(ResourceBuff Kind, int Level, float Seconds, double EndsAt)
{
    public const double TickInterval = 1;

    /// <summary>Who gets the credit for the damage that it does.</summary>
    public Unit? Source { get; init; }

    public double NextTickAt { get; set; }

    public TBuff Describe() => new() { id = Kind.id, level = Level, time = Seconds, untilAt = (long)Math.Ceiling(EndsAt) };
}
