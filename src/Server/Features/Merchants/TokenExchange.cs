namespace Orvane.Practice;

/// <summary>The steward who gives a prize for each event token, in the sizes that the settings list.</summary>
static class TokenExchange
{
    const string Script = "tokens";
    const float SecondsToRead = 6;

    /// <summary>Whoever has a token is taken to the steward for nothing.</summary>
    public static bool Fetches(Player player, Land land, long personID) => GameData.EXCHANGE is { } exchange
        && personID == exchange.EVENT_TOKEN_TRADER_ID
        && land.ID == exchange.EVENT_TOKEN_MAP_ID_BY_NATION.GetValueOrDefault(player.Character.Public.hometownID)
        && player.CountOf(ItemIDs.EVENT_TOKEN) > 0;

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script == Script)
            talk.Offer(new(player.Translate("Talk_Tokens"), Open));

        void Open() => talk.Open(new() { type = Constants.NPCCommand.OPEN_EVENT_TOKEN_EXCHANGE });
    }

    /// <summary>Whoever finds a first token hears from the steward what it is for.</summary>
    [OnProgress]
    static void SendWord(Player player, Gained gained)
    {
        if (gained.ItemID == ItemIDs.EVENT_TOKEN && player.CountOf(ItemIDs.EVENT_TOKEN) == gained.Count
            && GameData.EXCHANGE is { } exchange)
        {
            player.Send(new Toast
            {
                type = Constants.ToastType.NPC,
                npc_id = exchange.EVENT_TOKEN_TRADER_ID,
                text = player.Translate("Tokens_FirstWord"),
                time = SecondsToRead,
            });
        }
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
