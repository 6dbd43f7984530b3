/*
 * Shows the building price and, on OK, asks the manager to create the house. The caller can chain
 * SetActionOnSuccess after Initialize to receive the new house.
 */
namespace Orvane;

/// <summary>Asks before the house is bought.</summary>
public sealed class Popup_CreateHousing : HousingPopup
{
    readonly Panel_Price price = null!;
    Action<THousingInfo>? _callbackSuccess;

    public Popup_CreateHousing Initialize(GameDataHousingPrice cost)
    {
        // Gold goes first if both amounts are set; if both are below 1, the price panel is left
        // untouched.
        if (cost.gold >= 1)
            price.Initialize(Currency.GOLD, cost.gold);
        else if (cost.ruby >= 1)
            price.Initialize(Currency.RUBY, cost.ruby);
        return this;
    }

    public void SetActionOnSuccess(Action<THousingInfo>? action) => _callbackSuccess = action;

    public override void OnOK() => Shell.Click(() => Housing.CreateHousingField(Hide, _callbackSuccess));
}
