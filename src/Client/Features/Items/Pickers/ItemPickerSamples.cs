/*
 * Fills the item pickers with fixed entries and no callbacks. The material and equipment samples
 * log a sample player in; the sale sample only has SamplePlayer make its stack.
 */
namespace Orvane;

sealed class Popup_SelectMaterialSample : Sample<Popup_SelectMaterial>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_SelectMaterial screen) =>
        screen.Initialize([new(40006, count: 3), new(40013, count: 500), new(40007, count: 2)], onClose: null);
}

sealed class Popup_SelectEquipItemSample : Sample<Popup_SelectEquipItem>
{
    public override void Prepare() => SamplePlayer.LogIn();

    /// <summary>
    /// The predicate holds for level 2 and fails for level 3.
    /// </summary>
    protected override void Fill(Popup_SelectEquipItem screen) =>
        screen.Initialize([new(10021, count: 1), new(10012, count: 1)], onSelect: null, static item => item.level < 3);
}

sealed class Popup_SellItemSample : Sample<Popup_SellItem>
{
    protected override void Fill(Popup_SellItem screen) => screen.Initialize(SamplePlayer.NewItem(40001, 12), callback: null);
}

/// <summary>
/// Overrides nothing, so this dialog is given no entries here.
/// </summary>
sealed class Popup_SellItemSelectorSample : Sample<Popup_SellItemSelector>;
