/*
 * Takes an item from the first click to the reply of the server. BuyItem checks the item, then
 * picks a path by its tags: a name input, a question before a clan colour, or a question before a
 * plain purchase. These paths meet in Send, whose reply updates the player and goes to
 * HandleBuyItemResult for the callback, effects and events. An ItemOrder travels along the whole
 * way, carrying the item, the caller's callback and the place where coins start to fly.
 */
using static Orvane.Popup_Alert.TargetButton;
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// Buying an item for the price in its own record. Some items are not kept but do something: they rename or dye the clan.
public sealed partial class ItemManager
{
    /// <param name="result">1 for a success, 0 for a failure or for giving up.</param>
    public delegate void Callback(int result, IReadOnlyList<long>? resItemID);

    public delegate void RefreshDelegate();

    const int ClanNameLength = 10, GoldPerFlyingCoin = 100;
    const float SecondsBetweenCoins = 0.08f;

    /// <summary>The alpha that marks an animated rainbow colour for names.</summary>
    const uint RainbowMark = 0xFE000000;

    /// <summary>Fires after every reply to the purchase of an item.</summary>
    public event RefreshDelegate? OnRefresh;

    /// <summary>
    /// Tests the rules of the shop first and the money second, and only if checkMoney is set. With
    /// showAlert off, a refusal is returned without telling the player.
    /// </summary>
    public bool IsBuyable(ResourceItem? resItem, bool showAlert, bool checkMoney)
    {
        if (MyPlayer.Get() is not { } me)
            return false;
        // A missing item counts as having no room.
        bool hasRoom = resItem != null && me.GetBagLeftCapacity(ItemRule.GetBagID(resItem)) > 0;
        int status = ShopRule.CheckBuyable(me, resItem, hasRoom);
        if (status != StatusCode.SUCCESS)
            return showAlert && Refuse(StatusCode.L(status));

        int payment = checkMoney ? ItemRule.CanPay(resItem!) : StatusCode.SUCCESS;
        return StatusCode.IsSuccess(payment) || (showAlert && Shell.HandleCommonStatus(payment));
    }

    /// <summary>Says which money is short.</summary>
    public bool CheckItemAffordable(ResourceItem resItem, int idx = 0)
    {
        // Rubies are tested first, so an item short in both currencies is refused for its rubies.
        string? refusal = IsShort(resItem.cashMoneyPrice, Currency.RUBY) ? "AlertNotEnoughRuby"
            : IsShort(resItem.gameMoneyPrice, Currency.GOLD) ? "AlertNotEnoughCoin"
            : null;
        return refusal == null || Refuse(refusal.L());
    }

    /// <summary>Buys one, after a look at the item itself if it costs rubies.</summary>
    public void ShowBuyItem(ResourceItem resItem)
    {
        // Upgrades and items without a ruby price skip the look at the item. BuyItem still asks
        // its own question on either way.
        if (ResourceUpgrade.GetByItemID(resItem.id, resItem.minGrade) != null || resItem.cashMoneyPrice <= 0)
        {
            BuyItem(resItem);
            return;
        }
        Shell.ShowPopup<Popup_BuyItemConfirm>(poolable: true).Initialize(resItem.id, answer =>
        {
            if (answer == Popup_BuyItemConfirm.Yes)
                BuyItem(resItem);
        });
    }

    /// <summary>Asks, and buys one: the request carries no count.</summary>
    /// <param name="mousePos">Where the coins start to fly; by default at the pointer.</param>
    public void BuyItem(
        ResourceItem? resItem, Callback? callback = null, Vector2? mousePos = null, bool showLoading = true,
        bool showAlert = true, bool updateWithCashItem = true)
    {
        // These checks speak up whatever showAlert says; that parameter merely travels in the
        // request.
        if (resItem == null || resItem.id == ItemIDs.MEGAPHONE_ITEM || !IsBuyable(resItem, showAlert: true, checkMoney: true))
            return;

        // The pointer is read now, before a dialog opens, so that coins fly from the spot of the
        // first click and not from the dialog's button.
        var order = new ItemOrder(resItem, callback, mousePos ?? Input.Current.MousePosition);
        var request = new BuyCashItem { itemID = resItem.id, showAlert = showAlert, updateWithCashItem = updateWithCashItem };
        if (resItem.ContainsTag(CHANGE_CLAN_NAME))
            AskForClanName(order);
        else if (resItem.ContainsTag(CHANGE_RANDOM_CLAN_NAME_COLOR) || resItem.ContainsTag(CHANGE_RAINBOW_CLAN_NAME_COLOR))
            Confirm(order, () => BuyClanNameColor(order));
        else
            Confirm(order, () => Send(request, order, showLoading)).SetBMHeader();
    }

