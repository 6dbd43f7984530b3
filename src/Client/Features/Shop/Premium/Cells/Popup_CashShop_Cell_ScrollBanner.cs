/*
 * Shows an entry's banners as pages to turn; Refresh creates faces when there are too few and
 * reuses them for later entries.
 */
namespace Orvane;

/// <summary>A large cell whose banners are pages to turn. A page leads to a product or to a web page.</summary>
public sealed class Popup_CashShop_Cell_ScrollBanner : Popup_CashShop_Cell
{
    readonly UIPageView pages = null!;
    readonly Template page = null!;
    readonly List<BannerFace> faces = [];

    public override void Refresh(ShopItemData? shopItemData)
    {
        // Compared before base.Refresh, while Entry is still the former one. Drawing the same
        // entry again keeps the page that the player turned to.
        if (shopItemData != Entry)
            pages.selected = 0;
        base.Refresh(shopItemData);
        var banners = BannersIf(ResourceShopProduct.UIType.SCROLL_BANNER_32);
        int count = Math.Max(banners.Count, 1);
        while (faces.Count < count)
        {
            faces.Add(page.Create<BannerFace>(Object));
            pages.AddGraphic(faces[^1].Object);
        }

        foreach (var (index, face) in faces.Index())
        {
            var banner = banners.ElementAtOrDefault(index);
            bool leads = banner?.eventType is BannerInfo.EventType.PAGE or BannerInfo.EventType.WEB;
            // Faces are not removed: with 3 made earlier and 2 banners now, the third is hidden.
            face.SetActive(index < count);
            face.Show(PictureOf(banner?.sprite), banner?.ResShopItem ?? Entry?.resShopItem, leads);
            face.click = () => _popup_shop?.Open(banner!);
        }
        pages.Horizontal = count > 1;
        pages.Refresh();
    }
}
