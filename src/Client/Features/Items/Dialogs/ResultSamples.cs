/*
 * Fills the result and item dialogs with fixed data for previews. Each sample passes its values
 * straight to the screen's own Initialize, Add or Init; only the seal dialog's sample logs a
 * player in first.
 */
using static Orvane.ToNetwork;

namespace Orvane;

sealed class Popup_UseBundleItemResultSample : Sample<Popup_UseBundleItemResult>
{
    /// <summary>
    /// The two entries of 30002 differ only in count, so they merge into one row of 6, and four
    /// items give three rows.
    /// </summary>
    protected override void Fill(Popup_UseBundleItemResult screen) => screen.Initialize(
        "BundleItem_Use_Result".L(), "Check_Item_In_The_Bag".L(), 40015, "", 5,
        [GetFakeTItem(30002, 0, 2), GetFakeTItem(40008, 0, 1), GetFakeTItem(30002, 0, 4), GetFakeTItem(25000, 0, 1)]);
}

sealed class Popup_GachaResultSample : Sample<Popup_GachaResult>
{
    /// <summary>
    /// Holds 30002 twice; both are passed on as separate results.
    /// </summary>
    static readonly int[] Drawn = [30002, 40008, 25000, 32001, 32002, 32011, 30012, 40015, 51002, 32021, 30002];

    /// <summary>
    /// Counts run 1, 2, 3 and start over, so the eleventh result, with i = 10, gets 1 + 10 % 3 = 2.
    /// </summary>
    protected override void Fill(Popup_GachaResult screen) => screen.Initialize(
        [.. Drawn.Select(static (dataID, i) => new TBuyShopResultItem { data_id = dataID, count = 1 + i % 3 })],
        ItemRule.GetName(40015), "Check_Item_In_The_Bag".L());
}

sealed class Popup_Alert_GetItemSample : Sample<Popup_Alert_GetItem>
{
    /// <summary>
    /// The type matters, because Add ignores alerts of other types.
    /// </summary>
    protected override void Fill(Popup_Alert_GetItem screen) => screen.Add(
        new Alert { type = Constants.Alert.GET_ITEM, itemDataID = 40008, itemGrade = 2, itemCount = 3 }, UIPopup.ORDER.UI_NORMAL);
}

sealed class Popup_Alert_SealSample : Sample<Popup_Alert_Seal>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_Alert_Seal screen)
    {
        var ring = SamplePlayer.NewItem(25000);
        // Set before Initialize, which writes the number into its text.
        ring.seal_available_count = 3;
        screen.Initialize(ring, callback: null);
    }
}

sealed class Popup_AutoEquipItemSample : Sample<Popup_AutoEquipItem>
{
    protected override void Fill(Popup_AutoEquipItem screen) => screen.Init(SamplePlayer.NewItem(10021));
}

sealed class Popup_FarmerSetDescSample : Sample<Popup_FarmerSetDesc>
{
    protected override void Fill(Popup_FarmerSetDesc screen) => screen.Initialize(33001);
}
