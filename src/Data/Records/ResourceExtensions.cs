/*
 * Looks up the table record behind an item, skill or pet, and derives from it an item's combat
 * sounds and the text of a clan level's benefits. The sound methods share GetData, so a null or
 * unknown item ends in a default sound. GetLetterClanBenefit gathers its lines through the two
 * Describe overloads, which give null for anything they cannot name.
 */
namespace Orvane;

/// <summary>Joins what the server sends to the records that describe it.</summary>
public static partial class ResourceExtensions
{
    public static ResourceItem? GetData(this TItem? item) =>
        item == null ? null : ResourceManager.Get().GetItemByID(item.data_id);

    public static ResourceSkill? GetData(this TSkill? skill) => skill == null ? null : ResourceSkill.Get(skill.data_id);

    public static ResourceItem? GetData(this TPet? pet) =>
        pet == null ? null : ResourceManager.Get().GetItemByID(pet.pet_data_id);

    public static string GetAttackSound(this TItem? item) => item.GetData()?.attackSound ?? "swing";

    public static string GetHitSound(this TItem? item) => item.GetData()?.hitSound ?? "punch";

    /// <summary>
    /// A missing item gives "critical_mon" only for a non-player. A player without an item gets
    /// "critical", as does an item whose record names no sound.
    /// </summary>
    public static string GetCriticalHitSound(this TItem? item, bool isPlayer) =>
        item == null && !isPlayer ? "critical_mon" : item.GetData()?.criticalHitSound ?? "critical";

    /// <summary>What a clan level grants, one line for each thing.</summary>
    public static string GetLetterClanBenefit(this ResourceClanBenefit benefit)
    {
        // A null entry stands for a line to leave out. The player count has no condition and shows
        // 0 while GameData.CLAN is null.
        string?[] lines =
        [
            benefit.additionalExpRatio > 0 ? "Clan_Benefit_Increase_EXP".L(benefit.additionalExpRatio) : null,
            "Clan_Benefit_Max_Player_Count".L(GameData.CLAN?.GetClanMaxPlayerCount(benefit.id) ?? 0),
            benefit.addClanCapital > 0 ? "Clan_Benefit_Add_Capital".L(benefit.addClanCapital) : null,
            .. benefit.daily.Select(pack => Describe("Clan_Benefit_AddItem", pack)),
            .. benefit.rewardOnce.Select(pack => Describe("Clan_Benefit_Add_Item_Level_Up", pack)),
            .. benefit.contents.Select(Describe),
        ];
        // OfType drops the null entries, and each remaining line ends in a line break, the last
        // one included.
        return string.Concat(lines.OfType<string>().Select(line => line + "\n"));
    }

    static string? Describe(string key, PackItem pack) => pack.Data is { } item ? key.L(item.name, pack.count) : null;

    /// <summary>
    /// The guards send a map or shop item with an unknown id on to the null case, so its line is
    /// left out.
    /// </summary>
    static string? Describe(ResourceClanBenefit.ClanContent content) => content.type switch
    {
        "MAP" when ResourceMap.Get(content.id) is { } map => "Clan_Benefit_Open_Contents".L(map.name),
        "SHOP_ITEM" when ResourceManager.Get().GetItemByID(content.id) is { } item =>
            "Clan_Benefit_Add_Item_In_ClanShop".L(item.name),
        "SHOP_OPEN" => "Clan_Benefit_Open_ClanShop".L(),
        "CLAN_FLAG" => "Clan_Benefit_Add_ClanFlag".L(),
        "CLAN_LOGO" => "Clan_Benefit_Add_ClanLogo".L(),
        _ => null,
    };
}
