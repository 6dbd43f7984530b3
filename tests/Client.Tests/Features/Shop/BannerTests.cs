/*
 * Checks when the picture of a shop banner can be pressed. Each test parses a small product from
 * XML, refreshes a cell with it and reads whether btnBanner is focusable, which stands for leading
 * somewhere.
 */
namespace Orvane.Tests;

public sealed class BannerTests : ScreenTest
{
    /// <summary>
    /// A web banner leads to its address and a page banner to a product that the shop knows: 201
    /// works and 1 does not. A purchase event leads nowhere from the picture, even with the valid
    /// product 201.
    /// </summary>
    [Theory]
    [InlineData("Event='WEB' WEB='https://orvane.example/news'", true)]
    [InlineData("Event='PAGE' ShopItemID='201'", true)]
    [InlineData("Event='PAGE' ShopItemID='1'", false)]
    [InlineData("Event='BUY' ShopItemID='201'", false)]
    public void ThePictureLeadsToAProductOrToAPageOfTheWeb(string banner, bool leads)
    {
        var product = new ResourceShopProduct(new SmartXmlNode(
            TXMLElement.Parse($"<I ID='900001'><UIType>BUY_BANNER_21</UIType><Banner {banner} /></I>")));
        var cell = Build<Popup_CashShop_Cell_BuyBanner>("<Popup_CashShop_Cell_BuyBanner width='300' height='200' />");

        cell.Refresh(new ShopItemData(product));

        Assert.Equal(leads, cell.Object.Find("btnBanner")!.Get<Button>()!.Focusable);
    }

    [Theory]
    [InlineData("Event='WEB' WEB='https://orvane.example/news'", true)]
    [InlineData("Event='BUY' ShopItemID='201'", false)]
    public void WhereThereIsNothingToBuyATallPictureIsTheButton(string banner, bool reacts)
    {
        // The banner asks for a button in both cases, so the kind of event alone decides whether
        // the picture reacts.
        var product = new ResourceShopProduct(new SmartXmlNode(
            TXMLElement.Parse($"<I ID='900001'><UIType>TALL_BANNER_12</UIType><Banner UseButton='true' {banner} /></I>")));
        var cell = Build<Popup_CashShop_Cell_TallBanner>("<Popup_CashShop_Cell_TallBanner width='150' height='400' />");

        cell.Refresh(new ShopItemData(product));

        Assert.Equal(reacts, cell.Object.Find("btnBanner")!.Get<Button>()!.Focusable);
    }
}
