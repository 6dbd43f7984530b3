/*
 * Previews a party's advertisement and passes the chosen colour to the opener's callback.
 * Initialize must run first, since it sets the text, the price button and the palette.
 */
namespace Orvane;

/// <summary>Shows the party's advertisement in the colour that is chosen for it. Buying and closing are the opener's.</summary>
[Unused]
public sealed class Popup_AdvertiseParty : UIPopup
{
    /// <returns>Ignored.</returns>
    public new delegate bool Callback(bool isSpecial, Color color);

    readonly Label txtDesc = null!;
    readonly ColorPalette cellList = null!;
    readonly CostButton btnOK = null!;
    Callback? _callback;

    public void Initialize(TParty tparty, Callback? callback)
    {
        _callback = callback;
        // A party whose objective map is unknown is advertised by its name alone.
        txtDesc.Text = PartyTexts.Advertisement(tparty, "Popup_AdvertiseParty_Desc_Raid_F", "Popup_Party_Advertise_Raid_F");
        int price = GameData.Get().GetScalar("Party_Advertise_Coin", 500);
        btnOK.SetName("UI_Advertise".L()).SetPrice(Currency.GOLD, price);
        btnOK.Click = () => OnBuyAdvertiseParty(isSpecial: false);
        cellList.Show(GameData.Get().GetStringArray("PartyPRColors"));
    }

    /// <summary>
    /// Only recolours the preview. The purchase reads the colour from the palette itself.
    /// </summary>
    public void OnSelectColor(Color color) => txtDesc.Color = color;

    public void OnBuyAdvertiseParty(bool isSpecial)
    {
        PlayClick();
        // With a null callback the press does no more than play the click.
        _callback?.Invoke(isSpecial, cellList.Selected);
    }
}
