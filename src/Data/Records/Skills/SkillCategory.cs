namespace Orvane;

/// <summary>The pages of the skill book.</summary>
public static class SkillCategory
{
    public const int BATTLE = 1;
    public const int TACTICS = 2;
    public const int ASSISTANT = 3;
    public const int ADVANCED = 4;
    public const int ZODIAC = 5;
}
