/*
 * Shows the item, its price, the registration fee and the player's gold, then reports the choice
 * through the callback given to Initialize. Both buttons end in Answer, which hands the callback
 * to CloseAfter.
 */
namespace Orvane;

/// <summary>Asks once more before an item is listed. The answer is 0 for yes and -1 for no.</summary>
[Unused]
public sealed class Popup_ItemExchange_ItemRegistrationConfirm : UIPopup
{
    const long GoldPerSapphire = 3;

    readonly ExchangeGoods goods = null!;
    readonly AmountLine txtItemCount = null!, txtItemPrice = null!, txtRegistrationFee = null!, txtCurrentGold = null!;
    Callback<int>? _callback;

    public void Initialize(TItem titem, int count, int price, Callback<int>? callback)
    {
        _callback = callback;
        goods.Show(titem, withGrade: ItemRule.GetGrade(titem) > ItemGrade.NORMAL);
        txtItemCount.Text = "ItemCount_F".L(count);
        txtItemPrice.Show(price);
        // Three gold for each unit of the price: a price of 200 shows 600. The constant is a long,
        // so a high price does not overflow.
        txtRegistrationFee.Show(GoldPerSapphire * price);
        ShowGold();
    }

    public override void OnOK() => Answer(0);

    public void OnNo() => Answer(-1);

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void ShowGold() => txtCurrentGold.Show(MyPlayer.Get()?.GetCurrency(Currency.GOLD) ?? 0);

    void Answer(int result)
    {
        PlayClick();
        CloseAfter(() => _callback?.Invoke(result));
    }
}
