/*
 * Decides whether a skill can be learned by running checks in a fixed order and returning the code
 * of the first that fails, so their order picks the reason that is reported. GetLearnable handles
 * the ordinary levels and GetLearnableExtraSkill the extra ones. Both end in CheckCost, which
 * looks at gold before materials.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>Whether a player can learn a skill's next level: a success, or the first reason against it.</summary>
public static partial class SkillRule
{
    public static int GetLearnable(IPlayerState? player, ResourceSkill? resSkill)
    {
        if (resSkill == null)
            return BAD_REQUEST;
        if (resSkill.userType != ResourceSkill.UserType.PLAYER)
            return NOT_FOUND_GAME_DATA;
        if (player == null || player.JobID < Job.WARRIOR || !Job.IsMatchingJob(player.JobID, resSkill.job))
            return BAD_REQUEST;

        // An unlearned skill counts as level 0. The tables below are asked with the current level,
        // so 0 gets the needs of the first level and 3 those of the step from 3 to 4.
        int level = player.FindSkill(resSkill.id)?.level ?? 0;
        if (player.Record.@private?.skill_point is not > 0 && resSkill.skillPoints > 0)
            return NOT_ENOUGH_POINT;
        if (level >= resSkill.maxLevel)
            return ALREADY_MAX_LEVEL;
        if (player.Level < resSkill.levelLimit.Get(level) || player.JobLevel < resSkill.jobLevelLimit.Get(level))
            return NOT_ENOUGH_LEVEL;
        return CheckCost(player, resSkill.price.Get(level), resSkill.GetMaterial(player.Sign, level));
    }

    /// <summary>The extra levels begin where the ordinary ones end.</summary>
    public static int GetLearnableExtraSkill(IPlayerState? player, ResourceSkill? resSkill)
    {
        if (resSkill == null || player == null)
            return BAD_REQUEST;
        // An unlearned skill fails the pattern first, so the tests after it can rely on level and
        // learned.
        if (player.FindSkill(resSkill.id) is not { extra_level: var level } learned
            || player.Level < resSkill.extraLevelLimit.Get(level) || learned.level < resSkill.maxLevel)
            return LOW_LEVEL;
        if (learned.extra_exp < resSkill.extraExperience.Get(level))
            return LOW_EXTRA_SKILL_EXP;
        return CheckCost(player, resSkill.extraPrice.Get(level), resSkill.extraMaterials.GetValueOrDefault(level));
    }

    static int CheckCost(IPlayerState player, int price, ResourceSkill.Material? material)
    {
        if (price > 0 && (player.Record.currency?.gold ?? 0) < price)
            return NOT_ENOUGH_GAME_MONEY;
        // Stays null without a material entry, which passes; otherwise one item in short supply is
        // enough to fail.
        bool? isShort = material?.items.Any(item => player.CountItems(ItemIDs.GAME_BAG, item.dataID) < item.count);
        return isShort == true ? NOT_ENOUGH_MATERIAL : SUCCESS;
    }
}
