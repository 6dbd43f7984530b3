/*
 * Sets up example states of the price widgets. The two samples that read the player's purse log a
 * sample player in through Prepare, while the others need none. Where several states are wanted,
 * Fill sets the first on the given widget and the rest on clones of it.
 */
namespace Orvane;

sealed class Panel_PriceSample : Sample<Panel_Price>
{
    protected override void Fill(Panel_Price screen) => screen.Initialize(Currency.GOLD, 1_234_567);
}

sealed class HeaderMoneySample : Sample<HeaderMoney>
{
    /// <summary>
    /// HeaderMoney.Refresh returns early without a player, which would leave both amounts
    /// unwritten.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(HeaderMoney screen)
    {
        screen.SetTitle("Alert");
        screen.Initialized("Alert", HeaderMoney.Type.TWO, back: false);
    }
}

sealed class CostButtonSample : Sample<CostButton>
{
    protected override void Fill(CostButton screen)
    {
        screen.Object.Parent!.Box.Gap = 8;
        // SetCost takes plain text and clears held, so this 30 is not compared with the purse.
        screen.SetName("Rise here").SetIcon(Currency.RUBY).SetCost("30")
            .SetButtonSprite(GlobalData.Get().GetButton(GlobalData.ButtonType.GOLD));
        screen.Clone().SetShowName(false).SetIcon(Currency.GOLD).SetDiscountCost("1,500", "1,200 <color=#ffe617>(20)</color>");
        screen.Clone().SetName("Cannot_buy".L()).SetShowCost(false).SetInteractable(false);
    }
}

sealed class Button_PriceSample : Sample<Button_Price>
{
    /// <summary>
    /// Without a player, held would be null and any price of 1 or more would show as unaffordable.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Button_Price screen)
    {
        screen.Object.Parent!.Box.Gap = 8;
        screen.Initialize(new TItem { data_id = 10001 }, null);
        screen.Clone().Initialize(new TItem { data_id = 10001 }, null, clanShopItemUpgrade: true);
        screen.Clone().ShowGetCashPrice(50, isVIP: false);
    }
}
