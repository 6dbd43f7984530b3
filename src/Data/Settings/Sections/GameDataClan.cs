/*
 * Reads the clans' settings once, when the section is built through GameData.TryBuild; a
 * SettingException on the way leaves the game without this section. Donation steps and weekly role
 * rewards are dictionaries whose keys are numbers written as text, so the lookups print the grade
 * or role before searching. The lowest and highest donations are worked out from the same steps
 * during construction.
 */
namespace Orvane;

/// <summary>The limits, donations and rewards of clans.</summary>
public sealed class GameDataClan(GameData loader)
{
    // The sort orders of the clan search, as the server knows them
    public const int TOTAL_RANK_ORDERING = 0;
    public const int CREATE_AT_ORDERING = 1;
    public const int WEEKLY_RANK_ORDERING = 2;
    public const int RECOMMEND_ORDERING = 3;

    /// <summary>How long after calling off a clan's end its master must wait to schedule it again.</summary>
    public const int DESTROY_AGAIN_MINUTES = 30;

    const string GoldSteps = "ClanDonation_Gold_Step";
    const string RoleRewards = "Clan_Weekly_Role_Rewards";

    public readonly int[] CLAN_MAX_PLAYER_COUNTS = loader.GetIntArray("CLAN_MAX_PLAYER_COUNT");
    public readonly IReadOnlyDictionary<string, string?> CLAN_DONATION_GOLD_MAP = loader.GetDict(GoldSteps);
    /// <summary>
    /// Without the setting the pack ID is 0, which gives an empty list unless the file has a pack
    /// under 0.
    /// </summary>
    public readonly IReadOnlyList<PackItem> CLAN_SEAL_DOATE_REWARDS =
        loader.GetPackItems(loader.GetScalar("ClanSealDonate_Reward", 0));
    public readonly IReadOnlyList<PackItem> CLAN_GOLD_DOATE_REWARDS =
        loader.GetPackItems(loader.GetScalar("ClanGoldDonate_Reward", 0));
    public readonly int MIN_CLAN_DONATION_GRADE = 1;
    /// <summary>
    /// The number of steps serves as the highest grade, so the steps must be numbered from 1
    /// without gaps. Keys 1, 2, 3 give 3, but keys 1, 2, 4 also give 3, which is then not listed.
    /// With no steps it is 0, below the lowest grade.
    /// </summary>
    public readonly int MAX_CLAN_DONATION_GRADE = loader.GetDict(GoldSteps).Count;
    public readonly int MIN_CLAN_DONATION_GOLD = GoldIfListed(loader, 1);
    /// <summary>
    /// Counts the steps again because a field initialiser cannot read another instance field.
    /// </summary>
    public readonly int MAX_CLAN_DONATION_GOLD = GoldIfListed(loader, loader.GetDict(GoldSteps).Count);
    public readonly int MAX_GOLD_FREE_DONATE_COUNT = loader.GetScalar("ClanMaxGoldDonateCount", 3);
    public readonly int MAX_GOLD_ADDITIONAL_DONATE_COUNT = loader.GetScalar("ClanMaxGoldAdditionalDonateCount", 3);
    public readonly int MAX_SEAL_DONATE_COUNT = loader.GetScalar("ClanMaxDonateSealCount", 3);
    public readonly int CREATE_CLAN_EXPENSE = loader.GetScalar("CreateClanExpense", 3000);
    public readonly IReadOnlyDictionary<string, string?> CLAN_WEEKLY_ROLE_REWARDS = loader.GetDict(RoleRewards);
    /// <summary>
    /// Follows the order of the file, not the role numbers, and an entry without a "Value" is null
    /// here. To find the reward of a given role, use GetWeeklyRoleReward.
    /// </summary>
    public readonly string?[] CLAN_WEEKLY_ROLE_REWARDS_VALUES = [.. loader.GetDict(RoleRewards).Values];
    public readonly int CHANGE_LOGO_PRICE = loader.GetScalar("Change_Clan_Logo_Price", 0);

    /// <summary>One pack for each rank, from the first.</summary>
    public readonly IReadOnlyList<IReadOnlyList<PackItem>> RANKING_REWARDS = loader.Packs("Clan_Weekly_Ranking_Rewards"),
        GOLDEN_MEDAL_REWARDS = loader.Packs("Clan_Weekly_Golden_Medal_Ranking_Reward");

    public static GameDataClan? GetInstance() => GameData.TryBuild(table => new GameDataClan(table));

    /// <summary>
    /// A grade that is not listed is looked up as null, with 0 as the fallback for parsing.
    /// </summary>
    public int GetClanDonationGold(int grade) =>
        ValueGrammar.ParseOr(CLAN_DONATION_GOLD_MAP.GetValueOrDefault(ValueGrammar.Print(grade)), 0);

    /// <summary>
    /// Levels start at 1 and the array at 0, so level 3 reads index 2.
    /// </summary>
    public int GetClanMaxPlayerCount(int level) => CLAN_MAX_PLAYER_COUNTS.GetClamp(level - 1, 0);

    /// <summary>
    /// Hands out the stored array, not a copy, so callers must not write to it.
    /// </summary>
    public string?[] GetArrayClanWeeklyRoleRewardValues() => CLAN_WEEKLY_ROLE_REWARDS_VALUES;

    /// <summary>In clan coins.</summary>
    public int GetWeeklyRoleReward(int role) =>
        ValueGrammar.ParseOr(CLAN_WEEKLY_ROLE_REWARDS.GetValueOrDefault(ValueGrammar.Print(role)), 0);

    /// <summary>
    /// Static, and given the table, because field initialisers call it before the object is
    /// complete. A grade without a step gives 0; a listed one is parsed by ToInt, with no fallback
    /// of its own.
    /// </summary>
    static int GoldIfListed(GameData table, int grade)
    {
        string step = ValueGrammar.Print(grade);
        return table.GetDict(GoldSteps).ContainsKey(step) ? table.Item(GoldSteps, step).ToInt() : 0;
    }
}
