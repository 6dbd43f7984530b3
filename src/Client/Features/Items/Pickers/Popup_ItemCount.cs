/*
 * Lets the player choose a count and hands it to a single callback. The shorter Initialize
 * overloads lead to the last one, which stores the mode, price and callback, writes the texts and
 * sets the stepper's range. From then on the stepper holds the count, until OnOK or OnNo sends an
 * answer through Answer. The mode picks the text keys and decides whether prices are shown.
 */
namespace Orvane;

/// <summary>Asks how many of a stack to buy, sell or move. Declining answers 0; closing answers nothing.</summary>
public sealed class Popup_ItemCount : UIPopup
{
    public enum Type { BUY_ITEM, SELL_ITEM, DROP_ITEM, PUT_ITEM, TAKE_ITEM, STORAGE_ITEM, PUT_GIVE_QUEST_ITEM, DECOMPOSE_ITEM }

    readonly UIHeaderComponent header = null!;
    readonly Thumb thumb = null!;
    readonly CountStepper stepper = null!;
    readonly Label txtDesc = null!, txtPrice = null!, txtTotalPrice = null!;
    readonly SceneObject priceLines = null!;
    readonly Button btYes = null!;
    Type _type;
    long _price;
    Callback<int>? _callback;

    /// <summary>What the mode's text keys end in.</summary>
    string Topic => _type switch
    {
        Type.BUY_ITEM => "BuyItem",
        Type.SELL_ITEM => "SellItem",
        Type.DROP_ITEM => "DropItem",
        Type.PUT_ITEM => "PutItem",
        Type.TAKE_ITEM => "TakeItem",
        Type.STORAGE_ITEM => "StorageItem",
        Type.PUT_GIVE_QUEST_ITEM => "PutGiveQuestItem",
        _ => "DecomposeItem",
    };

    bool HasPrice => _type is Type.BUY_ITEM or Type.SELL_ITEM;

    public static Popup_ItemCount Show(Type type, TItem titem, Callback<TItem, int> callback) =>
        Shell.ShowPopup<Popup_ItemCount>().Initialize(type, titem, callback);

    public Popup_ItemCount Initialize(Type type, TItem? titem, Callback<TItem, int>? callback) => Initialize(type, titem, 0, callback);

    /// <summary>
    /// Wraps the callback so that it receives the stack along with the count, and takes the stack's
    /// size as the maximum. For a null item or one without data, nothing is filled in or stored.
    /// </summary>
    public Popup_ItemCount Initialize(Type type, TItem? titem, long price, Callback<TItem, int>? callback) =>
        titem?.GetData() is { } resItem
            ? Initialize(type, resItem, price, count => callback?.Invoke(titem, count), titem.count)
            : this;

    public Popup_ItemCount Initialize(Type type, ResourceItem resItem, long price, Callback<int>? callback, int maxCount)
    {
        _type = type;
        _price = price;
        _callback = callback;
        // The header copies this text, so SetDeed must come after Initialize and then changes the
        // button alone.
        btYes.Text = $"Popup_ItemCount_Title_{Topic}".L();
        header.SetHeaderText(btYes.Text);
        thumb.RefreshItem(resItem);
        txtDesc.Text = (type == Type.DECOMPOSE_ITEM ? "Popup_ItemCount_Decompose" : $"Popup_ItemCount_{Topic}").L(resItem.name);
        priceLines.SetActive(HasPrice);
        txtPrice.Text = $"x {Gold(price)}";
        stepper.Initialize(1, maxCount);
        return this;
    }

    /// <summary>Names on the button what it does, where that is not yet what the title says.</summary>
    public void SetDeed(string key) => btYes.Text = key.L();

    public void SetCount(int count) => stepper.Set(count);

    public void AddCount(int add) => stepper.Add(add);

    /// <summary>The whole stack, or as many as the player can pay for.</summary>
    public void OnCountAll()
    {
        PlayClick();
        long gold = MyPlayer.Get()?.GetCurrency(Currency.GOLD) ?? 0;
        // With 1000 gold at 40 each, a purchase asks the stepper for 25; the division rounds down.
        // A price of 0 asks for 0, which avoids dividing by zero.
        stepper.Set(_type != Type.BUY_ITEM ? stepper.Max : _price > 0 ? gold / _price : 0);
    }

    public override void OnOK() => Answer(stepper.Count);

    public void OnNo() => Answer(0);

    static string Gold(long amount) => "GameMoney_F".L(amount.ToMoneyNum());

    void RefreshTotal()
    {
        // Multiplied in 128 bits and then held to the range of long, so a huge total shows the
        // largest long instead of wrapping round to a negative.
        if (HasPrice)
            txtTotalPrice.Text = $"Popup_ItemCount_{Topic}_Result".L(Gold(long.CreateSaturating((Int128)_price * stepper.Count)));
    }

    /// <summary>
    /// A refusal reaches the callback as well, so callbacks have to expect 0.
    /// </summary>
    void Answer(int count) => CloseAfter(PlayClick, () => _callback?.Invoke(count));
}