    public void BuyAdvertiseParty(bool isSpecial, Color color) =>
        this.Ask(new BuyAdvertiseParty { special = isSpecial, color = color.ToUInt() }, static reply =>
        {
            // Whole seconds, rounded down: 5900 milliseconds give 5.
            long secondsToWait = reply.param1 / TimeSpan.MillisecondsPerSecond;
            if (!StatusCode.IsSuccess(reply.status))
                Shell.HandleCommonStatus(reply.status, StatusCode.L(reply.status, secondsToWait));
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);

    /// <summary>
    /// A price of 0 or less is never short. Without a player the balance counts as 0, so any
    /// positive price is.
    /// </summary>
    static bool IsShort(long price, Currency currency) => price > 0 && price > (MyPlayer.Get()?.GetCurrency(currency) ?? 0);

    static bool Refuse(string reason)
    {
        Shell.ShowAlert(Popup_Alert.Type.OK, reason);
        return false;
    }

    /// <summary>
    /// Shows the price from the item's record. Closing the question reports a 0 to the caller
    /// through Fail.
    /// </summary>
    static Popup_Alert Confirm(ItemOrder order, Action onBuy)
    {
        var (currency, amount) = order.Item.GetPriceType();
        return Shell.ShowQuestionOnTop("Scene_Shop_BuyItem".L(order.Item.name), onBuy)
            .SetButtonType(Popup_Alert.Type.BUY_CANCEL)
            .SetPrice(currency, amount)
            .SetButtonCallback(BtClose, order.Fail);
    }

    static void PlayGain(ResourceItem item, Vector2 origin)
    {
        if (item.addCashMoney > 0)
            Scene_Game.Get()?.PlayFXRuby(origin, null, 1, SecondsBetweenCoins);
        if (item.addGameMoney > 0)
        {
            // One coin for each 100 gold, but at least one: 250 gives 2 and 40 gives 1. Saturating
            // keeps a huge amount from wrapping round to a negative count.
            int coins = int.CreateSaturating(Math.Max(item.addGameMoney / GoldPerFlyingCoin, 1));
            Scene_Game.Get()?.PlayFXCoin(origin, null, coins, SecondsBetweenCoins);
        }
    }

    void AskForClanName(ItemOrder order)
    {
        if (MyPlayer.State?.Record.@public?.clanName is not { Length: > 0 } current)
            return;
        Shell.ShowPopup<Popup_Input>().Initialize("Alert_ChangeClanName".L(), Rename)
            .SetLimit(ClanNameLength).SetOKText(order.Item.GetPriceText()).SetDefaultText(current);

        // The input stays until the server has agreed.
        bool Rename(Popup_Input input, string name)
        {
            // Bad words are looked for before invalid characters, and the player hears of the
            // first problem found.
            int status = HasBadWord(name) ? StatusCode.NAME_CONTAINS_BAD_CHARACTER
                : ValidNameFilter.ContainsInvalidWord(name) ? StatusCode.NAME_CONTAINS_WRONG_CHARACTER
                : StatusCode.SUCCESS;
            bool isFit = status == StatusCode.SUCCESS || Refuse(StatusCode.L(status));
            // The copied order carries the input, so that a successful reply can close it. A
            // refused try calls Fail while the input stays, so one order may report 0 several
            // times before its 1.
            if (isFit && CheckItemAffordable(order.Item))
                Send(new BuyChangeClanName { itemID = order.Item.id, name = name }, order with { Input = input });
            else
                order.Fail();
            return false;
        }
    }

    void BuyClanNameColor(ItemOrder order)
    {
        // Checked again because the balance may have changed while the question was open.
        if (!CheckItemAffordable(order.Item))
        {
            order.Fail();
            return;
        }
        // The random part stays below 0xFFFFFF and so cannot touch the mark in the top byte:
        // 0x123456 becomes 0xFE123456.
        uint color = order.Item.ContainsTag(CHANGE_RANDOM_CLAN_NAME_COLOR)
            ? Utility.GetRandomColor().ToUInt()
            : RainbowMark | (uint)Stage.Current.Random.Next(0xFFFFFF);
        Send(new BuyChangeClanNameColor { itemID = order.Item.id, color = color }, order);
    }

    /// <summary>
    /// Any status is let through, because HandleBuyItemResult has to report refusals to the caller
    /// as well. The player's record is renewed from the reply in the apply step.
    /// </summary>
    void Send(IRequest<BuyCashItem.Result> request, ItemOrder order, bool showLoading = true) => this.Ask(
        request, reply => HandleBuyItemResult(reply, order),
        AskOptions.AnyStatus | AskOptions.OneAtATime | (showLoading ? AskOptions.None : AskOptions.NoOverlay),
        apply: static reply => MyPlayer.Get()?.UpdateTPlayer(reply.player, fireEvent: true));

    void HandleBuyItemResult(BuyCashItem.Result reply, ItemOrder order)
    {
        if (StatusCode.IsSuccess(reply.status))
        {
            order.Callback?.Invoke(1, reply.getItemID);
            order.Input?.Hide();
            if (ResourceItem.Get(reply.itemID) is not { } item)
                return;
            PlayGain(item, order.Origin);
            Announce(item, reply);
        }
        else
        {
            order.Fail();
        }
        Shell.HandleCommonStatus(reply.status);
        OnRefresh?.Invoke();
    }

    static void Announce(ResourceItem item, BuyCashItem.Result reply)
    {
        // The new name is copied into the clan before the event goes out, so that listeners who
        // read the clan find it there.
        if (item.ContainsTag(CHANGE_CLAN_NAME) && reply.player?.@public is { } renamed)
        {
            MyPlayer.Get()?.gs_tClan?.name = renamed.clanName;
            Shell.DispatchEvent(GameEventType.MY_CLAN_UPDATED);
        }
        if (item.type == ResourceItemType.CRAFT_SLOT)
            Shell.DispatchEvent(GameEventType.BUY_CRAFT_SLOT);
        // A purchase that hands over no items, such as one with a mere effect, raises no such
        // event.
        if (reply.getItemID.Count > 0)
            Shell.DispatchEvent(GameEventType.SUCCESS_BUY_ITEM, reply.itemID, reply.getItemID);
    }

    /// <param name="Input">The dialog that a success closes.</param>
    sealed record ItemOrder(ResourceItem Item, Callback? Callback, Vector2 Origin, UIPopup? Input = null)
    {
        public void Fail() => Callback?.Invoke(0, null);
    }
}
