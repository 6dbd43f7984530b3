using static Orvane.Constants.MapIDs;

namespace Orvane;

/// <summary>The maps that a party can aim for, by region and group, as the finder and the objective window offer them.</summary>
static class PartyMaps
{
    /// <summary>The regions in the order of their tabs, which the raids' tab follows.</summary>
    public static readonly long[] Regions = [MAP_STONEHOLDCASTLE, MAP_BRACKMOORCASTLE, TEMPLE_ZODIAC, HIGHLANDS, ARCTIC];

    public static bool IsRaidMap(ResourceMap map) =>
        map.ContainsTag(ResourceTag.PARTY_RAID) && !map.ContainsTag(ResourceTag.CLAN_RAID);

    /// <param name="region">An index of <see cref="Regions"/>; the one after the last stands for the raids.</param>
    public static bool IsIn(int region, ResourceMap map) =>
        region < Regions.Length ? map.castleID == Regions[region] : IsRaidMap(map);

    /// <summary>The id of the map that heads the map's group.</summary>
    /// <inheritdoc cref="IsIn" path="/param"/>
    public static long GroupOf(int region, ResourceMap map) => region < Regions.Length ? map.groupID : map.groupID_Raid;

    /// <summary>Each group with its maps, in the order of the table.</summary>
    /// <inheritdoc cref="IsIn" path="/param"/>
    public static ILookup<long, ResourceMap> GroupsOf(int region) => ResourceManager.Get().allMaps
        .Where(map => IsIn(region, map) && GroupOf(region, map) >= 1)
        .ToLookup(map => GroupOf(region, map));
}
