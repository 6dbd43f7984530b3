/*
 * Shows the sapphires held, the price and what would remain, and works them out again on a player
 * update, so the price of the last Show is kept in a field.
 */
namespace Orvane;

/// <summary>The player's sapphires before and after paying a price.</summary>
public sealed class SapphireBalance : EventBehaviour
{
    readonly AmountLine txtCashHave = null!, txtCashNeed = null!, txtCashRemain = null!;
    long price;

    public void Show(long price)
    {
        this.price = price;
        Refresh();
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        long held = MyPlayer.Get()?.GetCurrency(Currency.SAPPHIRE) ?? 0;
        txtCashHave.Show(held);
        txtCashNeed.Show(price);
        // Holding 300 against a price of 410 gives -110 with isShort set.
        txtCashRemain.Show(held - price, isShort: held < price);
    }
}
