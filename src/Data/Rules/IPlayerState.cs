namespace Orvane;

/// <summary>
/// A character as the rules see it. The client's player and the server's implement it, so that both judge alike; a rule that
/// needs to know more adds a member here.
/// </summary>
public interface IPlayerState
{
    TPlayer Record { get; }

    TClan? Clan { get; }

    /// <summary>The server's time in Unix seconds.</summary>
    double Now { get; }

    IReadOnlyList<TItem> GetBagItems(int bagID);

    TQuest? GetTQuestByDataID(long id);

    int GetZodiacLevel(Zodiac.Type zodiacType);

    long GetEventCurrencyCount(long eventPointID);
}
