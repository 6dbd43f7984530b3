namespace Orvane;

/// <summary>What changes the chances and prices of the workshop for one player at one moment.</summary>
/// <param name="HasBuff">Whether the player carries a buff with that tag: the tutorials' buffs make the work free.</param>
public sealed record AdvanceTerms(IReadOnlyList<THotTime> HotTimes, IReadOnlyList<TEvent> Events, Predicate<ResourceTag> HasBuff)
{
    public static readonly AdvanceTerms Usual = new([], [], _ => false);
}
