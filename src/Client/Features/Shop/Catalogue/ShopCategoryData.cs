namespace Orvane;

/// <summary>The entries of one sub tab of the shop, at most one for each product.</summary>
public sealed class ShopCategoryData
{
    readonly List<ShopItemData> entries = [];

    public int Key { get; init; } = -1;

    public int MainType => Key < 0 ? -1 : ShopItemCategory.GetMainType(Key);

    public int SubType => Key < 0 ? -1 : ShopItemCategory.GetSubType(Key);

    /// <summary>In display order, once sorted.</summary>
    public IReadOnlyList<ShopItemData> dataList => entries;

    /// <summary>How many slots of the grid the entries fill.</summary>
    public int PosCount => entries.Sum(static entry => entry.resShopItem.GetPosSizeAndCount().cells);

    public int NewCount => entries.Count(static entry => entry.resShopItem.ContainsTag(ResourceTag.NEW));

    public int DataCount => entries.Count;

    public void AddData(ShopItemData? data)
    {
        if (data != null && GetByIdOrDefault(data.id) == null)
            entries.Add(data);
    }

    public void RemoveData(long shopItemID) => entries.RemoveAll(entry => entry.id == shopItemID);

    public void ClearData() => entries.Clear();

    public void SortData() => entries.Sort(ShopItemData.Compare);

    public ShopItemData? ElementAtOrDefault(int index) => entries.ElementAtOrDefault(index);

    public ShopItemData? GetByIdOrDefault(long shopItemID) => First(entry => entry.id == shopItemID);

    public bool Exists(Predicate<ShopItemData> match) => entries.Exists(match);

    public ShopItemData? First(Predicate<ShopItemData> predicate) => entries.Find(predicate);
}
