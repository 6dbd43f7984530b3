namespace Orvane.Practice;

/// <summary>Makes items. One gets its id when it is put into a bag.</summary>
static class ItemMaker
{
    /// <summary>How many failed upgrades a piece of equipment survives, and up to which level a failure costs nothing.</summary>
    const int UpgradeDurability = 5, GuaranteedLevel = 3;

    /// <param name="lifetime">In place of the one that the tables give the item.</param>
    /// <exception cref="DataException">The tables have no such item.</exception>
    public static TItem Make(PracticeServer server, long dataID, int count = 1, TimeSpan? lifetime = null)
    {
        var kind = ResourceItem.Get(dataID) ?? throw new DataException($"Item {dataID} is not in the tables.");
        long now = (long)server.Now;
        var item = new TItem
        {
            data_id = kind.id,
            count = count,
            created_at = now,
            until_at = (lifetime ?? Boxes.Lifetime(kind.days)) is { } span ? now + (long)span.TotalSeconds : 0,
            tradable = kind.canTrade,
            seal_available_count = kind.initSealCount,
            charging = kind.maxCharging,
        };
        if (ItemRule.IsEquipment(kind))
            Equip(item, kind, server.Luck);
        return item;
    }

    public static TItem Make(PracticeServer server, PackItem pack) => Make(server, pack.id, pack.count, pack.Lifetime);

    public static TPlayerGameBag MakeBag(int bagID) =>
        new() { bag_id = bagID, level = 1, capacity = (int)(ResourceItem.Get(bagID)?.param1.Get(1) ?? 0) };

    public static TItem Copy(TItem item, int count)
    {
        var copy = WireCodec.Clone(item);
        copy.count = count;
        return copy;
    }

    /// <summary>So many of the stats that the item may roll, each once.</summary>
    public static List<TItemOption> RollOptions(ResourceItem kind, int count, Random random) =>
    [
        .. kind.AddOptions.OrderBy(_ => random.Next()).DistinctBy(option => option.id).Take(count)
            .Select(option => new TItemOption
            {
                data_id = option.id,
                grade = option.grade,
                value = random.Next(option.min, Math.Max(option.min, option.max) + 1),
            }),
    ];

    static void Equip(TItem item, ResourceItem kind, Random random)
    {
        item.level = kind.initLevel;
        item.durability_max = Math.Max(0, kind.durability);
        item.durability = item.durability_max;
        item.up_durability_max = kind.ContainsTag(ResourceTag.NO_UPGRADE) ? 0 : UpgradeDurability;
        item.up_durability = item.up_durability_max;
        item.up_guarantee = kind.ContainsTag(ResourceTag.NO_UPGRADE_GUARANTEE) ? 0 : GuaranteedLevel;

        var options = RollOptions(kind, kind.addOptionCount, random);
        item.option1 = options.ElementAtOrDefault(0);
        item.option2 = options.ElementAtOrDefault(1);
        item.option3 = options.ElementAtOrDefault(2);
        item.option4 = options.ElementAtOrDefault(3);
    }
}
