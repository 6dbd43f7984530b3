/*
 * Fills the two count dialogs with fixed items and limits, and with no callback to receive an
 * answer.
 */
namespace Orvane;

sealed class Popup_ItemCountSample : Sample<Popup_ItemCount>
{
    protected override void Fill(Popup_ItemCount screen)
    {
        screen.Initialize(Popup_ItemCount.Type.BUY_ITEM, ResourceItem.Get(30002)!, price: 40, callback: null, maxCount: 99);
        // Has to follow Initialize, which sets the stepper up afresh. At 40 each, 30 cost 1200.
        screen.SetCount(30);
    }
}

sealed class Popup_ItemCount2Sample : Sample<Popup_ItemCount2>
{
    protected override void Fill(Popup_ItemCount2 screen)
    {
        var egg = ResourceItem.Get(40015)!;
        screen.Initialize("Item_Use_Multiple_At_Once".L(), egg, "How_Many_Use_Items".L(egg.name), 1, 12, callback: null);
    }
}
