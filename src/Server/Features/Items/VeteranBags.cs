namespace Orvane.Practice;

/// <summary>The veteran's bags: made large before the other features give their things, and filled up after that.</summary>
static class VeteranBags
{
    [Veteran(Order = -3)]
    static void Extend(Player player)
    {
        var bag = player.Character.Record.gameBag!;
        BagExtension.SetLevel(player, bag, Math.Max(bag.level, Hoard.BagLevel));
    }

    /// <summary>Not as gains: the client would offer to put on each piece that it is told of.</summary>
    [Veteran(Order = 1)]
    static void Fill(Player player)
    {
        var record = player.Character.Record;
        foreach (var (kind, count, level) in Hoard.Complete(record.gameBag!.items))
            Add(player, record.gameBag, kind, count, level);
        foreach (var costume in Hoard.Costumes.Where(kind => player.CountOf(kind.id) == 0))
            Add(player, record.avatarBag!, costume, count: 1, level: 0);
        player.Send(new PlayerUpdated
        {
            player = new() { id = record.id, location = record.location, gameBag = record.gameBag, avatarBag = record.avatarBag },
        });
        player.RefreshStats();
    }

    public static void Add(Player player, TPlayerGameBag bag, ResourceItem kind, int count, int level)
    {
        if (bag.items.Count >= bag.capacity)
            return;
        var item = ItemMaker.Make(player.Server, kind.id, count);
        item.id = player.Server.NextID();
        item.level = level;
        bag.items.Add(item);
    }
}
