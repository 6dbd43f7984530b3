/*
 * Keeps one counter per event for the whole world, while what each player has claimed stays in
 * that player's own standing. Spending arrives through Hear and purchases through CountPurchase,
 * and both go to Count, which ignores kinds other than the event's own. Reached reads the shared
 * counter, so the ladder base judges every player by the same total.
 */
namespace Orvane.Practice;

/// <summary>Gifts for everybody, by what all players together have spent or bought in this term.</summary>
[RunsEvents(PlayEventType.WORLD_USE_RUBY, PlayEventType.WORLD_ACCUMULATED_PAYMENT, PlayEventType.WORLD_PURCHASE_COUNT,
    PlayEventType.WORLD_USE_RUBY_COUNT)]
sealed class WorldTallyEvent : LadderEvent<ResourceEvent>
{
    /// <summary>Of the first step, so that one player alone gets there.</summary>
    const double HeadStart = 0.8;

    protected override IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> Steps => Data switch
    {
        ResourceEventWorldUseRuby rubies => rubies.useRubyRewards,
        ResourceEventWorldAccumPayment payments => payments.paymentRewards,
        _ => ((ResourceEventWorldPurchaseCount)Data).purchaseCountReward,
    };

    protected override int Reached => Tally.Counter;

    /// <summary>
    /// For purchase counts, a claim takes all due steps up to the key; for the other kinds, the
    /// keys must be steps themselves.
    /// </summary>
    protected override bool ClaimsByCounter => Data is ResourceEventWorldPurchaseCount;

    EventStanding Tally
    {
        get
        {
            var tallies = Server.State<Tallies>().ByEvent;
            // A tally from before this term is replaced on first access, so even reading Reached
            // can start a new one.
            if (tallies.TryGetValue(Data.id, out var tally) && tally.TermStart >= Term.Start)
                return tally;
            // Rounded down: a lowest step of 1000 starts at 800, one of 1 at 0. Without steps the
            // start is 0.
            int start = (int)(Steps.Keys.DefaultIfEmpty().Min() * HeadStart);
            return tallies[Data.id] = new() { TermStart = Term.Start, Counter = start };
        }
    }

    public override void Hear(ProgressEvent progress)
    {
        if (progress is not Spent { ItemID: ItemIDs.RUBY } spent)
            return;
        Count(PlayEventType.WORLD_USE_RUBY, spent.Count);
        Count(PlayEventType.WORLD_USE_RUBY_COUNT, 1);
    }

    protected override void Describe(TEvent record)
    {
        base.Describe(record);
        // The total lives in Tally, not in this player's Standing.Counter, so it has to be put in
        // the record here.
        record.play_counter = Reached;
    }

    // Nothing is paid in money here, so the rubies that are bought stand for it.
    [OnPurchase]
    static void CountPurchase(Purchase purchase) => purchase.Then(() =>
    {
        long rubies = purchase.Exchange.Received.Where(item => item.data_id == ItemIDs.RUBY).Sum(item => (long)item.count);
        foreach (var tally in purchase.Player.Events().OfType<WorldTallyEvent>())
        {
            // A purchase without rubies still counts as one here, and adds 0 to the payments
            // below.
            tally.Count(PlayEventType.WORLD_PURCHASE_COUNT, 1);
            tally.Count(PlayEventType.WORLD_ACCUMULATED_PAYMENT, rubies);
        }
    });

    void Count(PlayEventType counted, long amount)
    {
        if (Data.type != counted)
            return;
        // Taken before the change, since HasPassedStepSince compares it with the new Reached.
        int before = Reached;
        Tally.Counter = int.CreateSaturating(before + amount);
        if (!HasPassedStepSince(before))
            return;
        // The step is reached for everybody at once, so all players in the world who have this
        // event running are told, not just the one who raised it.
        foreach (var player in Server.World.Players)
            player.FindEvent<WorldTallyEvent>(Data.id)?.Publish();
    }

    sealed class Tallies() : WorldState("event-tallies")
    {
        public Dictionary<long, EventStanding> ByEvent { get; } = [];
    }
}
