/*
 * Fills one scroll of sections from a product and hides those that have nothing to show. Show is
 * the way in from a button; Initialize does the filling, and takes the limit from the shop entry
 * and the rest from its product.
 */
namespace Orvane;

/// <summary>All about one product: its description, its contents, the small print and its limit.</summary>
public sealed class Popup_BuyCashItemInfo : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly SceneObject descSection = null!, itemsSection = null!, oddsSection = null!, limitSection = null!;
    readonly Label descText = null!, descDetailText = null!, limitText = null!;
    readonly ProductContents items = null!, odds = null!;

    /// <summary>What a help button does.</summary>
    public static void Show(ShopItemData? shopItemData)
    {
        // The click sounds even if there is no product to open.
        Shell.PlayClick();
        if (shopItemData != null)
            Shell.ShowPopup<Popup_BuyCashItemInfo>().Initialize(shopItemData);
    }

    public void Initialize(ShopItemData shopItemData)
    {
        var product = shopItemData.resShopItem;
        header.SetHeaderText(product.name);
        descSection.SetActive(!string.IsNullOrEmpty(product.desc));
        descText.Text = product.desc ?? "";
        itemsSection.SetActive(product.totalAddItems.Count > 0);
        items.Show(product);
        // Chances exist only for a main item that is a gacha. Anything else gives an empty list,
        // which hides the odds section below.
        var outcomes = product.mainItem is { } box && ItemRule.IsGacha(box) ? DrawRule.ChancesOf(box) : [];
        oddsSection.SetActive(outcomes.Count > 0);
        odds.ShowOdds(outcomes);
        descDetailText.ShowUnlessEmpty(product.decsDetail);

        var info = shopItemData.GetLimitInfo();
        limitSection.SetActive(info.isLimited);
        limitText.Text = shopItemData.GetLimitText(info);
    }
}
