/*
 * Lets the player pick a colour for a line to the whole world, shows its price and a preview, and
 * hands the choice to a callback; the class sends no request itself. InitMegaphone and InitPartyAd
 * are the two ways in. Each sets the price, the limit and the action of the buy button first, and
 * only then calls Initialize, which reads them to fill the shared controls.
 */
namespace Orvane;

/// <summary>A line for the whole world, its colour and its price: a megaphone's, or a party's advertisement.</summary>
public sealed class Popup_InputColor : UIPopup
{
    public delegate void PartyADCallback(bool isSpecial, Color color);

    public delegate void MegaphoneCallback(string text, Color color, Currency currency, int cost);

    const int AdvertisementLimit = 100;

    readonly UIHeaderComponent header = null!;
    readonly Label txtDesc = null!, textLimit = null!, txtPreview = null!;
    readonly InputField input = null!;
    readonly CostButton buyButton = null!;
    readonly ColorPalette palette = null!;

    /// <summary>
    /// Both fields must be set before Initialize, which shows them as the price. The megaphone's
    /// callback also receives them; the party's does not.
    /// </summary>
    Currency currency;
    int currencyAmount;

    public void InitMegaphone(string? chatStr, int characterLimit, MegaphoneCallback? callback)
    {
        currency = (Currency)GameData.Get().GetScalar("Chat_WorldMessage_CurrencyID", 1);
        currencyAmount = GameData.Get().GetScalar("Chat_WorldMessage_CurrencyAmt", 100);
        header.SetHeaderText("Megaphone".L());
        txtDesc.Text = "Popup_InputColor_Megaphone_Desc".L();
        input.Limit = characterLimit;
        // Text and colour are read when the purchase goes through, not when the popup opens, so
        // later edits count.
        buyButton.Click = () =>
            CloseAfter(() => callback?.Invoke(input.Text.RemoveTag(), palette.Selected, currency, currencyAmount));
        // A null line becomes an empty one here, because Initialize takes null to mean that the
        // input keeps its present text.
        Initialize((chatStr ?? "").Head(characterLimit), GameData.Get().GetStringArray("MegaphoneColors"));
        this.WaitForFrame(input.TakeFocus);
    }

    public void InitPartyAd(bool isSpecial, PartyADCallback? callback)
    {
        // Without a party there is nothing to advertise: the popup hides and the callback never
        // runs.
        if (MyPlayer.Get()?.gs_tparty is not { } party)
        {
            Hide();
            return;
        }

        currency = Currency.GOLD;
        currencyAmount = GameData.Get().GetScalar("Party_Advertise_Coin", 500);
        header.SetHeaderText("UI_Title_AdvertiseParty".L());
        txtDesc.Text = "Popup_InputColor_PartyAD_Desc".L();
        input.Limit = AdvertisementLimit;
        // The text is built from the party and cannot be edited, so the callback gets only the
        // kind and the colour.
        input.Interactable = false;
        textLimit.SetActive(false);
        buyButton.Click = () => CloseAfter(() => callback?.Invoke(isSpecial, palette.Selected));
        Initialize(PartyTexts.Advertisement(party), GameData.Get().GetStringArray("PartyPRColors"));
    }

    public void Initialize(string? chatStr, IEnumerable<string?> clist)
    {
        input.Text = chatStr ?? input.Text;
        // Needs input.Limit to be set already: a line of 5 letters with a limit of 100 shows as
        // "5/100".
        TextChanged(input.Text);
        header.SetCurrency(currency);
        buyButton.SetName("UI_Buy".L()).SetPrice(currency, currencyAmount);
        palette.Show(clist);
    }

    public void TextChanged(string str)
    {
        textLimit.Text = FormattableString.Invariant($"{str.Length}/{input.Limit}");
        txtPreview.Text = $"{MyPlayer.Get()?.gs_name} : {str}";
    }

    void Preview(Color color) => txtPreview.Color = color;
}
