/*
 * Fills one cell of the recipe view, either as a material with a have-and-need count or as an
 * outcome with a status text. Each public Show method goes through the private Show, which resets
 * the icon and both buttons, so a reused cell keeps nothing from its last use. Whatever differs is
 * therefore set after that call.
 */
using static Orvane.ResourceCraft;

namespace Orvane;

/// <summary>One of a recipe's materials, or one of the things that it may give.</summary>
public sealed class Popup_Craft_Part : Component
{
    readonly Thumb icon = null!;
    readonly Label txtStatus = null!, txtName = null!, txtCount = null!;
    readonly Button btnChange = null!, btnSelect = null!;

    public static Ink InkOf(ResultType type) => type switch
    {
        ResultType.FAIL => "bad",
        ResultType.GOOD => "good",
        ResultType.GREAT => "heirloom",
        _ => "quiet",
    };

    /// <param name="change">Null where the recipe takes nothing else in its place.</param>
    public void ShowMaterial(ResourceItem kind, int have, long need, Action? change)
    {
        Show(kind, have, "").SetDisable(have < need);
        txtCount.Text = MaterialCell.HaveAndNeed(have, need);
        Offer(btnChange, change);
    }

    /// <summary>Equipment counts only once the player has picked the piece that may be used up.</summary>
    public void ShowPiece(ResourceItem kind, TItem? piece, long need, Action select)
    {
        // A picked piece counts as one held, none as zero, so the cell stays disabled until a
        // piece is chosen.
        ShowMaterial(kind, piece == null ? 0 : 1, need, null);
        // Show has just rewritten the name, so the suffix does not pile up: a level 3 piece adds "
        // +3", and level 0 or no piece adds nothing.
        txtName.Text += piece?.level > 0 ? $" +{piece.level}" : "";
        Offer(btnSelect, select);
    }

    public void ShowOutcome(ResourceCraft.Result outcome, ResourceAddItem item)
    {
        // Only a failure carries its chance, with two decimals, such as (12.50%).
        string status = outcome.type switch
        {
            ResultType.FAIL => $"{"Craft_Status_Fail".L()} ({outcome.GetItemRatioAsPercent(item):f2}%)",
            ResultType.GREAT => "Craft_Status_Great".L(),
            _ => "Craft_Status_Good".L(),
        };
        Show(item.Data!, item.count, status).SetItemCount(item.count > 1 ? item.count : -1);
        txtStatus.Ink = InkOf(outcome.type);
    }

    static void Offer(Button button, Action? action)
    {
        button.SetActive(action != null);
        button.Click = action == null ? null : () => Shell.Click(action);
    }

    IThumbView Show(ResourceItem kind, int count, string status)
    {
        txtName.Text = kind.name;
        txtStatus.ShowUnlessEmpty(status);
        // Count and status exclude each other: an empty status, as materials pass, brings up the
        // count.
        txtCount.SetActive(status == "");
        Offer(btnChange, null);
        Offer(btnSelect, null);
        return icon.InitClear().SetFlag(Thumb.FlagType.DISABLE_TOOL_TIP).RefreshItem(kind).SetDisable(false)
            .SetOnClick(_ => Popup_Craft.Describe(kind.id, count));
    }
}
