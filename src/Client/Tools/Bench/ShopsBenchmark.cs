/*
 * Times the first and later openings of three shop screens in one rig. The market, the shop items
 * and an answer to the receipts request are set up before the scene is entered and warmed up.
 */
namespace Orvane;

/// <summary>A merchant's shop, the premium shop and the exchange, for a player with 200 items, over the town.</summary>
public sealed class ShopsBenchmark : IBenchmark
{
    public string Name => "shops";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        SampleMarket.Open();
        ItemManager.Get().InitShopItems();
        FakeServer.Get().Answer((ShopProductReceipts _) => new ShopProductReceipts.Result());
        SampleScene.Enter();
        rig.WarmUp();

        var smith = Popup_NPCShopSample.Shop();
        (string What, Action Open)[] screens =
        [
            ("the exchange", Popup_ItemExchange.Show),
            ("the premium shop", () => Popup_CashShop.Show()),
            ("a merchant's shop", () => Popup_NPCShop.Show(smith)),
        ];
        // Each screen finishes all its openings before the next begins, and the array forces this
        // while the rig still exists.
        return [.. screens.SelectMany(one => rig.MeasureOpening(one.What, one.Open, () => Shell.HideAllPopups()))];
    }
}
