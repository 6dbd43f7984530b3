/*
 * Lists the materials from a finished decompose, worked out again by Salvage.Of from the items
 * taken apart. Initialize stores them, Refresh draws them, and the base class triggers the effect.
 */
namespace Orvane;

/// <summary>Shows the materials that taking items apart has given.</summary>
public sealed class Popup_DecomposeResult : WorkshopResult
{
    readonly ObjectPoolManager pooler_Decompose = null!;

    List<TItem> _decomposeResultItems = [];

    /// <param name="items">What was taken apart.</param>
    public void Initialize(List<TItem> items)
    {
        // With no salvage to show, the popup hides itself instead of standing empty.
        if (Salvage.Of(items) is { } salvage)
            _decomposeResultItems = salvage.Items;
        else
            Hide();
    }

    public override void Refresh()
    {
        pooler_Decompose.Show(_decomposeResultItems, (material, cell) =>
        {
            cell.Get<Thumb>("Thumb")!.ShowReward(new() { data_id = material.data_id });
            cell.Get<Label>("Desc")!.Text = NotationRule.ItemNotation(material.data_id, material.count);
        });
    }

    protected override void Celebrate() => PlayEffect("Craft_Success");
}
