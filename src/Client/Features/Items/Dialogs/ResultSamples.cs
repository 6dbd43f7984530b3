using static Orvane.ToNetwork;

namespace Orvane;

sealed class Popup_UseBundleItemResultSample : Sample<Popup_UseBundleItemResult>
{
    protected override void Fill(Popup_UseBundleItemResult screen) => screen.Initialize(
        "BundleItem_Use_Result".L(), "Check_Item_In_The_Bag".L(), 40015, "", 5,
        [GetFakeTItem(30002, 0, 2), GetFakeTItem(40008, 0, 1), GetFakeTItem(30002, 0, 4), GetFakeTItem(25000, 0, 1)]);
}
