namespace Orvane;

/// <summary>Lists what a product gives: to the buyer first, then to the buyer's clan.</summary>
public sealed class ProductContents : Component
{
    readonly ObjectPoolManager rows = null!;

    public void Show(ResourceShopProduct product)
    {
        rows.Clear();
        foreach (var (item, count) in ShopRule.GetListedItems(product))
            DrawItemCell(item, count);
        foreach (var (item, count) in ShopRule.GetListedClanItems(product))
            DrawItemCell(item, count, "ClanItemNamePrefix");
    }

    /// <param name="namePrefix">The key of a text that takes the name.</param>
    public void DrawItemCell(ResourceItem item, long count, string? namePrefix = null)
    {
        var row = rows.CloneCell();
        row.Get<Label>("Name")!.Text = string.IsNullOrEmpty(namePrefix) ? item.name : namePrefix.L(item.name);
        row.Get<Image>("Icon")!.Sprite = GlobalData.Get().ValidateSprite(item.sprite.Get());
        row.Get<Label>("Value")!.Text = NotationRule.ItemCountNotation(item.id, count);
    }
}
