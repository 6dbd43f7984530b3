namespace Orvane;

/// <summary>
/// All that adds to a character's stats besides its clothes. Client and server each gather their own. The long lists are added up
/// once, so that many clothes can be compared.
/// </summary>
public sealed class StatSources(TPlayer record)
{
    public TPlayer Record => record;

    public IEnumerable<(ResourceBuff Buff, int Level)> Buffs { get; set; } = [];

    public IEnumerable<TPet> SummonedPets { get; set; } = [];

    public IEnumerable<ResourceItem> RegisteredPets { get; set; } = [];

    /// <summary>In any state; the finished ones count.</summary>
    public IEnumerable<TCollection> Collections { get; set; } = [];

    /// <summary>Of any kind and state; the titles that were claimed count.</summary>
    public IEnumerable<TAchievement> Achievements { get; set; } = [];

    public IEnumerable<TZodiac> Zodiacs { get; set; } = [];

    /// <summary>The chosen bonus of each costume slot.</summary>
    public IReadOnlyList<long> AvatarOptionIDs { get; set; } = [];

    /// <summary>The events that have not ended.</summary>
    public IEnumerable<TEvent> RunningEvents { get; set; } = [];

    /// <summary>Whether the costume bag holds an item of this kind.</summary>
    public Func<long, bool> HasCostume { get; set; } = _ => false;

    internal EnumDictionary<Stat, float> CollectionBonuses => field ??= StatRule.SumCollections(Collections);

    internal EnumDictionary<Stat, float> TitleBonuses => field ??= StatRule.SumTitles(Achievements);
}
