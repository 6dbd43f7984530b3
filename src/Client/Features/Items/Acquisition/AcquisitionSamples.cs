/*
 * Previews the acquisition popup for a logged-in sample player, on the tab it picks itself and, in
 * the derived sample, on the crafting tab.
 */
namespace Orvane;

class Popup_ItemAcquisitionSample : Sample<Popup_ItemAcquisition>
{
    /// <summary>It is had in all five ways.</summary>
    const int HealingPotion = 30002;

    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_ItemAcquisition screen) => screen.Initialize(HealingPotion);
}

sealed class Popup_ItemAcquisitionRecipeSample : Popup_ItemAcquisitionSample
{
    protected override void Fill(Popup_ItemAcquisition screen)
    {
        base.Fill(screen);
        // Comes after the base call, because Initialize itself selects the first tab that has
        // sources.
        screen.Object.GetInChildren<UITabManager>()!.SetCurrentIndex((int)Popup_ItemAcquisition.AcquisitionTab.TAB_CRAFT);
    }
}
