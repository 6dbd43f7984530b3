namespace Orvane;

/// <summary>A price in gold and one in rubies, of which the player pays either.</summary>
public sealed class CurrencyChoice : Widget
{
    readonly Toggle tgGold = null!, tgRuby = null!;
    readonly Label txtGoldPrice = null!, txtRubyPrice = null!;

    /// <summary><c>NONE</c> when neither is accepted.</summary>
    public Currency Chosen => tgGold.On ? Currency.GOLD : tgRuby.On ? Currency.RUBY : Currency.NONE;

    public void Show(GameDataHousingPrice price)
    {
        Offer(tgRuby, txtRubyPrice, price.ruby);
        Offer(tgGold, txtGoldPrice, price.gold);
    }

    static void Offer(Toggle toggle, Label label, int amount)
    {
        label.Text = amount < 1 ? "Popup_Upgrade_Housing_CanNot_Select".L() : amount.ToMoneyNum();
        toggle.Interactable = amount >= 1;
        if (amount >= 1)
            toggle.On = true;
    }
}
