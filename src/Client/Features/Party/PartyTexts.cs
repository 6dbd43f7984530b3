namespace Orvane;

/// <summary>How the screens word what a party is after.</summary>
static class PartyTexts
{
    /// <summary>Empty for none.</summary>
    public static string Objective(long mapID, int minLevel, int maxLevel) =>
        mapID >= 1 ? ResourceMap.Get(mapID)?.name ?? ""
        : minLevel >= 1 && maxLevel >= 1 ? "Popup_PartyInfo_Fucus_Level_F".L(minLevel, maxLevel)
        : "";

    public static string Advertisement(
        TParty party, string forRaid = "Popup_Party_Advertise_Raid_F", string forOther = "Popup_Party_Advertise_Dungeon_F") =>
        ResourceMap.Get(party.objective_map_id) is { } map
            ? (map.ContainsTag(ResourceTag.PARTY_RAID) ? forRaid : forOther).L(party.name, map.name)
            : party.name;

    /// <summary>What tells the maps of one raid apart.</summary>
    public static string Difficulty(ResourceMap raid) =>
        (raid.ContainsTag(ResourceTag.HARD_RAID) ? "Difficulty_2" : "Difficulty_0").L();

    /// <summary>What a party of that size gains on top, in percent.</summary>
    public static float ExpBonus(int memberCount) => MathF.Round((GameData.PARTY!.GetExpChangeByParty(memberCount) - 1) * 100, 2);
}
