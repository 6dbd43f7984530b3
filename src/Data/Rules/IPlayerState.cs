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

    /// <summary>Whether one of the two potion buttons holds this kind.</summary>
    bool IsChosenPotion(long dataID) => Record.quick_slot?.quick is { } quick
        && (quick.potionSlot1 == dataID || quick.potionSlot2 == dataID);

    TQuest? GetTQuestByDataID(long id);

    int GetZodiacLevel(Zodiac.Type zodiacType);

    long GetEventCurrencyCount(long eventPointID);
}
