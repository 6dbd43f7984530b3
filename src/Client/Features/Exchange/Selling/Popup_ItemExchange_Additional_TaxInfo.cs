namespace Orvane;

/// <summary>Explains the fee that is added to a price far from the market's.</summary>
public sealed class Popup_ItemExchange_Additional_TaxInfo : UIPopup
{
    readonly StatList rates = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        var sections = ExchangeRule.Settings.SALE_SAPPHIRE_ADDED_FEE_SECTIONS;
        foreach (var section in sections)
        {
            string range = section == sections[^1]
                ? "Exchange_AddedFee_From_F".L(section.start)
                : "Exchange_AddedFee_Range_F".L(section.start, section.end);
            rates.Add(range, $"{section.value}%");
        }
    }
}
