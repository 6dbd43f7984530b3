/*
 * Draws one rank of a chain from the skill's data and what the player has learned of it, and hands
 * clicks back through the callback given to Show. The row reads SkillID later to move the
 * selection mark without drawing the cell again.
 */
namespace Orvane;

/// <summary>One skill in a <see cref="SkillChainRow"/>, with its level and an arrow to the next rank.</summary>
public sealed class SkillRankCell : Component
{
    public readonly Thumb thumb = null!;

    readonly Label level = null!;
    readonly SceneObject extra = null!, extraSelect = null!, arrow = null!;

    public long SkillID { get; private set; }

    public void Show(ResourceSkill skill, MyPlayer player, bool isLast, Action pick)
    {
        var learned = player.GetTSkillByDataID(skill.id);
        SkillID = skill.id;
        level.Text = $"{learned?.level ?? 0}/{skill.maxLevel}";
        // A skill that is not learned gives null here, and null > 0 is false, so the badge stays
        // hidden.
        extra.SetActive(skill.extraMaxLevel > 0 && learned?.extra_level > 0);
        extraSelect.SetActive(skill.id == player.GetExtraSkillID());
        arrow.SetActive(!isLast);
        thumb.InitClear()
            .SetFlag(Thumb.FlagType.POPUP_SKILL)
            .RefreshSkill(skill, player.gs_zodiacType, learned?.priority ?? 0)
            .SetGray(learned == null ? 1 : 0)
            .SetNew(!skill.IsGuardianSkill && MyPlayer.IsWithinReach(skill))
            .SetOnClick(_ => pick());
    }
}
