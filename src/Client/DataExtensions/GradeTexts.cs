/*
 * Builds item names and grade labels, on request in the colour of the grade. GetGradeColorText
 * writes the colour tag from a plain grade number, while the extensions on TItem get the grade
 * from ItemRule and finish in InGradeColor.
 */
namespace Orvane;

/// <summary>Names of items with their grade, in the grade's colour.</summary>
public static class GradeTexts
{
    extension(ItemRule)
    {
        public static string? GetGradeColorText(string? text, int grade)
        {
            if (string.IsNullOrEmpty(text))
                return null;
            // A grade outside NORMAL to LAST takes the colour of the nearer end instead of
            // indexing past the range.
            var color = GlobalData.Get().gradeColor[Math.Clamp(grade, ItemGrade.NORMAL, ItemGrade.LAST)];
            return $"<color=#{color.ToHex(withAlpha: true)}>{text}</color>";
        }
    }

    /// <summary>
    /// Short form for call chains; null or empty text gives null.
    /// </summary>
    public static string? G(this string? text, int grade) => ItemRule.GetGradeColorText(text, grade);

    public static string GetGradeText(this TItem item, bool withSquareBracket = false, bool withColor = false) =>
        InGradeColor(ItemGrade.GetGradeText(ItemRule.GetGrade(item), withSquareBracket), item, withColor);

    public static string GetName(this TItem item, bool withGrade = false, bool withColor = false)
    {
        if (item.GetData() == null)
            return "";
        // The grade is put before the name ahead of the colouring, so both get the same colour.
        string grade = withGrade ? item.GetGradeText(withSquareBracket: true) : "";
        return InGradeColor(grade + ItemRule.GetNameByCanTrade(item), item, withColor);
    }

    static string InGradeColor(string text, TItem item, bool withColor) =>
        withColor ? Utility.FormatColor(text, GlobalData.Get().GetGradeColor(ItemRule.GetGrade(item))) : text;
}
