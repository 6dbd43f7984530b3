/*
 * Fills in the icon, name and description of one set, whose text key is built from its item id.
 */
namespace Orvane;

/// <summary>Tells what one of the farmer's sets is.</summary>
[Unused]
public sealed class Popup_FarmerSetDesc : UIPopup
{
    readonly Image imgIcon = null!;
    readonly Label txtTitle = null!, txtDetails = null!;

    public void Initialize(long itemID)
    {
        // An id below 1 or without a resource leaves the icon and labels as they are.
        if (itemID < 1 || ResourceItem.Get(itemID) is not { } set)
            return;
        imgIcon.Sprite = set.sprite.Get();
        txtTitle.Text = set.name ?? "";
        txtDetails.Text = $"Popup_FarmerSet_Desc_{itemID}".L();
    }
}
