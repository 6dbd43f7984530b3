namespace Orvane;

/// <summary>How the workshop's screens draw a grade, the item that is worked on, and a price.</summary>
static class AdvanceLooks
{
    public static void ShowGrade(this Label label, int grade)
    {
        label.Text = ItemGrade.GetGradeText(grade);
        label.Ink = ItemLooks.InkOfGrade(grade);
    }

    /// <summary>A click describes the item, without buttons that act on it.</summary>
    /// <param name="mine">The tooltip also compares it with what is worn.</param>
    public static void ShowSubject(this Thumb thumb, TItem? item, bool mine = false)
    {
        if (item == null)
            thumb.InitClear().RefreshEmpty().SetOnClick(null);
        else
            thumb.SetFlag(Thumb.FlagType.TOOL_TIP).ShowOwned(item, MyPlayer.Get()?.IsEquipped(item.id) == true)
                .SetOnClick(_ => Panel_ToolTip.Get()?.Show(item, mine, showCompare: mine));
    }

    /// <param name="gold">Null for no price at all.</param>
    public static void ShowPrice(this CostButton button, long? gold, bool isEnabled) => button
        .SetPrice(Currency.GOLD, gold ?? 0)
        .SetShowCost(gold != null)
        .SetInteractable(isEnabled);
}
