namespace Orvane;

/// <summary>Which parties the finder lists first, for a player of that level on that map. Negative puts x first.</summary>
public sealed class PartyOrder(int level, ResourceMap? here)
{
    /// <summary>Parties for this map come first, then those for a map of its group, then the others.</summary>
    public int SortPartyList_ByMap(TParty x, TParty y) => (IsTooHigh(x), MapRank(x)).CompareTo((IsTooHigh(y), MapRank(y)));

    /// <summary>Parties whose level range includes the player come first.</summary>
    public int SortPartyList_HuntingLevel(TParty x, TParty y) => (IsTooHigh(x), !Fits(x)).CompareTo((IsTooHigh(y), !Fits(y)));

    public int SortPartyList_All(TParty x, TParty y)
    {
        int byMap = SortPartyList_ByMap(x, y);
        return byMap != 0 ? byMap : SortPartyList_HuntingLevel(x, y);
    }

    bool IsTooHigh(TParty party) => party.min_level > level;

    bool Fits(TParty party) => party.objective_min_level <= level && level <= party.objective_max_level;

    int MapRank(TParty party) => ResourceMap.Get(party.objective_map_id) switch
    {
        null => 3,
        var map when map == here => 0,
        var map when map.groupID == here?.groupID => 1,
        _ => 2,
    };
}
