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

    /// <summary>Lists what a random box may yield instead, the rarest first.</summary>
    public void ShowOdds(IEnumerable<DrawRule.Outcome> outcomes)
    {
        rows.Clear();
        var chances = outcomes.AggregateBy(static one => one.Item, 0.0, static (sum, one) => sum + one.Chance);
        foreach (var (item, chance) in chances.OrderBy(static pair => pair.Value))
            DrawRow(item, item.name, $"{chance * 100:0.##}%");
    }

    /// <param name="namePrefix">The key of a text that takes the name.</param>
    public void DrawItemCell(ResourceItem item, long count, string? namePrefix = null) => DrawRow(
        item, string.IsNullOrEmpty(namePrefix) ? item.name : namePrefix.L(item.name),
        NotationRule.ItemCountNotation(item.id, count));

    void DrawRow(ResourceItem item, string name, string value)
    {
        var row = rows.CloneCell();
        row.Get<Label>("Name")!.Text = name;
        row.Get<Image>("Icon")!.Sprite = GlobalData.Get().ValidateSprite(item.sprite.Get());
        row.Get<Label>("Value")!.Text = value;
    }
}
