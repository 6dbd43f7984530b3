/*
 * Lets the player choose how many levels to add to a bag and reports the choice through a
 * callback, leaving the purchase to whoever opened the popup. Initialize must run first, since it
 * stores the bag, its current level and the limit that AddCount works from. The plus and minus
 * buttons, the end of text input and Initialize itself go through AddCount, which redraws slots
 * and price. OnOK and OnNo both end in Answer, which closes the popup and invokes the callback.
 */
namespace Orvane;

/// <summary>Asks how far to extend the bag or the storage, and shows the slots and the price. Its opener buys.</summary>
public sealed class Popup_ExtendCapacity : UIPopup
{
    public readonly Label txtDesc = null!, txtEtcDesc = null!;

    readonly UIHeaderComponent header = null!;
    readonly Label txtCountFrom = null!, txtCountTo = null!, txtTotalPrice = null!;
    readonly Image imgPriceType = null!;
    readonly Button btCountMinus = null!, btCountAdd = null!;
    Callback<int, int>? _callback;
    ResourceItem? _resItem;
    int _currentLevel = 1, _count = 1, _maxCount = 1;

    /// <param name="callback">Gets the bag's id and the number of levels, or two zeros when the player declines.</param>
    public void Initialize(int bagItemID, Callback<int, int>? callback, int maxCount)
    {
        _resItem = ResourceManager.Get().GetItemByID(bagItemID);
        if (_resItem == null)
        {
            Hide();
            return;
        }

        _callback = callback;
        _maxCount = Math.Max(maxCount, 1);
        _currentLevel = MyPlayer.Get()?.GetBagLevel(bagItemID) ?? 1;
        header.SetHeaderText((bagItemID == ItemIDs.GAME_BAG ? "Popup_ExtendCapacity_Bag" : "Popup_ExtendCapacity_Storage").L());
        var currency = BagExtensionRule.GetCurrency(_resItem);
        imgPriceType.SetActive(currency != null);
        // With no currency the icon is hidden, and gold only gives the sprite lookup a value to
        // work with.
        imgPriceType.Sprite = GlobalData.Get().GetCurrencySprite(currency ?? Currency.GOLD);
        AddCount(0);
    }

    public void AddCount(int add)
    {
        if (_resItem is not { } bag)
            return;
        // The count stays between 1 and _maxCount: at 3 with a maximum of 3, adding 1 gives 4,
        // which is cut back to 3.
        _count = Math.Clamp(_count + add, 1, _maxCount);
        txtCountFrom.Text = SlotsAt(_currentLevel);
        txtCountTo.Text = SlotsAt(_currentLevel + _count);
        txtTotalPrice.Text = BagExtensionRule.GetPrice(bag, _currentLevel, _count).ToMoneyNum();
        Stepping.Offer(btCountMinus, _count > 1, btCountAdd, _count < _maxCount);

        // A bag that the rule does not list is shown with 0 slots instead of being looked up.
        string SlotsAt(int level) =>
            "Slot_F".L(BagExtensionRule.Bags.Contains((int)bag.id) ? BagExtensionRule.GetCapacity(bag, level) : 0);
    }

    public void OnInputEndEdit() => AddCount(0);

    public override void OnOK() => Answer((int)(_resItem?.id ?? 0), _count);

    public void OnNo() => Answer(0, 0);

    public void OnBuyMoney()
    {
        PlayClick();
        Popup_CashShop.ShowCategory(GameData.SHOP?.SHORTCUT_SHOP_MONEY_GOLD_KEY, ItemIDs.RUBY);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Stepping.Connect(btCountMinus, btCountAdd, AddCount);
    }

    void Answer(int bagItemID, int count)
    {
        PlayClick();
        CloseAfter(() => _callback?.Invoke(bagItemID, count));
    }
}
