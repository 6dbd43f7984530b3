/*
 * Sends a player's line to the world channel after checking, in this order, the chat login, the
 * balance, the words and whether the text is blank. The first check that fails ends the attempt,
 * and blank text does so without a message.
 */
namespace Orvane;

// Paying for a line to the whole world.
public sealed partial class ItemManager
{
    public void BuyMegaphone(string text, Color selectedColor, Currency currency, int currencyAmount)
    {
        if (!ChatClient.RequireLogin() || MyPlayer.Get() is not { } me)
            return;
        // The amount is compared here but neither deducted nor sent. A balance equal to the price
        // is enough.
        if (me.GetCurrency(currency) < currencyAmount)
        {
            if (currency == Currency.RUBY)
                Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_CASH_MONEY);
            else if (currency == Currency.GOLD)
                Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_GAME_MONEY);
        }
        else if (IsOffensive(text))
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "AlertContainsBadWord".L());
        }
        else if (!string.IsNullOrWhiteSpace(text))
        {
            WorldClient.Get().SendPacket(new MessageWorldInChannel { message = text, color = selectedColor.ToUInt() });
        }
    }

    static bool IsOffensive(string text) => HasBadWord(text) || ProfanityFilter.GetOffending(text).Any();

    /// <summary>
    /// Clan names use this test by itself, without the ProfanityFilter that IsOffensive adds.
    /// </summary>
    static bool HasBadWord(string text) =>
        Enum.GetValues<BadWordFilter.Type>().Any(list => BadWordFilter.ContainsBadWord(list, text));
}
