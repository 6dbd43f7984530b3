namespace Orvane.Practice;

/// <summary>The steward who gives a prize for each event token, in the sizes that the settings list.</summary>
static class TokenExchange
{
    const string Script = "tokens";

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script == Script)
            talk.Offer(new(player.Translate("Talk_Tokens"), Open));

        void Open() => talk.Open(new() { type = Constants.NPCCommand.OPEN_EVENT_TOKEN_EXCHANGE });
    }

    [Handles]
    static ExchangeEventToken.Result Trade(Player player, ExchangeEventToken request) => new()
    {
        status = !player.Field.Residents.Any(person => person.Kind.startScript == Script) ? StatusCode.CANNOT_USE_HERE
            : GameData.EXCHANGE?.EXCHANGE_EVENT_TOKEN.Contains(request.count) != true ? StatusCode.BAD_REQUEST
            : new Exchange(player).Pay(ItemIDs.EVENT_TOKEN, request.count, StatusCode.NOT_ENOUGH_EVENT_TOKEN)
                .Give(ItemIDs.EVENT_PRIZE, request.count).Commit(),
    };

    [Veteran]
    static void GiveTokens(Player player) => new Exchange(player).Give(ItemIDs.EVENT_TOKEN, 60).MailOverflow().Commit();
}
