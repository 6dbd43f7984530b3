namespace Orvane;

/// <summary>The player's sapphires before and after paying a price.</summary>
public sealed class SapphireBalance : Component
{
    readonly AmountLine txtCashHave = null!, txtCashNeed = null!, txtCashRemain = null!;

    public void Show(long price)
    {
        long held = MyPlayer.Get()?.GetCurrency(Currency.SAPPHIRE) ?? 0;
        txtCashHave.Show(held);
        txtCashNeed.Show(price);
        txtCashRemain.Show(held - price, isShort: held < price);
    }
}
