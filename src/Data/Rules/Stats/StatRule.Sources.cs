/*
 * Adds the bonuses of equipment, costumes, pets, buffs, collections and titles to a stat array
 * that the caller owns. Each calculate method gathers the options of one source and adds them in
 * place through ApplyOptions, directly or by way of Apply, so running one twice on the same array
 * counts its source twice. The Sum methods only build totals: StatSources keeps those of
 * collections and titles, while the zodiac totals go into the HP and MP formulas.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

// What each source adds to a stat list.
public static partial class StatRule
{
    /// <summary>
    /// Indexes into WornSlot.Costumes and the grades made from it, so they must follow its order.
    /// </summary>
    const int WeaponSlot = 1, ShieldSlot = 2;

    /// <summary>
    /// Limits a registered pet to its options of this type; a summoned pet is read without this
    /// filter.
    /// </summary>
    static readonly ResourceBase.Options OfRegisteredPet = new() { type = ResourceBase.OptionDataType.REGISTER_PET };

    /// <summary>Broken equipment counts for nothing.</summary>
    public static bool IsUsable([NotNullWhen(true)] TItem? item) => item is { durability_max: < 1 } or { durability: >= 1 };

    /// <summary>
    /// UNKNOWN is filtered out here because ApplyOptions accepts it as an index and would add to
    /// its entry.
    /// </summary>
    public static void calculateBuffStats(float[] stats, IEnumerable<(ResourceBuff Buff, int Level)> buffs) => Apply(stats,
        buffs.SelectMany(shown => shown.Buff.addStats
            .Where(added => added.stat != Stat.UNKNOWN)
            .Select(added => (added.stat, added.value.Get(shown.Level, 0)))));

    static void calculateItemStats(float[] stats, TUnitClothes? clothes, TPlayer player)
    {
        // Keeps sets in the order in which their first piece was met, so the bonuses are added in
        // a steady order. The hash set holds distinct origin ids: two worn items with the same
        // originID count as one piece.
        OrderedDictionary<ResourceItemSet, HashSet<int>> setPieces = [];
        foreach (var slot in WornSlot.Equipment)
        {
            var item = slot.Get(clothes);
            // Skipping here also keeps a broken item out of the set count, so a set can lose a
            // bonus when one piece breaks.
            if (!IsUsable(item))
                continue;
            if (item.GetData() is { } data)
            {
                ApplyOptions(stats, ItemRule.GetOptions(data, item.level, data.minGrade));
                // Set membership depends on gender and job, so without the public record no set is
                // counted, though each item's own options still are.
                if (player.@public is { } known
                    && ResourceManager.Get().GetItemSetbyItemDataID(data.id, known.gender, known.job) is { } set)
                {
                    setPieces.TryAdd(set, []);
                    setPieces[set].Add(data.originID);
                }
            }
            ApplyRolled(stats, [item.option1, item.option2, item.option3, item.option4, item.special_option]);
        }

        // Runs after the loop because the effects depend on the final number of pieces.
        foreach (var (set, pieces) in setPieces)
            ApplyOptions(stats, set.GetItemSetEffects(pieces.Count));
    }

    static void calculateAvatarItemStats(float[] stats, TUnitClothes? clothes, StatSources sources)
    {
        if (clothes == null)
            return;

        int?[] grades = GetAvatarSlotGrades(clothes);
        for (int slot = 0; slot < grades.Length; slot++)
        {
            if (grades[slot] is { } grade)
            {
                // Options are matched to slots by position. The shield entry also gets its option
                // when a two-handed weapon has filled it.
                var option = AvatarOption(sources.AvatarOptionIDs.GetSafe(slot, -1), AvatarOptionType.STAT);
                ApplyOptions(stats, option?.GetOptionsByGrade(grade));
            }
        }

        // Each grade is counted on its own, without higher grades standing in for lower ones:
        // grades 3, 3, 4 and null give two pieces for grade 3, one for grade 4 and none for grade
        // 2.
        for (int grade = 2; grade <= 4; grade++)
        {
            var option = AvatarOption(GameData.ITEM.GetAvatarSetOptionID(grade), AvatarOptionType.SET_STAT);
            ApplyOptions(stats, option?.GetOptions(grade, grades.Count(worn => worn == grade)));
        }
        ApplyOptions(stats, GetSeasonSetOptions(sources));
    }

    /// <summary>Null for an empty slot. A costume weapon that takes both hands fills an empty shield slot too.</summary>
    public static int?[] GetAvatarSlotGrades(TUnitClothes? clothes)
    {
        int?[] grades = Array.ConvertAll(
            WornSlot.Costumes, slot => slot.Get(clothes) is { } item ? ItemRule.GetGrade(item) : (int?)null);
        // With a two-handed weapon of grade 3 and no shield, both entries become 3 and count as
        // two pieces of that grade. A shield that is present keeps its own grade.
        if (EquipRule.TakesBothHands(WornSlot.Costumes[WeaponSlot].Get(clothes).GetData()))
            grades[ShieldSlot] ??= grades[WeaponSlot];
        return grades;
    }

    /// <summary>The bonus for the pieces of the season's costume that the character owns, worn or not.</summary>
    static EnumDictionary<Stat, float>? GetSeasonSetOptions(StatSources sources)
    {
        var running = sources.RunningEvents.FirstOrDefault(one => one.type == (int)PlayEventType.SEASON_AVATAR_SET);
        if (running == null || sources.Record.@public is not { } known
            || ResourceEvent.Get(running.param_1) is not ResourceEventAvatarSet season
            || ResourceItemSet.Get(season.GetItemSet(known.gender).id) is not { } set)
            return null;

        // A set without a gender suits either, and one for NOVICE suits every job.
        bool fits = set.ContainsTag(ResourceTag.AVATAR_SET) && (set.gender ?? known.gender) == known.gender
            && (set.job == Job.NOVICE || set.job == known.job);
        return fits
            ? AvatarOption(season.statID, AvatarOptionType.SEASON_STAT)
                ?.GetOptionsByCount(set.items.Count(piece => sources.HasCostume(piece.id)))
            : null;
    }

    /// <summary>
    /// An id that leads to an option of another type yields null, which ApplyOptions ignores, so an
    /// option cannot take effect in the wrong role.
    /// </summary>
    static ResourceAvatarOption? AvatarOption(long id, AvatarOptionType type) =>
        ResourceManager.Get().GetAvatarOption(id) is { } option && option.type == type ? option : null;

    static void calculatePetStats(float[] stats, IEnumerable<TPet> summoned)
    {
        foreach (var pet in summoned)
        {
            if (pet.GetData() is { } data)
                ApplyOptions(stats, ItemRule.GetOptions(data, 1, data.minGrade));
            // Rolled options belong to the pet itself and count even when its data is not found.
            ApplyRolled(stats, pet.options);
        }
    }

    static void calculateRegisteredPetStats(float[] stats, IEnumerable<ResourceItem> registeredPets)
    {
        foreach (var pet in registeredPets.Where(pet => ItemRule.IsPet(pet)))
            ApplyOptions(stats, ItemRule.GetOptions(pet, 1, pet.minGrade, OfRegisteredPet));
    }

    /// <summary>
    /// StatSources stores these totals on first read, so a list assigned to it after that no longer
    /// changes the result. The same holds for titles.
    /// </summary>
    static void calculateCollectionStats(float[] stats, StatSources sources) => ApplyOptions(stats, sources.CollectionBonuses);

    static void calculateTitleStats(float[] stats, StatSources sources) => ApplyOptions(stats, sources.TitleBonuses);

    internal static EnumDictionary<Stat, float> SumCollections(IEnumerable<TCollection> collections) => StatSums.Of(collections
        .Where(collection => collection.state == ResourceCollection.State.GOT_REWARD)
        .Select(collection => ResourceCollection.Get(collection.id)?.reward)
        .OfType<ResourceCollection.Reward>()
        .Select(reward => (reward.statType, (float)reward.value)));

    /// <summary>
    /// States past GOT_REWARD count as well, unlike for collections, which must match it exactly.
    /// Achievements that are not titles contribute nothing.
    /// </summary>
    internal static EnumDictionary<Stat, float> SumTitles(IEnumerable<TAchievement> achievements) => StatSums.Of(achievements
        .Where(achievement => achievement.state >= AchievementState.GOT_REWARD)
        .SelectMany(achievement =>
            ResourceManager.Get().GetAchievementByID(achievement.id) is { type: AchievementType.TITLE } title
                ? title.options.Get() ?? []
                : [])
        .Select(option => (option.statType, option.value)));

    /// <summary>
    /// These totals are handed to initStats2 instead of being added to the array, so Pool can count
    /// them once within the sum that the percentages raise.
    /// </summary>
    static EnumDictionary<Stat, float> SumZodiacRewards(int job, IEnumerable<TZodiac> zodiacs) =>
        StatSums.Of(zodiacs.SelectMany(zodiac => new (Stat, float)[]
        {
            (Stat.ADD_HP, GameData.ZODIAC?.GetZodiacAddStatValue(Stat.ADD_HP, job, zodiac.hp_upgraded_count) ?? 0),
            (Stat.ADD_MP, GameData.ZODIAC?.GetZodiacAddStatValue(Stat.ADD_MP, job, zodiac.mp_upgraded_count) ?? 0),
        }));

    /// <summary>
    /// The id is cast to a stat without a check; ApplyOptions ignores values outside its range.
    /// </summary>
    static void ApplyRolled(float[] stats, IEnumerable<TItemOption?> options) =>
        Apply(stats, options.OfType<TItemOption>().Select(option => ((Stat)option.data_id, option.value)));

    static void Apply(float[] stats, IEnumerable<(Stat, float)> bonuses) => ApplyOptions(stats, StatSums.Of(bonuses));
}
