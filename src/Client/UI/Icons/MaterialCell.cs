namespace Orvane;

/// <summary>A material to choose: its icon, its name, and how many the player has of how many are needed.</summary>
public sealed class MaterialCell : Component
{
    public readonly Thumb thumb = null!;

    readonly Button button = null!;
    readonly Label desc = null!;
    readonly Image select = null!;

    /// <summary>As in "2/3", with what falls short in red.</summary>
    public static string HaveAndNeed(long have, long need) =>
        $"{$"{have}".FormatColor(((Ink)"bad").In(Tone.Parse("linen")), ignore: have >= need)}/{need}";

    public MaterialCell Show(PackItem need)
    {
        int have = MyPlayer.Get().CountHeld(need.id);
        thumb.SetFlag(Thumb.FlagType.BACK_BORDER).RefreshItem(need.id)
            .SetOnClick(_ => Describe(ToNetwork.GetFakeTItem(need.id, 0, 0)));
        desc.Text = $"{ItemRule.GetName(need.id)} ({HaveAndNeed(have, need.count)})";
        return this;
    }

    /// <summary>One particular item of the player's, with all that tells it from the others of its kind.</summary>
    public MaterialCell Show(TItem item, bool isUsable)
    {
        thumb.SetFlag(Thumb.FlagType.DISABLE_TOOL_TIP).ShowOwned(item, isWorn: MyPlayer.Get()?.IsEquipped(item.id) == true)
            .SetDisable(!isUsable)
            .SetOnClick(_ => Describe(item));
        desc.Text = ItemRule.GetName(item.data_id) + (item.level > 0 ? $" +{item.level}" : "");
        return this;
    }

    /// <param name="choose">Null if it cannot be chosen.</param>
    public void Offer(bool isChosen, Action? choose)
    {
        select.SetActive(isChosen);
        button.Chosen = isChosen;
        button.Interactable = choose != null;
        button.Click = choose == null ? null : () => Shell.Click(choose);
    }

    static void Describe(TItem item)
    {
        Shell.PlayClick();
        Panel_ToolTip.Get()?.Show(item, toolTipType: ToolTipButton.TYPE.ITEM, showCompare: false);
    }
}
