using static Orvane.PaymentInfo.Type;

namespace Orvane;

/// <summary>
/// A button that says what it does and what that costs. Its setters can be chained. A price that was set as one turns red and
/// back by itself, as the player's purse changes.
/// </summary>
public sealed class CostButton : Button, EventListener
{
    /// <summary>Callers measure the coin against this size, which stands for the theme's own.</summary>
    public const float UsualIconSize = 36;

    static readonly Skin DiscountGround = Skin.Parse("toast");

    readonly Label txtText = null!;
    readonly Label txtCost = null!;
    readonly Label txtBeforeCost = null!;
    readonly Image imgIcon = null!;
    readonly Panel panelCost = null!;
    bool isEnabled = true;
    long price;

    /// <summary>What the player has of the price's coin. Null while another text stands there.</summary>
    Func<long>? held;

    /// <summary>Nobody pays with a tap that was meant for something else.</summary>
    public CostButton() => Deliberate = true;

    public Button Btn => this;

    public CostButton SetName(string text)
    {
        txtText.Text = text;
        return this;
    }

    public CostButton SetShowName(bool show)
    {
        txtText.SetActive(show);
        return this;
    }

    public CostButton SetShowCost(bool show)
    {
        panelCost.SetActive(show);
        return this;
    }

    public CostButton SetCost(string cost) => ShowCost(null, cost);

    /// <summary>Coin and amount, in red while the player has less.</summary>
    public CostButton SetPrice(Currency currency, long price) =>
        SetIcon(currency).SetAmount(price, () => MyPlayer.Get()?.GetCurrency(currency) ?? 0);

    public CostButton SetPrice(PaymentInfo payment, long price) =>
        SetIcon(payment.GetSprite()).SetAmount(price, payment.GetMyCount);

    public CostButton SetDiscountCost(string before, string cost) => ShowCost(before, cost);

    public CostButton SetCostColor(Color color)
    {
        txtCost.Ink = color == Color.White ? default : color.ToInk();
        return this;
    }

    /// <summary>The cost is red when the player has too little.</summary>
    public CostButton SetAffordable(bool isAffordable) => SetCostColor(isAffordable ? Color.White : Color.Red);

    public CostButton SetIcon(Currency currency, float size = UsualIconSize) =>
        SetIcon(GlobalData.Get().GetCurrencySprite(currency), size);

    public CostButton SetIcon(Sprite? sprite, float size = UsualIconSize)
    {
        if (size != UsualIconSize)
            imgIcon.Object.LocalScale = new Vector2(size / UsualIconSize);
        imgIcon.SetActive(sprite != null);
        imgIcon.Sprite = sprite;
        return this;
    }

    public CostButton SetInteractable(bool on)
    {
        Interactable = on;
        return this;
    }

    /// <summary>Makes it deaf without making it look so.</summary>
    public CostButton SetEnabled(bool on)
    {
        Focusable = isEnabled = on;
        return this;
    }

    public CostButton SetButtonSprite(Skin? skin)
    {
        Get<Panel>()!.Skin = skin;
        return this;
    }

    public CostButton SetOnClick(Action? action)
    {
        Click = action;
        return this;
    }

    public CostButton AddOnClick(Action? action)
    {
        Click += action;
        return this;
    }

    public CostButton RemoveOnClick(Action? action)
    {
        Click -= action;
        return this;
    }

    /// <summary>
    /// Shows a shop's price, or that the thing cannot be bought. For a way of paying that it does not know, it hides.
    /// </summary>
    /// <param name="havingCount">How often it was bought before, for a price that rises.</param>
    public void SetCostButton(PaymentInfo payment, ShopItemData.State state, int havingCount = 0, bool showBuyButtonTitle = false)
    {
        bool isClosed = state is ShopItemData.State.SOLD_OUT or ShopItemData.State.LEVEL_LIMIT;
        bool canBuy = state == ShopItemData.State.CAN_BUY;
        SetName("Cannot_buy".L()).SetShowName(isClosed).SetShowCost(canBuy).SetInteractable(canBuy);
        SetActive(isClosed || IsShown(payment.type));
        if (isClosed || !IsShown(payment.type))
            return;

        int step = payment.type == RUBY_STEP ? havingCount : 0;
        string cost = payment.GetCount(step).ToMoneyNum();
        SetIcon(payment.GetSprite());
        if (payment.GetDiscountPercent(0) > 0)
            SetDiscountCost(
                payment.GetOriginalCount(step).ToMoneyNum(),
                $"{cost} <color=#ffe617>({payment.GetDiscountPercent(step)})</color>");
        else
            SetCost(cost);
    }

    void EventListener.HandleEvent(GameEvent e)
    {
        if (held != null && e.type is GameEventType.MY_PLAYER_UPDATED or GameEventType.MY_PLAYER_BAG_ITEM_UPDATED
            or GameEventType.MY_CLAN_UPDATED)
            ShowWhetherAffordable();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Shell.AddListener(this);
    }

    // Enter pays only where that is what the screen asks.
    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Default &= Object.GetInParents<UIPopup>()?.IsQuestion == true;
    }

    protected override void OnDestroyed()
    {
        Shell.RemoveListener(this);
        base.OnDestroyed();
    }

    protected override void OnPressed()
    {
        if (isEnabled)
            base.OnPressed();
    }

    static bool IsShown(PaymentInfo.Type type) =>
        type is OTHER_PAY or FRIENDSHIP_POINT or RUBY or RUBY_STEP or SILVER or GOLD
            or MATERIAL or CLAN_GOLD or EVENT_POINT or SAPPHIRE;

    // A discount is written in yellow, which needs night under it.
    CostButton ShowCost(string? before, string cost)
    {
        held = null;
        bool isDiscounted = before != null;
        txtBeforeCost.ShowUnlessEmpty(before);
        txtCost.Text = cost;
        SetAffordable(true);
        panelCost.Skin = isDiscounted ? DiscountGround : null;
        panelCost.Object.Box.Padding = isDiscounted ? new Edges(3, 10, 3, 8) : default;
        return this;
    }

    CostButton SetAmount(long amount, Func<long> heldAmount)
    {
        SetShowCost(true).SetCost(amount.ToMoneyNum());
        price = amount;
        held = heldAmount;
        return ShowWhetherAffordable();
    }

    CostButton ShowWhetherAffordable() => SetAffordable(held == null || held() >= price);
}
