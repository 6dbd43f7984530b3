/*
 * Lets the player set the count and the total price of one item, shows the fees, and sends the
 * listing. Every change of count or price ends in OnChangePrice, which rewrites both fields, works
 * out the fee and the price weight again, and redraws the amounts. OnOK checks the price, the
 * item, the gold and then the weight, and only after that reaches SendExchangeSell, directly or
 * through the bargain warning. The reply raises EXCHANGE_ITEM_REGISTERED, on which the exchange
 * window fetches its listings again.
 */
using System.Globalization;

namespace Orvane;

/// <summary>Puts an item up for sale: how many, for how much, and what that costs now and at the sale.</summary>
public sealed class Popup_ItemExchange_Registration : UIPopup
{
    const int MinTypedPrice = 10;

    readonly ExchangeGoods goods = null!;
    readonly MarketPriceBox market = null!;
    readonly InputField inputCount = null!, inputPrice = null!;
    readonly Button btn_CountMinus = null!, btn_CountPlus = null!, btn_CountEdit = null!;
    readonly AmountLine txtItemPricePerUnit = null!, txtItemPriceTotal = null!, txtRegisterFeeGold = null!;
    readonly AmountLine txtRegisterBaseFee = null!, txtRegisterAddedFee = null!, txtSettlementAmount = null!;
    readonly AmountLine txtRegistedCount = null!;
    readonly Label txtAlert = null!, txtPremiumRegister = null!, txtPremiumTrade = null!;
    TItem? _titem;
    /// <summary>
    /// _price is for the whole _count, not for one piece. _goldRegisterFee is derived from it, and
    /// only OnChangePrice sets it.
    /// </summary>
    int _bagId = -1, _hasCount = 1, _count = 1, _price, _goldRegisterFee;
    double _priceWeight = 1;

    static int _minPrice => ExchangeRule.Settings.MIN_PRICE_FOR_SALE;

    static int _maxPrice => ExchangeRule.Settings.MAX_PRICE_FOR_SALE;

    static bool IsGoldFeeDiscounted => MyPlayer.Get()?.HasService(GameData.PREMIUM.EXCHANGE_GOLD_FEE_DISCOUNT_SERVICE_ID) == true;

    bool LacksGold => (MyPlayer.Get()?.GetCurrency(Currency.GOLD) ?? 0) < _goldRegisterFee;

    /// <summary>
    /// Starts with the whole stack at the lowest allowed price.
    /// </summary>
    public void Initialize(Popup_ItemExchange? parent, TItem? titem, int bagId, int sellableCount, int sellingCount)
    {
        _titem = titem;
        _bagId = bagId;
        _hasCount = titem?.count ?? 1;
        _count = _hasCount;
        _price = _minPrice;
        txtRegistedCount.Text = $"{sellingCount}/{sellableCount}";
        txtPremiumRegister.SetActive(IsGoldFeeDiscounted);
        txtPremiumTrade.SetActive(MyPlayer.Get()?.HasService(GameData.PREMIUM.EXCHANGE_SAPPHIRE_FEE_DISCOUNT_SERVICE_ID) == true);
        // The count can be edited only for items that stack. Without item data the comparison with
        // null is false, so the controls are off.
        foreach (var control in new Control[] { btn_CountMinus, inputCount, btn_CountPlus, btn_CountEdit })
            control.Interactable = titem.GetData()?.maxCount > 1;
        // Comes before Refresh, because OnChangePrice reads the market price to weigh the player's
        // own.
        market.Initialize(titem, TakeMarketPrice);
        Refresh();
    }

    public override void Refresh()
    {
        if (_titem != null)
            goods.Show(_titem, withGrade: false);
        OnChangePrice();
    }

    public void OnClickPlusCount() => SetCount(_count + 1L);

    public void OnClickMinusCount() => SetCount(_count - 1L);

    public void OnClickInputCount() => BeginEdit(inputCount);

    /// <summary>
    /// Text that does not parse as a number counts as 1. SetCount then holds the number between 1
    /// and the stack.
    /// </summary>
    public void OnEndInputCount(string input) =>
        SetCount(long.TryParse(input, CultureInfo.InvariantCulture, out long count) ? count : 1);

    public void OnClickPlusPrice(int price) => StepPrice(price);

    public void OnClickMinusPrice(int price) => StepPrice(-price);

    public void OnClickInputPrice() => BeginEdit(inputPrice);

    /// <summary>A price above the limit stays as it is typed; the register button refuses it.</summary>
    public void OnEndInputPrice(string input)
    {
        // Text that does not parse becomes 0 and is then raised to MinTypedPrice, so an empty
        // field gives 10. _minPrice is not applied here; CheckPrice does that on OK.
        long typed = long.TryParse(input, CultureInfo.InvariantCulture, out long price) ? price : 0;
        _price = (int)Math.Clamp(typed, MinTypedPrice, int.MaxValue);
        OnChangePrice();
    }

    public void OnClickAdditionanTaxInfo() => Shell.ShowPopup<Popup_ItemExchange_Additional_TaxInfo>();

    public override void OnOK()
    {
        PlayClick();
        // Editing ends before _price is checked and before _count and _price are sent. Keep this
        // order, so that nothing is read while a field is still being edited.
        inputCount.EndEditing();
        inputPrice.EndEditing();
        if (_titem == null || !CheckPrice(_price))
            return;
        // The item was checked when it was picked from the bag, but it may have been locked or
        // equipped since. Such an item closes the popup, while a lack of gold leaves it open.
        int status = Popup_ItemExchange.CheckListable(_titem);
        if (status != StatusCode.SUCCESS)
        {
            Shell.ShowCenterLabel(status);
            Hide();
        }
        else if (LacksGold)
        {
            Shell.ShowCenterLabel(StatusCode.NOT_ENOUGH_GAME_MONEY);
        }
        else if (ExchangeRule.IsBargain(_priceWeight))
        {
            Shell.ShowPopup<Popup_Alert_ItemExchange_BargainSale>().Initialize(SendExchangeSell);
        }
        else
        {
            SendExchangeSell();
        }
    }

