namespace Orvane;

/// <summary>A kind of equipment at one level and grade: all that its attack and its fixed stats depend on.</summary>
public readonly record struct ItemStage(ResourceItem Kind, int Level, int Grade)
{
    public bool HasAttack => Kind.minAttack.Has() && Kind.maxAttack.Has();

    public int MinAttack => Kind.minAttack.Get(Level, Grade);

    public int MaxAttack => Kind.maxAttack.Get(Level, Grade);

    public EnumDictionary<Stat, float> Options => ItemRule.GetOptions(Kind, Level, Grade);

    /// <summary>What a promotion makes of it.</summary>
    public ItemStage Promoted => new(ResourceItem.Get(Kind.promotedID) ?? Kind, Level, Grade + 1);

    /// <param name="fallback">Used when the item's game data is missing.</param>
    public static ItemStage? Of(TItem? item, ResourceItem? fallback = null) =>
        (item.GetData() ?? fallback) is { } kind ? new(kind, item?.level ?? 0, ItemRule.GetGrade(item)) : null;
}
