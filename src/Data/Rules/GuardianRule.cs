namespace Orvane;

/// <summary>Which skills a guardian teaches, and when.</summary>
public static class GuardianRule
{
    /// <summary>The steps of a guardian's skills, in the order in which they come.</summary>
    public static List<Step> StepsOf(Zodiac.Type guardian) =>
    [
        .. ResourceManager.Get().GetSkillsByTag(TagOf(guardian))
            .OrderBy(skill => skill.zodiacLevelLimit.Get(0, 0))
            .SelectMany(skill => skill.zodiacLevelLimit.entries.Select(entry =>
                new Step(skill, ConditionValue<int>.GetLevel(entry.Key) + 1, entry.Value))),
    ];

    /// <summary>What the guardian has taught last; null before the first step.</summary>
    public static Step? GetZodiacSkillandLevel(Zodiac.Type guardian, int zodiacLevel) => StepsOf(guardian)
        .TakeWhile(step => step.NeededLevel <= zodiacLevel)
        .Aggregate((Step?)null, (last, step) => step.NeededLevel >= (last?.NeededLevel ?? 0) ? step : last);

    /// <summary>What it will teach next; null when it has taught everything.</summary>
    public static Step? GetNextZodiacSkillandLevel(Zodiac.Type guardian, int zodiacLevel) =>
        StepsOf(guardian).Find(step => step.NeededLevel > zodiacLevel);

    static ResourceTag TagOf(Zodiac.Type guardian) => guardian switch
    {
        Zodiac.Type.WHITE_TIGER => ResourceTag.SKILL_WHITE_TIGER,
        Zodiac.Type.BLUE_DRAGON => ResourceTag.SKILL_BLUE_DRAGON,
        Zodiac.Type.BLACK_TURTLE => ResourceTag.SKILL_BLACK_TURTLE,
        _ => ResourceTag.SKILL_RED_BIRD,
    };

    /// <param name="Level">The level that the skill rises to.</param>
    /// <param name="NeededLevel">The guardian's.</param>
    public sealed record Step(ResourceSkill Skill, int Level, int NeededLevel);
}
