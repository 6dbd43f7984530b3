namespace Orvane;

/// <summary>How one item is presented wherever it is the subject: its title, and its icon with all marks.</summary>
public static class ItemLooks
{
    static readonly string[] GradeRoles = ["plain", "fine", "rare", "grand", "heirloom", "bad"];

    public static Ink InkOfGrade(int grade) => GradeRoles[Math.Clamp(grade, ItemGrade.NORMAL, ItemGrade.LAST)];

    /// <summary>Rich text: the name in its grade's colour, the upgrade level, and whether it is bound to its owner.</summary>
    /// <param name="tone">That of the ground that the text stands on.</param>
    public static string GetTitle(this TItem item, string tone = "linen", bool withGrade = false)
    {
        if (item.GetData() is not { } data)
            return "";
        string name = withGrade ? $"{item.GetGradeText(withSquareBracket: true)} {data.name}" : data.name;
        string title = Paint(name, InkOfGrade(data.minGrade));
        if (ItemRule.IsPet(data))
            return title;
        if (item.level >= 1)
            title += Paint($" +{item.level}", "good");
        string bound = ItemRule.GetNameByCanTrade(item)[data.name.Length..].Trim();
        return bound == "" ? title : $"{title} <size=12.5>{Paint(bound, "quiet")}</size>";

        string Paint(string text, Ink ink) => text.FormatColor(ink.In(Tone.Parse(tone)));
    }

    /// <summary>The item with the marks of its state, as far as the icon's options allow them.</summary>
    public static IThumbView ShowOwned(this IThumbView thumb, TItem item, bool isWorn) => thumb
        .InitClear()
        .RefreshItem(item)
        .SetBackground(Thumb.GetBackTypeByData(item.GetData()))
        .SetItemLevel(item.level, hasUpgradeDurability: item.up_durability > 0)
        .SetSealed(item.@sealed)
        .SetTrade(ItemRule.CanTrade(item))
        .SetTradeImg(ItemRule.CanRegisterForExchange(item))
        .SetEquip(isWorn);
}
