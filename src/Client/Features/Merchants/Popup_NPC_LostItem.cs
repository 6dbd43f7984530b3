namespace Orvane;

/// <summary>Buys items back out of a bag that the server keeps.</summary>
public sealed class Popup_NPC_LostItem : ServiceCounter
{
    /// <summary>The ways of paying, as the request numbers them.</summary>
    public const int InGold = 1, InRubies = 2;

    /// <summary>Set on the template.</summary>
    readonly bool _isGold = true;

    int _bagID;

    public void Initialize(int bagID)
    {
        _bagID = bagID;
        contents?.SetActive(false);
        RequestUpdate();
    }

    public override void RequestUpdate() => Fetch(new GetLostItems { bagID = _bagID },
        reply => table.Show(reply.items.Where(static entry => entry.titem != null), Fill, Offer));

    public void OnChangeCurrency()
    {
        PlayClick();
        table.ReloadData();
    }

    /// <summary>Only the server knows the price in rubies.</summary>
    void Fill(TRefundItem entry, SceneObject row)
    {
        var item = entry.titem!;
        FillRow(row, item, item.GetData()?.ShopIcon ?? item.GetData()?.sprite.Get(),
            _isGold ? MerchantRule.GetSellPrice(item).ToMoneyNum() : "", _isGold ? Currency.GOLD : Currency.RUBY);
    }

    void Offer(TRefundItem entry)
    {
        var request = new BuyLostItem { bagID = _bagID, itemID = entry.id, method = _isGold ? InGold : InRubies };
        Shell.ShowQuestionOnTop(
            "Alert_BuyLostItem".L(entry.titem!.GetName()), () => Ask(request, _ => RequestUpdate(), AskOptions.ShowSuccess))
            .SetDeed("UI_Rebuy");
    }
}
