/*
 * Numbers the grades without gaps from NORMAL to LAST, so one range check validates a grade and
 * its number completes the key of its text.
 */
namespace Orvane;

/// <summary>How rare an item is.</summary>
public static class ItemGrade
{
    public const int NONE = -1;
    public const int NORMAL = 0;
    public const int RARE = 1;
    public const int EPIC = 2;
    public const int UNIQUE = 3;
    public const int LEGENDARY = 4;
    public const int MYTH = 5;
    /// <summary>
    /// Raising it widens IsValid and the cap array that ResourceItem.ReadLevelCaps fills.
    /// </summary>
    public const int LAST = MYTH;

    public static bool IsValid(int grade) => grade is >= NORMAL and <= LAST;

    public static string GetGradeText(int grade, bool withSquareBracket = false)
    {
        if (!IsValid(grade))
            return "";
        string text = $"ItemGrade_{grade}".L();
        return withSquareBracket ? $"[{text}]" : text;
    }
}
