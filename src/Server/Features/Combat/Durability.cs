namespace Orvane.Practice;

/// <summary>Equipment wears out in a fight. Durability counts in hundredths of the points that the client shows.</summary>
static class Durability
{
    const int Point = 100, PerBlow = 4;
    const double ShareAtDeath = 0.05;

    public static int ShownPoints(int durability) => (durability + Point - 1) / Point;

    public static void ReduceByHitting(Player player) => Reduce(player, player.Record.clothes!.equip_slot!.weapon, PerBlow);

    public static void ReduceByBeingHit(Player player)
    {
        var armour = player.Character.Worn
            .Where(item => item.durability > 0 && item.GetData() is { } kind && ItemRule.IsArmor(kind)).ToList();
        if (armour.Count > 0)
            Reduce(player, armour[player.Server.Luck.Next(armour.Count)], PerBlow);
    }

    public static void ReduceByDeath(Player player)
    {
        foreach (var item in player.Character.Worn.ToList())
            Reduce(player, item, item.durability_max * ShareAtDeath);
    }

    /// <summary>The client hears of it when the figure that it shows has changed.</summary>
    static void Reduce(Player player, TItem? item, double amount)
    {
        if (item is not { durability: > 0 and var before })
            return;

        double spared = Math.Clamp(player.StatOf(Stat.REDUCE_DURABILITY_PERCENT) / 100, 0, 1);
        item.durability = Math.Max(0, before - (int)Math.Round(amount * (1 - spared)));
        if (ShownPoints(item.durability) != ShownPoints(before))
            player.SendItem(item);
    }
}
