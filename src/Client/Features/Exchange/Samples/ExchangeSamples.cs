/*
 * Opens the exchange's screens with made-up data so that they can be looked at without a real
 * server. A sample names its screen as the type argument and calls that screen's Initialize in
 * Fill. Those that need a logged-in player or server replies derive from ExchangeSample, whose
 * Prepare opens SampleMarket; the others derive from Sample directly. The window's samples share
 * one Fill and differ in the action that they pass to the constructor.
 */
namespace Orvane;

abstract class ExchangeSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    /// <summary>
    /// Fill starts screens that may ask the server at once, so the answers have to be in place by
    /// then.
    /// </summary>
    public override void Prepare() => SampleMarket.Open();
}

/// <summary>The window, after the player has done something in it.</summary>
abstract class ExchangeWindowSample(Action<Popup_ItemExchange>? act = null) : ExchangeSample<Popup_ItemExchange>
{
    protected override void Fill(Popup_ItemExchange screen)
    {
        screen.Initialize();
        // The action waits five frames so that it meets a window that has already started. Without
        // an action the window stays as it opened.
        screen.WaitForFrames(() => act?.Invoke(screen), 5);
    }
}

sealed class Popup_ItemExchangeSample() : ExchangeWindowSample();

/// <summary>
/// 40102 is the item that SampleMarket names Pelt. Its answer by price holds Pelt listings only,
/// whatever item is asked for, so another ID here would not match the rows.
/// </summary>
sealed class Popup_ItemExchangeListingsSample() : ExchangeWindowSample(screen => screen.OnSearchProductStep3(40102, 0));

sealed class Popup_ItemExchangeSaleSample()
    : ExchangeWindowSample(screen => screen.tab.SetCurrentIndex(Popup_ItemExchange.TAB_SALE));

/// <summary>
/// The market answers with two sales, one expired and one cancelled listing, so different forms of
/// the row are seen together.
/// </summary>
sealed class Popup_ItemExchangeProceedsSample()
    : ExchangeWindowSample(screen => screen.tab.SetCurrentIndex(Popup_ItemExchange.TAB_SETTLEMENT));

/// <summary>
/// The sample history has four trades, each with a different outcome.
/// </summary>
sealed class Popup_ItemExchangeHistorySample()
    : ExchangeWindowSample(screen => screen.tab.SetCurrentIndex(Popup_ItemExchange.TAB_HISTORY));

sealed class Popup_ItemExchange_Search_SettingSample : ExchangeSample<Popup_ItemExchange_Search_Setting>
{
    /// <summary>
    /// Without a parent OnOK still stores the filter, but no search follows.
    /// </summary>
    protected override void Fill(Popup_ItemExchange_Search_Setting screen) => screen.Initialize(null);
}

/// <summary>
/// Needs no market, since the popup works only on the levels it is given.
/// </summary>
sealed class Popup_ItemExchange_Search_InputSample : Sample<Popup_ItemExchange_Search_Input>
{
    protected override void Fill(Popup_ItemExchange_Search_Input screen) => screen.Initialize(null, 3, 12);
}

sealed class Popup_ItemExchange_RegistrationSample : ExchangeSample<Popup_ItemExchange_Registration>
{
    protected override void Fill(Popup_ItemExchange_Registration screen)
    {
        // The counts 10 and 3 are those that SampleMarket gives in its answer to
        // ExchangeMyProperty.
        screen.Initialize(null, SampleMarket.Listing().item, ItemIDs.GAME_BAG, sellableCount: 10, sellingCount: 3);
        screen.WaitForFrames(() => screen.OnClickPlusPrice(100), 5);
    }
}

sealed class Popup_ItemExchange_CancelSample : ExchangeSample<Popup_ItemExchange_Cancel>
{
    /// <summary>
    /// The dialog takes a window as its parent, so a hidden one is made for it.
    /// </summary>
    protected override void Fill(Popup_ItemExchange_Cancel screen) =>
        screen.Initialize(SampleMarket.Window(), SampleMarket.Listing(), 0);
}

