namespace Orvane;

/// <summary>Lists the things of a purchase that last only a while, and until when.</summary>
public sealed class Popup_Alert_ShopResult : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Label txtDesc = null!;
    readonly ObjectPoolManager pooler = null!;

    public void Initialize(IEnumerable<PackItem> items, string desc, bool isBM)
    {
        txtDesc.Text = desc;
        header.SetPremium(isBM);
        pooler.Show(items, (pack, row) =>
        {
            // If the service was already running, its end has moved by the purchased days.
            var end = MyPlayer.Get()?.GetPremiumServiceByDataID(pack.id) is { } service
                ? GameTime.FromSeconds(service.until_at)
                : GameTime.Get().NowLocal + (pack.Lifetime ?? TimeSpan.Zero);
            row.Get<Image>("Icon")!.Sprite = GlobalData.Get().ValidateSprite(pack.Data?.sprite.Get());
            row.Get<Label>("Name")!.Text = ItemRule.GetName(pack.id);
            row.Get<Label>("Until")!.Text = "Shop_Until".L(NotationRule.FullDateTimeNotation(end));
        });
    }
}
