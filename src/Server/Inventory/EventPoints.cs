namespace Orvane.Practice;

/// <summary>A character's event currencies, by the id of the item that stands for each.</summary>
sealed class EventPoints() : CharacterState("event-points")
{
    public Dictionary<long, long> Amounts { get; set; } = [];

    public IEnumerable<TEventCurrency> Describe() =>
        Amounts.Select(entry => new TEventCurrency { currency_id = entry.Key, amount = entry.Value });

    [OnLogin]
    static void Send(Player player)
    {
        var update = new EventCurrencyUpdated();
        update.currencies.AddRange(player.State<EventPoints>().Describe());
        if (update.currencies.Count > 0)
            player.Send(update);
    }
}
