namespace Orvane.Practice;

// The player as the rules that it shares with the client see it.
sealed partial class Player : IPlayerState
{
    public TPlayer Record => Character.Record;

    double IPlayerState.Now => Server.Now;

    TClan? IPlayerState.Clan => Character.Clan?.Record;

    IReadOnlyList<TItem> IPlayerState.GetBagItems(int bagID) => Character.Bag(bagID)?.items ?? [];

    long IPlayerState.GetEventCurrencyCount(long eventPointID) => State<EventPoints>().Amounts.GetValueOrDefault(eventPointID);

    TQuest? IPlayerState.GetTQuestByDataID(long id) => State<QuestLog>().Find(id);

    int IPlayerState.GetZodiacLevel(Zodiac.Type zodiacType) => State<Guardians>().Find(zodiacType)?.level ?? 0;
}
