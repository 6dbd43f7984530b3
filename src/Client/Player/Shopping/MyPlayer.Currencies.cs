/*
 * Answers how much the player holds of a currency and whether a price can be met. Balances come
 * from the player's data, the clan's data or a count of held items, depending on the currency.
 * Event currencies are kept apart, in a dictionary that update packets fill.
 */
namespace Orvane;

// What the player can pay with.
public sealed partial class MyPlayer
{
    readonly Dictionary<long, TEventCurrency> _teventCurrencies = [];

    /// <summary>The item that stands for the currency; -1 when none does.</summary>
    public static int GetDataID(Currency currency) => currency switch
    {
        Currency.GOLD => ItemIDs.GOLD,
        Currency.RUBY => ItemIDs.RUBY,
        Currency.FRIENDSHIP => ItemIDs.FRIENDSHIP_POINT,
        Currency.ABYSS => ItemIDs.ABYSSTOWER_TICKET,
        Currency.RAID => ItemIDs.RAID_TICKET,
        Currency.TELEPORT => ItemIDs.TELEPORT_TICKET,
        Currency.CLANSTAMP => ItemIDs.CLAN_SEAL,
        Currency.CLANGOLD => ItemIDs.CLAN_COIN,
        Currency.CLANCAPITAL => ItemIDs.CLAN_CAPITAL,
        Currency.CLANRAID => ItemIDs.CLANRAID_TICKET,
        Currency.SAPPHIRE => ItemIDs.SAPPHIRE,
        Currency.DAILY_DUNGEON => ItemIDs.DAILYDUNGEON_TICKET,
        Currency.EXP_TOKEN => ItemIDs.EXP_TOKEN,
        Currency.SILVER => ItemIDs.SILVER,
        Currency.EVENT_TOKEN => ItemIDs.EVENT_TOKEN,
        _ => -1,
    };

    /// <summary>
    /// A missing player, clan or balance reads as 0, as does a currency without a case here.
    /// Tickets and tokens have no balance field, so they are counted as items under the ID from
    /// GetDataID.
    /// </summary>
    public long GetCurrency(Currency currency) => currency switch
    {
        Currency.GOLD => gs_tplayer?.currency?.gold,
        Currency.RUBY => gs_tplayer?.currency?.ruby,
        Currency.FRIENDSHIP => gs_tplayer?.currency?.friendship_point,
        Currency.CLANGOLD => gs_tplayer?.currency?.clan_gold,
        Currency.SAPPHIRE => gs_tplayer?.currency?.sapphire,
        Currency.EXP_TOKEN => gs_tplayer?.currency?.exp_token,
        Currency.SILVER => gs_tplayer?.currency?.silver,
        Currency.CLANCAPITAL => gs_tClan?.game_money,
        Currency.ABYSS or Currency.RAID or Currency.CLANRAID or Currency.DAILY_DUNGEON =>
            this.CountHeld(GetDataID(currency), ItemIDs.CABINET_BAG),
        Currency.TELEPORT or Currency.CLANSTAMP or Currency.EVENT_TOKEN => this.CountHeld(GetDataID(currency)),
        _ => null,
    } ?? 0;

    /// <summary>
    /// With too little gold and showAlert set, the result is whatever the popup call returns;
    /// without showAlert it is false.
    /// </summary>
    public bool CheckAffordGameMoneyPrice(long price, bool showAlert) =>
        CanAfford(Currency.GOLD, price) || (showAlert && Shell.HandleCommonStatusAsPopup(StatusCode.NOT_ENOUGH_GAME_MONEY));

    public bool CheckAffordCashMoneyPrice(int price, bool showAlert) =>
        CanAfford(Currency.RUBY, price) || (showAlert && Shell.HandleCommonStatusAsPopup(StatusCode.NOT_ENOUGH_CASH_MONEY));

    public bool CheckAffordFriendPointPrice(int price, bool showAlert) =>
        CanAfford(Currency.FRIENDSHIP, price) || (showAlert && Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_FRIENDSHIP_POINT));

    public long GetEventCurrencyCount(long event_point_id) => _teventCurrencies.GetValueOrDefault(event_point_id)?.amount ?? 0;

    /// <summary>
    /// Merges by currency_id: currencies missing from the list keep their amounts, the last of two
    /// entries with one ID wins, and null changes nothing.
    /// </summary>
    public void UpdateEventCurrencies(List<TEventCurrency>? currencies) =>
        currencies?.ForEach(currency => _teventCurrencies[currency.currency_id] = currency);

    /// <summary>
    /// A price below 1 is met even before the player's data is there. For a price of 100, a balance
    /// of 100 is enough and 99 is not.
    /// </summary>
    bool CanAfford(Currency currency, long price) => price < 1 || GetCurrency(currency) >= price;

    [OnPacket]
    void HandlePacket_EventCurrencyUpdated(EventCurrencyUpdated update)
    {
        if (update.currencies is [])
            return;
        // Stored before publishing, so that listeners already read the new amounts.
        UpdateEventCurrencies(update.currencies);
        Publish(GameEventType.MY_EVENT_CURRENCY_UPDATED);
    }
}
