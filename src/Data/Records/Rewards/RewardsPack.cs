/*
 * Holds the reward items of a ranking place, with a clan and a housing variant that can each be
 * built from a list or from up to three optional items.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The items of one place in a ranking.</summary>
public abstract class RewardsPack(List<PackItem> packs)
{
    public readonly List<PackItem> packs = packs;

    /// <summary>
    /// Drops nulls and keeps the order, so a, null, c gives a list of two.
    /// </summary>
    protected static List<PackItem> Present(params PackItem?[] packs) => [.. packs.OfType<PackItem>()];
}

[Unused]
public sealed class ClanRewardsPack(List<PackItem> packs) : RewardsPack(packs)
{
    public ClanRewardsPack(PackItem? a, PackItem? b = null, PackItem? c = null) : this(Present(a, b, c))
    {
    }
}

public sealed class HousingRewardsPack(List<PackItem> packs) : RewardsPack(packs)
{
    public HousingRewardsPack(PackItem? a, PackItem? b = null, PackItem? c = null) : this(Present(a, b, c))
    {
    }
}