sealed class Popup_ItemExchange_SettlementSample : ExchangeSample<Popup_ItemExchange_Settlement>
{
    protected override void Fill(Popup_ItemExchange_Settlement screen) =>
        screen.Initialize(SampleMarket.Window(), SampleMarket.Sales()[0]);
}

sealed class Popup_ItemExchange_Settlement_AllSample : ExchangeSample<Popup_ItemExchange_Settlement_All>
{
    /// <summary>
    /// The two sales add up to a payment of 1,640 and fees of 69.
    /// </summary>
    protected override void Fill(Popup_ItemExchange_Settlement_All screen) =>
        screen.Initialize(SampleMarket.Window(), SampleMarket.Sales());
}

sealed class Popup_ItemExchange_BuySample : ExchangeSample<Popup_ItemExchange_Buy>
{
    protected override void Fill(Popup_ItemExchange_Buy screen) =>
        screen.Initialize(SampleMarket.Listing(), isBargainSale: false);
}

sealed class Popup_ItemExchange_BargainSaleSample : ExchangeSample<Popup_ItemExchange_BargainSale>
{
    protected override void Fill(Popup_ItemExchange_BargainSale screen)
    {
        var clock = GameTime.Get();
        // The argument is a time of day, so 0 asks for the first opening from midnight on.
        var opening = clock.FromHmsAsGZT(ExchangeRule.Settings.GetNextBargainSaleOptionStartTime(0));
        // Moves the server clock to twenty minutes past that opening, a day on, so that the time
        // lies ahead even if today's opening is over. If it opens at 12:00 and it is 15:00 now,
        // the clock jumps 21 hours 20 minutes, or 76,800 seconds. This has to come before
        // Initialize, which then runs at the moved time.
        clock.SetServerTime(Time.Unscaled, clock.NowSeconds + (opening.AddDays(1).AddMinutes(20) - clock.NowGZT).TotalSeconds);
        screen.Initialize();
    }
}

sealed class Popup_ItemExchange_MarketConditionsSample : Sample<Popup_ItemExchange_MarketConditions>
{
    /// <summary>
    /// The NaN puts a week without a usable average between weeks that have one.
    /// </summary>
    protected override void Fill(Popup_ItemExchange_MarketConditions screen) => screen.Initialize(
        [.. new[] { 20.5, double.NaN, 23.125, 21.75 }.Select(static price => new TExchangeChart { avg_price = price })]);
}

sealed class Popup_ItemExchange_BiddingSample : ExchangeSample<Popup_ItemExchange_Bidding>
{
    protected override void Fill(Popup_ItemExchange_Bidding screen) => screen.Initialize(null, SampleMarket.Listing());
}

sealed class Popup_ItemExchange_ItemRegistrationConfirmSample : ExchangeSample<Popup_ItemExchange_ItemRegistrationConfirm>
{
    protected override void Fill(Popup_ItemExchange_ItemRegistrationConfirm screen) =>
        screen.Initialize(SampleMarket.Listing().item!, count: 20, price: 410, null);
}

sealed class Popup_ItemExchange_ItemRegistrationInputPriceSample : Sample<Popup_ItemExchange_ItemRegistrationInputPrice>
{
    /// <summary>
    /// 420 for 20 pieces is 21 each, close to the average of 22.
    /// </summary>
    protected override void Fill(Popup_ItemExchange_ItemRegistrationInputPrice screen) =>
        screen.Initialize(averagePrice: 22, maxPriceLimit: -1, currentPrice: 420, count: 20, null);
}

sealed class ExchangeGoodsSample : ExchangeSample<ExchangeGoods>
{
    protected override void Fill(ExchangeGoods goods) => goods.Show(SampleMarket.Listing());
}

sealed class ExchangePriceSample : Sample<ExchangePrice>
{
    protected override void Fill(ExchangePrice price) => price.Show(410, SampleMarket.Listing().item);
}

/// <summary>
/// Has no Fill, since the popup's Initialize takes nothing but a callback.
/// </summary>
sealed class Popup_Alert_ItemExchange_BargainSaleSample : Sample<Popup_Alert_ItemExchange_BargainSale>;

sealed class Popup_ItemExchange_Additional_TaxInfoSample : Sample<Popup_ItemExchange_Additional_TaxInfo>;
