namespace Orvane;

/// <summary>The skill rules, asked about the local player.</summary>
public static class LocalSkillRule
{
    extension(SkillRule)
    {
        public static int GetLearnable(ResourceSkill? resSkill) => SkillRule.GetLearnable(MyPlayer.State, resSkill);

        public static int GetLearnableExtraSkill(ResourceSkill? resSkill) =>
            SkillRule.GetLearnableExtraSkill(MyPlayer.State, resSkill);
    }
}
