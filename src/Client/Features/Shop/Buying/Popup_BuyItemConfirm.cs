/*
 * Asks about a single item and sends the player's choice back as a number. Initialize must run on
 * the opened popup first: it looks the item up, stores the callback and fills the widgets, and
 * OnOK or OnNo later hands Yes or No to that callback. Show takes the same path for an offer that
 * nobody waits on, so it passes no callback.
 */
namespace Orvane;

/// <summary>Shows an item with its price, and tells its opener whether the player wants it.</summary>
public sealed class Popup_BuyItemConfirm : UIPopup
{
    public const int Yes = 0, No = -1;

    readonly Label txtName = null!, txtDesc = null!;
    readonly Image imgItem = null!;
    readonly Button btOK = null!, btTermsOfUse = null!;
    Callback<int>? _callback;

    /// <summary>For an offer by the server, which expects no answer.</summary>
    public static void Show(long itemID, int level)
    {
        var offer = Shell.ShowPopup<Popup_BuyItemConfirm>();
        offer.Mark(PopupKind.Unsolicited);
        offer.Initialize(itemID, null, level);
    }

    public void Initialize(long itemID, Callback<int>? callback, int level = 0, bool showTermsOfUse = false)
    {
        // An id without a resource hides the popup before the callback is stored, so that callback
        // gets no answer.
        if (ResourceItem.Get(itemID) is not { } item)
        {
            Hide();
            return;
        }

        _callback = callback;
        txtName.Text = item.name;
        txtDesc.Text = item.desc ?? "";
        imgItem.Sprite = GlobalData.Get().ValidateSprite(item.sprite.Get());
        btOK.Text = item.GetPriceText();
        btTermsOfUse.SetActive(showTermsOfUse);
    }

    public override void OnOK() => CloseAfter(PlayClick, () => _callback?.Invoke(Yes));

    public void OnNo() => CloseAfter(PlayClick, () => _callback?.Invoke(No));

    public void OnTermsOfUse() => Popup_Alert.ShowTermsOfUse();
}
