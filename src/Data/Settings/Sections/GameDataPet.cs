/*
 * Loads the pet settings and answers which draw, price or bonus belongs to a grade, a draw type or
 * a count. Most lookups go straight from an index to a list entry and use -1 for "none", which
 * callers have to check before they use the result as an id or a price. Bonuses and change prices
 * take two steps: the grade picks a list, then a count picks the entry in it. GetInstance can
 * return null.
 */
namespace Orvane;

/// <summary>The rules of summoning, composing and changing pets. Lists per grade are indexed by the grade.</summary>
public sealed class GameDataPet(GameData loader)
{
    public readonly int COMPOSE_GRADE_MAX_MATERIAL = loader.GetScalar("PetComposeGradeMax_Material", 3);
    public readonly int SPAWN_COOL_TIME = loader.GetScalar("PetSpawnCoolTime", 1);
    public readonly int COMPOSE_CONSUME_COUNT_MIN = loader.GetScalar("PetComposeConsumeCountMin", 3);
    public readonly int COMPOSE_CONSUME_COUNT_MAX = loader.GetScalar("PetComposeConsumeCountMax", 6);
    /// <summary>
    /// Get_PET_CHANGE_RUBY_COSTS subtracts the remaining changes from this to find out how many
    /// have been used, so raising it also shifts which price applies to a given remainder.
    /// </summary>
    public readonly int PET_CHANGE_COUNT_MAX = loader.GetScalar("PetChangeCountMax", 3);
    public readonly long CHANGE_OPTION_TICKET_ID = loader.GetScalar("PetChangeOptionTicketID", 0L);
    public readonly int PET_CHANGE_GRADE_MIN = loader.GetScalar("PetChangeGradeMin", 3);

    // The summon and composition shows
    public readonly int RESULT_ROULETTE_ITEM_COUNT = loader.GetScalar("PetResultRouletteItemCount", 3);
    public readonly int RESULT_ROULETTE_ROLL_COUNT_MIN = loader.GetScalar("PetResultRouletteRollCountMin", 20);
    /// <summary>
    /// Each Min and Max is a setting of its own with its own fallback; setting only the minimum to
    /// 40 would put it above this fallback of 30, so change both together.
    /// </summary>
    public readonly int RESULT_ROULETTE_ROLL_COUNT_MAX = loader.GetScalar("PetResultRouletteRollCountMax", 30);
    public readonly int RESULT_ROULETTE_TIME_MIN = loader.GetScalar("PetResultRouletteTimeMin", 10);
    public readonly int RESULT_ROULETTE_TIME_MAX = loader.GetScalar("PetResultRouletteTimeMax", 12);
    public readonly int RESULT_ROULETTE_GRADE_UP_PERCENT = loader.GetScalar("PetResultRouletteGradeUpPercent", 50);
    public readonly int RESULT_ROULETTE_TRANSFORM_PERCENT = loader.GetScalar("PetResultRouletteTransformPercent", 50);
    public readonly int RESULT_SHAKE_PERCENT = loader.GetScalar("PetResultShakePercent", 50);
    public readonly int RESULT_GRADE_UP_PERCENT = loader.GetScalar("PetResultGradeUpPercent", 50);
    public readonly int RESULT_TRANSFORM_PERCENT = loader.GetScalar("PetResultTransformPercent", 50);
    public readonly int RESULT_SHAKE_STRENGTH = loader.GetScalar("PetResultShakeStrength", 5);
    public readonly int RESULT_SHAKE_TIME = loader.GetScalar("PetResultShakeTime", 2);
    public readonly int RESULT_CHANGE_TIME = loader.GetScalar("PetResultChangeTime", 2);

