namespace Orvane.Practice;

/// <summary>The person who runs the bargain sale. The client adds the sale to any answers that she offers.</summary>
static class BargainSeller
{
    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Person.Kind.ContainsTag(ResourceTag.BARGAIN_SALE_NPC))
            talk.Offer(new(player.Translate("BargainSale"), Greet));

        void Greet() =>
            talk.Ask(player.Translate("Exchange_Bargain_Greeting"), new Choice(player.Translate("Exchange_Bargain_Leave")));
    }
}
