using static Orvane.ResourceShopProduct.UIType;

namespace Orvane;

/// <summary>The cells and banners of one category on a grid of equal slots, which scrolls the long way.</summary>
public sealed class ProductGrid : ScrollView
{
    const int MostLarge = 4;

    /// <summary>A slot's width in landscape and its height in portrait. Its other side shares the view.</summary>
    readonly float slotLength = 0;

    /// <summary>In portrait the slots grow until this much is left above a card's words.</summary>
    readonly float pictureLength = 0;

    readonly float slotGap = 0;

    /// <summary>Room around the slots, for their shadows and the bar.</summary>
    readonly Edges rim = default;

    readonly SceneObject slots = null!;
    readonly Label whenEmpty = null!;
    readonly List<Popup_CashShop_Cell> spare = [];
    readonly List<Popup_CashShop_Cell> placed = [];
    Popup_CashShop_Cell? wanted;
    (int Key, bool IsLandscape)? shown;
    Vector2 arrangedRoom;

    static bool IsLandscape => SuperLayoutElement.landscape;

    Vector2 Room => new Vector2(IsLandscape ? Rect.Width : slots.Rect.Width, Rect.Height) - rim.Sum;

    /// <summary>In landscape, few goods get large cards side by side, as high as the view.</summary>
    bool AreLarge => IsLandscape && placed.Count <= MostLarge && placed.TrueForAll(static cell => SlotsOf(cell) == (1, 1));

    /// <summary>Showing the same category again keeps the place.</summary>
    public void Show(Popup_CashShop? shop, int key, IEnumerable<ShopItemData> entries)
    {
        spare.InsertRange(0, placed);
        placed.Clear();
        foreach (var entry in entries)
        {
            if (TakeCell(entry.resShopItem.uiType) is not { } cell)
                continue;
            cell.Object.SiblingIndex = placed.Count;
            cell.Init(shop);
            cell.Refresh(entry);
            cell.SetActive(true);
            placed.Add(cell);
        }
        spare.ForEach(static cell => cell.SetActive(false));
        whenEmpty.SetActive(placed.Count == 0 && shop?.IsAsking<GetTimeShopProductList>() != true);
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
        var found = placed.Find(cell => cell.Entry!.Sells(dataID)) ?? placed.Find(cell =>
            cell.Entry!.resShopItem.banners.Any(banner => banner.shopItemID > 0 && banner.shopItemID == dataID));
        wanted = found ?? wanted;
        return found != null;
    }

    protected override void OnLaidOut()
    {
        if (Room != arrangedRoom)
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

    static (int Columns, int Rows) SlotsOf(Popup_CashShop_Cell cell)
    {
        var (columns, rows, _) = cell.Entry!.resShopItem.GetPosSizeAndCount();
        return (columns, rows);
    }

    /// <summary>The names of goods stand at one height, and their pictures have one size, however much is written on some.</summary>
    /// <returns>The height of the words.</returns>
    float LevelNames(float cardWidth)
    {
        var goods = placed.OfType<Popup_CashShop_Cell_BuyItem>().ToList();
        float highest = 0;
        foreach (var cell in goods)
        {
            cell.words.MinHeight = 0;
            highest = Math.Max(highest, cell.words.MeasureHeight(cardWidth - cell.Object.Box.Padding.Sum.X).Wanted);
        }
        goods.ForEach(cell => cell.words.MinHeight = highest);
        return highest;
    }

    void Arrange()
    {
        arrangedRoom = Room;
        bool areLarge = AreLarge;
        var room = Vector2.Max(arrangedRoom + new Vector2(slotGap), default);
        float width = !IsLandscape ? room.X / SlotPlan.PortCol : areLarge ? room.X / MostLarge : slotLength + slotGap;
        float words = LevelNames(width - slotGap);
        var pitch = new Vector2(width,
            IsLandscape ? room.Y / SlotPlan.LandRow : Math.Max(slotLength, words + pictureLength) + slotGap);
        var plan = new SlotPlan(IsLandscape, columnsInView: (int)(room.X / pitch.X));
        foreach (var cell in placed)
        {
            var (columns, rows) = areLarge ? (1, SlotPlan.LandRow) : SlotsOf(cell);
            var (x, y) = plan.Place(columns, rows);
            var box = cell.Object.Box;
            box.Margin = new Edges(rim.Top + y * pitch.Y, 0, 0, rim.Left + x * pitch.X);
            box.Width = Math.Max(0, columns * pitch.X - slotGap);
            box.Height = Math.Max(0, rows * pitch.Y - slotGap);
        }
        float extent = Math.Max(0, plan.Length * (IsLandscape ? pitch.X : pitch.Y) - slotGap);
        slots.Box.MinWidth = IsLandscape ? extent + rim.Sum.X : 0;
        slots.Box.MinHeight = IsLandscape ? 0 : extent + rim.Sum.Y;
    }
}
