namespace Orvane.Practice;

/// <summary>Counts monsters as they fall and items as they are obtained. Nothing is used up, and bots collect nothing.</summary>
static class CollectionCounting
{
    /// <summary>Counts what the player holds, however it came by it.</summary>
    /// <returns>The collections that have changed.</returns>
    public static List<ResourceCollection> TakeStock(Player player)
    {
        var record = player.Character.Record;
        var held = player.Character.Bags.SelectMany(bag => bag.items).Select(item => (ID: (long)item.data_id, item.count))
            .Concat(record.pets!.pets.Select(pet => (ID: (long)pet.pet_data_id, pet.count)))
            .ToLookup(stack => stack.ID, stack => (long)stack.count);
        return Raise(player, _ => true, (goal, _) => held[goal.itemID].Sum());
    }

    public static void SendCollections(this Player player, IEnumerable<ResourceCollection> changed)
    {
        foreach (var data in changed)
            player.Send(new CollectionUpdated { collection = player.State<CollectionBook>().RecordOf(data) });
    }

    [OnProgress]
    static void CountKill(Player player, Killed killed)
    {
        if (killed.Victim is Monster monster)
            Add(player, goal => goal.unitID == monster.Kind.id, 1);
    }

    [OnProgress]
    static void CountItem(Player player, Gained gained) => Add(player, goal => goal.itemID == gained.ItemID, gained.Count);

    // After the other features have filled the bags.
    [Veteran(Order = 1000)]
    static void CountHoard(Player player) => player.SendCollections(TakeStock(player));

    static void Add(Player player, Predicate<ResourceCollection.Objective> isMeant, long amount) =>
        player.SendCollections(Raise(player, isMeant, (goal, old) => isMeant(goal) ? old + amount : old));

    static List<ResourceCollection> Raise(
        Player player, Predicate<ResourceCollection.Objective> isMeant, Func<ResourceCollection.Objective, int, long> recount) =>
    [
        .. ResourceManager.Get().allCollections.Where(data =>
            !player.Session.IsBot && data.objectives.Exists(isMeant) && player.State<CollectionBook>().Raise(data, recount)),
    ];
}