    /// <summary>A redraw would undo what is being typed.</summary>
    protected override void OnOrientationChanged() { }

    /// <summary>
    /// Tells the player which limit is broken and returns whether the price lies within both,
    /// limits included. It takes a long so that StepPrice can pass a sum beyond the int range.
    /// </summary>
    static bool CheckPrice(long price)
    {
        if (price < _minPrice)
            Shell.ShowCenterLabel("CenterLabel_ItemExchange_AlertMinRegistPrice".L());
        else if (price > _maxPrice)
            Shell.ShowCenterLabel("CenterLabel_ItemExchange_AlertMaxRegistPrice".L());
        return price >= _minPrice && price <= _maxPrice;
    }

    static void BeginEdit(InputField field)
    {
        field.TakeFocus();
        field.SelectAll();
    }

    void TakeMarketPrice()
    {
        // The market price is for one piece, so it is multiplied by the count and halves are
        // rounded up: 2.5 for 3 pieces is 7.5 and gives 8. The result saturates at the int range
        // and is then raised to _minPrice.
        float worth = MathF.Round(market.Price!.price * _count, MidpointRounding.AwayFromZero);
        _price = Math.Max(_minPrice, int.CreateSaturating(worth));
        OnChangePrice();
    }

    void SetCount(long count)
    {
        // The message does not stop the change; the count is clamped below. With 5 in the stack,
        // asking for 6 shows the message and leaves 5.
        if (count > _hasCount)
            Shell.ShowCenterLabel("Popup_ItemExchange_ERRORMGS_1".L());
        else if (count < 1)
            Shell.ShowCenterLabel("Popup_ItemExchange_ERRORMGS_2".L());
        // The lower bound is applied last, so the count is at least 1 even if the stack's count is
        // 0.
        _count = (int)Math.Max(Math.Min(count, _hasCount), 1);
        OnChangePrice();
    }

    void StepPrice(long step)
    {
        // Called only for its message; the next line keeps the price within the limits. A typed
        // price above the maximum is thus brought back into range by the first step.
        CheckPrice(_price + step);
        _price = (int)Math.Clamp(_price + step, _minPrice, _maxPrice);
        OnChangePrice();
    }

    void OnChangePrice()
    {
        // Both fields are written from the stored numbers, so text that was clamped or could not
        // be parsed is replaced by what will be sent.
        inputCount.SetSilently(ValueGrammar.Print(_count));
        inputPrice.SetSilently(ValueGrammar.Print(_price));
        // Must be set before ShowGoldFee runs, since LacksGold compares the player's gold with it.
        _goldRegisterFee = ExchangeRule.ComputeRegisterFee(_price, IsGoldFeeDiscounted);
        // Without a market price 0 is passed. SendExchangeSell refuses to list until the market
        // has answered, so a weight from that state is not acted on.
        _priceWeight = ExchangeRule.GetPriceWeight(_price, _count, market.Price?.price ?? 0);
        int addedPercent = ExchangeRule.Settings.GetSaleAddedSapphireFeePercent(_priceWeight);
        long saleFee = ExchangeRule.ComputeSaleFee(_price);
        long addedFee = ExchangeRule.ComputeSapphireAddedFeeForSale(_price, _priceWeight);

        ShowGoldFee();
        txtAlert.SetActive(addedFee > 0);
        txtItemPricePerUnit.Text = ExchangeTexts.Decimals(ExchangeRule.GetUnitPrice(_price, _count));
        txtItemPriceTotal.Show(_price);
        txtRegisterBaseFee.Show(-saleFee);
        txtRegisterAddedFee.Show(-addedFee);
        txtRegisterAddedFee.SetTitle("Popup_ItemExchange_Registration_AddedFee_Percent".L(addedPercent));
        // What the player receives: a price of 1000 with a sale fee of 50 and an added fee of 20
        // shows "= 930". The registration fee is paid in gold and is not part of this sum.
        txtSettlementAmount.Text = "= " + (_price - saleFee - addedFee).ToMoneyNum();
    }

    /// <summary>
    /// Also runs when the player's data changes, so the mark for too little gold follows the
    /// balance while the popup is open.
    /// </summary>
    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void ShowGoldFee() => txtRegisterFeeGold.Show(_goldRegisterFee, LacksGold);

    void SendExchangeSell()
    {
        // The added fee goes by the day's market price, and must not turn out other than it was shown.
        if (market.IsOutdated || !market.IsAnswered)
        {
            // Asks for the chart again and ends this attempt without sending, so the player can
            // look at the new fees before confirming once more.
            Shell.ShowCenterLabel((market.IsAnswered ? "Exchange_MarketPrice_Changed" : "Exchange_MarketPrice_Late").L());
            market.RequestExchangeChart();
            return;
        }
        var request = new ExchangeSell
        {
            item_id = _titem!.id,
            item_data_id = _titem.data_id,
            amt = _count,
            price = _price,
            bag_id = _bagId,
        };
        Ask(request, _ =>
        {
            Shell.DispatchEvent(GameEventType.EXCHANGE_ITEM_REGISTERED);
            Hide();
        }, AskOptions.OneAtATime);
    }
}
