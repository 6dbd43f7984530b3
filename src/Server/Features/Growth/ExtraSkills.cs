/*
 * Counts the use of a fully levelled skill towards its next extra level, sells that level, and
 * records which extra skill the player has chosen. Practise and Upgrade work on the same learned
 * skill: the first fills extra_exp up to what the present extra level asks for, the second takes
 * the price, raises extra_level and empties the count.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The extra levels of a skill, which begin where its ordinary ones end and are earned by using it.</summary>
static class ExtraSkills
{
    public static void Practise(Player player, ResourceSkill skill, TSkill learned)
    {
        // Use beyond a full bar is dropped, not carried over: with 10 asked for, the tenth use
        // counts and the eleventh does nothing until Upgrade sets the count back to 0.
        if (learned.level < skill.maxLevel || learned.extra_level >= skill.extraMaxLevel
            || learned.extra_exp >= skill.extraExperience.Get(learned.extra_level))
            return;

        learned.extra_exp++;
        player.Send(new UpdateExtraSkillExp { skill_data_id = skill.id, extra_exp = learned.extra_exp });
    }

    [Handles]
    static UpgradeExtraSkill.Result Upgrade(Player player, UpgradeExtraSkill request)
    {
        var skill = ResourceSkill.Get(request.skill_data_id);
        if (SkillRule.GetLearnableExtraSkill(player, skill) is var unfit and not SUCCESS)
            return new() { status = unfit };

        var learned = player.FindSkill(skill!.id)!;
        int level = learned.extra_level;
        if (level >= skill.extraMaxLevel)
            return new() { status = ALREADY_MAX_LEVEL };

        // The tables are read at the level being left, so entry 0 prices the first extra level. A
        // level without a materials entry costs gold alone.
        var price = SkillLearning.PriceOf(player, skill.extraPrice.Get(level), skill.extraMaterials.GetValueOrDefault(level));
        if (price.Commit() is var unpaid and not SUCCESS)
            return new() { status = unpaid };

        learned.extra_level++;
        learned.extra_exp = 0;
        player.Send(new SkillUpdated { skill = learned });
        return new();
    }

    /// <summary>0 chooses none.</summary>
    [Handles]
    static SetExtraSkill.Result Choose(Player player, SetExtraSkill request)
    {
        // The pattern also fails on null, so a skill that was never learned is refused just like
        // one without an extra level.
        if (request.skill_data_id != 0 && player.FindSkill(request.skill_data_id) is not { extra_level: > 0 })
            return new() { status = LOW_LEVEL };

        player.Record.@private!.extra_skill_id = request.skill_data_id;
        player.SendRecord(RecordParts.Private);
        player.Announce();
        return new();
    }
}
