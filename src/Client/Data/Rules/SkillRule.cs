/*
 * Tells whether the local player can raise a skill by one level, ordinary or extra, and answers
 * with a status code. Both public checks test the skill and the player first, then points or
 * experience and levels, and return at the first failure, so the order of the tests decides which
 * reason is given. Both end in CheckCost, which weighs money before materials.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>Whether the player can learn a skill's next level: a success, or the first reason against it.</summary>
public static partial class SkillRule
{
    public static int GetLearnable(ResourceSkill? resSkill)
    {
        if (resSkill == null)
            return BAD_REQUEST;
        if (resSkill.userType != ResourceSkill.UserType.PLAYER)
            return NOT_FOUND_GAME_DATA;
        if (MyPlayer.Get() is not { } player || player.GetJob() < Job.WARRIOR
            || !Job.IsMatchingJob(player.GetJob(), resSkill.job))
            return BAD_REQUEST;

        // A skill not yet learned counts as level 0. The limits, price and materials are looked up
        // by the current level, so a step from 2 to 3 asks for entry 2.
        var level = player.GetTSkillByDataID(resSkill.id)?.level ?? 0;
        // A skill that costs no points can be learned with none left.
        if (player.GetSkillPoint() <= 0 && resSkill.skillPoints > 0)
            return NOT_ENOUGH_POINT;
        if (level >= resSkill.maxLevel)
            return ALREADY_MAX_LEVEL;
        if (player.GetPlayerLevel() < resSkill.levelLimit.Get(level) || player.GetJobLevel() < resSkill.jobLevelLimit.Get(level))
            return NOT_ENOUGH_LEVEL;
        return CheckCost(player, resSkill.price.Get(level), resSkill.GetMaterial(player.gs_zodiacType, level));
    }

    /// <summary>The extra levels begin where the ordinary ones end.</summary>
    public static int GetLearnableExtraSkill(ResourceSkill? resSkill)
    {
        if (resSkill == null || MyPlayer.Get() is not { } player)
            return BAD_REQUEST;
        // Not learned, ordinary levels unfinished and character level too low all give the same
        // LOW_LEVEL.
        if (player.GetTSkillByDataID(resSkill.id) is not { extra_level: var level } learned
            || player.GetPlayerLevel() < resSkill.extraLevelLimit.Get(level) || learned.level < resSkill.maxLevel)
            return LOW_LEVEL;
        if (learned.extra_exp < resSkill.extraExperience.Get(level))
            return LOW_EXTRA_SKILL_EXP;
        return CheckCost(player, resSkill.extraPrice.Get(level), resSkill.extraMaterials.GetValueOrDefault(level));
    }

    static int CheckCost(MyPlayer player, int price, ResourceSkill.Material? material)
    {
        if (!player.CheckAffordGameMoneyPrice(price, showAlert: false))
            return NOT_ENOUGH_GAME_MONEY;
        var isShort = material?.items.Any(item =>
            player.GetCountBagItemsByDataID(ItemIDs.GAME_BAG, item.dataID, withEquiped: true, checkUntilAt: true) < item.count);
        // Without a material entry isShort is null, which is not true, so only the money counts.
        return isShort == true ? NOT_ENOUGH_MATERIAL : SUCCESS;
    }
}
