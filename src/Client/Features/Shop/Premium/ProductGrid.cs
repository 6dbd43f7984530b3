using static Orvane.ResourceShopProduct.UIType;

namespace Orvane;

/// <summary>The cells and banners of one category on a grid of equal slots, which scrolls the long way.</summary>
public sealed class ProductGrid : ScrollView
{
    /// <summary>A slot's width in landscape and its height in portrait. Its other side shares the view.</summary>
    readonly float slotLength = 0;

    readonly float slotGap = 0;

    /// <summary>Room around the slots, for their shadows and the bar.</summary>
    readonly Edges rim = default;

    readonly SceneObject slots = null!;
    readonly Label whenEmpty = null!;
    readonly List<Popup_CashShop_Cell> spare = [];
    readonly List<(Popup_CashShop_Cell Cell, int X, int Y)> placed = [];
    Popup_CashShop_Cell? wanted;
    (int Key, bool IsLandscape)? shown;
    float arrangedAcross;
    int length;

    static bool IsLandscape => SuperLayoutElement.landscape;

    float Across => IsLandscape ? Rect.Height - rim.Sum.Y : slots.Rect.Width - rim.Sum.X;

    /// <summary>Showing the same category again keeps the place.</summary>
    public void Show(Popup_CashShop? shop, int key, IEnumerable<ShopItemData> entries)
    {
        spare.InsertRange(0, placed.Select(static place => place.Cell));
        placed.Clear();
        var plan = new SlotPlan(IsLandscape);
        foreach (var entry in entries)
        {
            if (TakeCell(entry.resShopItem.uiType) is not { } cell)
                continue;
            var (columns, rows, _) = entry.resShopItem.GetPosSizeAndCount();
            var (x, y) = plan.Place(columns, rows);
            cell.Object.SiblingIndex = placed.Count;
            cell.Init(shop);
            cell.Refresh(entry);
            cell.SetActive(true);
            placed.Add((cell, x, y));
        }
        spare.ForEach(static cell => cell.SetActive(false));
        whenEmpty.SetActive(placed.Count == 0 && shop?.IsAsking<GetTimeShopProductList>() != true);
        length = plan.Length;
        Arrange();

        if (shown != (key, IsLandscape))
        {
            StopMovement();
            Position = default;
        }
        shown = (key, IsLandscape);
    }

    /// <param name="dataID">A product, or an item that one gives.</param>
    /// <returns>Whether it is on the grid.</returns>
    public bool ScrollTo(long dataID)
    {
        var cells = placed.Select(static place => place.Cell);
        var found = cells.FirstOrDefault(cell => cell.Entry!.Sells(dataID)) ?? cells.FirstOrDefault(cell =>
            cell.Entry!.resShopItem.banners.Any(banner => banner.shopItemID > 0 && banner.shopItemID == dataID));
        wanted = found ?? wanted;
        return found != null;
    }

    protected override void OnLaidOut()
    {
        if (Across != arrangedAcross)
        {
            Arrange();
            Object.LayOutNow();
        }
        if (wanted is not { Object.ActiveSelf: true } cell)
            return;
        wanted = null;
        Object.LayOutNow();
        var corner = cell.Object.Box.Margin;
        Position = Vector2.Min(IsLandscape ? new(corner.Left - rim.Left, 0) : new(0, corner.Top - rim.Top), Range);
    }

    Popup_CashShop_Cell? TakeCell(ResourceShopProduct.UIType type) => type switch
    {
        BUY_ITEM_11 or PREVIEW_ITEM_11 => Take<Popup_CashShop_Cell_BuyItem>(),
        BUY_BANNER_21 => Take<Popup_CashShop_Cell_BuyBanner>(),
        TALL_BANNER_12 => Take<Popup_CashShop_Cell_TallBanner>(),
        SCROLL_BANNER_32 => Take<Popup_CashShop_Cell_ScrollBanner>(),
        GACHA_BANNER_32 => Take<Popup_CashShop_Cell_GachaBanner>(),
        FRIEND_BANNER_32 => Take<Popup_CashShop_Cell_FriendBanner>(),
        _ => null,
    };

    T Take<T>() where T : Popup_CashShop_Cell
    {
        if (spare.OfType<T>().FirstOrDefault() is { } used && spare.Remove(used))
            return used;
        var cell = Template.Of<T>().Create<T>(slots);
        cell.Object.Box.At = Spot.TopLeft;
        return cell;
    }

    void Arrange()
    {
        arrangedAcross = Across;
        float share = Math.Max(0, arrangedAcross + slotGap) / (IsLandscape ? SlotPlan.LandRow : SlotPlan.PortCol);
        var pitch = IsLandscape ? new Vector2(slotLength + slotGap, share) : new Vector2(share, slotLength + slotGap);
        foreach (var (cell, x, y) in placed)
        {
            var (columns, rows, _) = cell.Entry!.resShopItem.GetPosSizeAndCount();
            var box = cell.Object.Box;
            box.Margin = new Edges(rim.Top + y * pitch.Y, 0, 0, rim.Left + x * pitch.X);
            box.Width = Math.Max(0, columns * pitch.X - slotGap);
            box.Height = Math.Max(0, rows * pitch.Y - slotGap);
        }
        float extent = Math.Max(0, length * (slotLength + slotGap) - slotGap);
        slots.Box.MinWidth = IsLandscape ? extent + rim.Sum.X : 0;
        slots.Box.MinHeight = IsLandscape ? 0 : extent + rim.Sum.Y;
    }
}
