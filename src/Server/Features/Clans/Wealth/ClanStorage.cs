namespace Orvane.Practice;

/// <summary>What belongs to a clan as a whole: four bags that grow by rows, and what found no room in them.</summary>
sealed class ClanStorage
{
    public const int SlotsInRow = 6;

    const int LongestLog = 300;

    /// <summary>One for each <see cref="Kind"/>.</summary>
    public List<TPlayerGameBag> Bags { get; } =
        [.. Enum.GetValues<Kind>().Select(kind => new TPlayerGameBag { bag_id = (int)kind, capacity = SlotsInRow })];

    /// <summary>Oldest first, as in the logs.</summary>
    public List<TClanBagExcessBaggage> Waiting { get; } = [];

    public List<TClanStorageHistory> Received { get; } = [];

    public List<TClanStorageHistory> Given { get; } = [];

    /// <summary>Changes whenever something new arrives.</summary>
    public long LastArrival { get; set; }

    /// <summary>The storage's tabs, as the client numbers them.</summary>
    public enum Kind { Weapon, Armor, Potion, Other }

    public static Kind KindOf(ResourceItem item) =>
        ItemRule.IsWeapon(item) ? Kind.Weapon
        : ItemRule.IsEquippable(item.type) ? Kind.Armor
        : ItemRule.IsEatable(item) ? Kind.Potion
        : Kind.Other;

    /// <returns>How many found no room.</returns>
    public int Put(PracticeServer server, TItem item, string giver)
    {
        int left = Stacking.Put(server, item, Bags[(int)KindOf(item.GetData()!)], stored: []);
        if (left < item.count)
            Log(server, Received, ItemMaker.Copy(item, item.count - left), giver);
        return left;
    }

    public static void Log(PracticeServer server, List<TClanStorageHistory> log, TItem item, string player)
    {
        log.Add(new()
        {
            id = server.NextID(),
            playerID = server.Characters.Find(player)?.ID ?? 0,
            playerName = player,
            item = item,
            createdAt = server.NowMilliseconds,
        });
        if (log.Count > LongestLog)
            log.RemoveAt(0);
    }
}
