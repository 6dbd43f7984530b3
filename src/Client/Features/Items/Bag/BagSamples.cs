/*
 * Previews the bag on four of its tabs and the popup that extends its capacity. Each bag sample
 * only passes a tab number to BagSample, which opens the panel and selects it.
 */
using static Orvane.Constants;

namespace Orvane;

abstract class BagSample(int tab) : SceneSample<Panel_Items_Bag_2>
{
    protected override void Fill(Panel_Items_Bag_2 screen)
    {
        // Without animation the panel stands in its final place at once instead of being caught
        // mid-slide.
        screen.Show(true, animated: false);
        screen.tabCategory!.SetCurrentIndex(tab);
    }
}

sealed class Panel_Items_Bag_2Sample() : BagSample(FilterCategoryType.ARMOR_ACCESSORY);

sealed class Panel_Items_Bag_2SuppliesSample() : BagSample(FilterCategoryType.CONSUMABLE);

sealed class Panel_Items_Bag_2PetsSample() : BagSample(FilterCategoryType.PET);

sealed class Panel_Items_Bag_2CostumesSample() : BagSample(FilterCategoryType.EXTERIOR);

sealed class Popup_ExtendCapacitySample : Sample<Popup_ExtendCapacity>
{
    /// <summary>
    /// Starts the bag at level 1, before the popup is filled.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn(static login => login.player!.gameBag!.level = 1);

    protected override void Fill(Popup_ExtendCapacity screen)
    {
        screen.txtDesc.Text = "Popup_ExtendCapacity_BagDesc".L();
        screen.txtEtcDesc.Text = "Popup_ExtendCapacity_BagEtcDesc".L();
        screen.Initialize(ItemIDs.GAME_BAG, callback: null, maxCount: 4);
        // Follows Initialize, which sets up the item and the maximum of 4 that the count belongs
        // to.
        screen.AddCount(1);
    }
}