    // Draws and their prices
    public readonly IReadOnlyDictionary<long, int> SUMMON_GACHA_GRADES_BY_ID =
        loader.Map("PetSummonGradesByID", id => id.ToLong(), grade => grade.ToInt());
    /// <summary>
    /// Indexed by the draw type, whereas SUMMON_GACHA_GRADES_BY_ID leads from a draw's id to its
    /// grade.
    /// </summary>
    public readonly IReadOnlyList<long> SUMMON_GACHA_IDS = loader.GetLongArray("PetSummonGachaIDs");
    public readonly IReadOnlyList<long> NORMAL_COMPOSE_GACHA_IDS = loader.GetLongArray("PetNormalComposeGachaIDs");
    public readonly IReadOnlyList<long> TRANSFORM_COMPOSE_GACHA_IDS = loader.GetLongArray("PetTransComposeGachaIDs");
    public readonly IReadOnlyList<int> CHANGE_GACHA_IDS_BY_GRADE_PET = loader.GetIntArray("PetChangeGachaIDsByGradePet");
    public readonly IReadOnlyList<int> CHANGE_GACHA_IDS_BY_GRADE_RIDE = loader.GetIntArray("PetChangeGachaIDsByGradeRide");
    public readonly IReadOnlyList<int> CHANGE_GACHA_IDS_BY_GRADE_TRANSFORM =
        loader.GetIntArray("PetChangeGachaIDsByGradeTransform");
    public readonly IReadOnlyList<int> NORMAL_COMPOSE_GACHA_MIN_GRADES = loader.GetIntArray("PetNormalComposeGachaMinGrades");
    public readonly IReadOnlyList<int> TRANSFORM_COMPOSE_GACHA_MIN_GRADES = loader.GetIntArray("PetTransComposeGachaMinGrades");
    public readonly IReadOnlyList<int> COMPOSE_COSTS = loader.GetIntArray("PetComposeCosts");
    /// <summary>
    /// One list per grade, ordered by changes already used: the first entry is the price of the
    /// first change.
    /// </summary>
    public readonly IReadOnlyDictionary<int, IReadOnlyList<int>> PET_CHANGE_RUBY_COSTS_BY_GRADE =
        loader.NumberedLists("PetChangeRubyCostsByGrade");
    /// <summary>
    /// One list per grade, indexed by the number of pets consumed.
    /// </summary>
    public readonly IReadOnlyDictionary<int, IReadOnlyList<int>> COMPOSE_GRADE_UP_ADD_PERCENTS =
        loader.NumberedLists("PetComposeGradeUpAddPercents");

    public static GameDataPet? GetInstance() => GameData.TryBuild(table => new GameDataPet(table));

    public long Get_SUMMON_GACHA_IDS(int gachaType) => SUMMON_GACHA_IDS.GetSafe(gachaType, -1);

    /// <summary>
    /// The explicit -1 keeps an unknown id apart from an entry whose value is 0.
    /// </summary>
    public int Get_SUMMON_TYPE(int gachaID) => SUMMON_GACHA_GRADES_BY_ID.GetValueOrDefault(gachaID, -1);

    public long Get_NORMAL_COMPOSE_GACHA_IDS(int gachaGrade) => NORMAL_COMPOSE_GACHA_IDS.GetSafe(gachaGrade, -1);

    public long Get_TRANSFORM_COMPOSE_GACHA_IDS(int gachaGrade) => TRANSFORM_COMPOSE_GACHA_IDS.GetSafe(gachaGrade, -1);

    public int Get_COMPOSE_COSTS(int gachaGrade) => COMPOSE_COSTS.GetSafe(gachaGrade, -1);

    /// <summary>
    /// The count is not reduced by COMPOSE_CONSUME_COUNT_MIN: consuming 3 pets reads the fourth
    /// entry, so the lists need entries for 0, 1 and 2 as well. A grade without a list gives 0.
    /// </summary>
    public int Get_COMPOSE_GRADE_UP_ADD_PERCENTS(int grade, int consumeCount) =>
        (COMPOSE_GRADE_UP_ADD_PERCENTS.GetValueOrDefault(grade) ?? []).GetClamp(consumeCount, 0);

    /// <summary>
    /// Each pet type has its own list, indexed by grade; a new type needs its own case here, or it
    /// gets -1.
    /// </summary>
    public long Get_CHANGE_GACHA_IDS(ItemPetType petType, int petGrade) => petType switch
    {
        ItemPetType.PET => CHANGE_GACHA_IDS_BY_GRADE_PET.GetSafe(petGrade, -1),
        ItemPetType.RIDE => CHANGE_GACHA_IDS_BY_GRADE_RIDE.GetSafe(petGrade, -1),
        ItemPetType.TRANSFORM => CHANGE_GACHA_IDS_BY_GRADE_TRANSFORM.GetSafe(petGrade, -1),
        _ => -1,
    };

    /// <summary>The price of the next change of a pet that has <paramref name="remainCount"/> changes left, or -1.</summary>
    public int Get_PET_CHANGE_RUBY_COSTS(int grade, int remainCount) =>
        (PET_CHANGE_RUBY_COSTS_BY_GRADE.GetValueOrDefault(grade) ?? []).GetClamp(PET_CHANGE_COUNT_MAX - remainCount, -1);
}
