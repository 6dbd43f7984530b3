namespace Orvane.Practice;

/// <summary>Shares out what a slain monster is worth.</summary>
static class Spoils
{
    /// <summary>Party members further away than this get nothing.</summary>
    const float PartyRange = 20 * Land.Tile;

    /// <summary>The percentage of experience that is lost on a map that the player has outgrown.</summary>
    const int OutgrownCut = 50;

    /// <summary>Each party or lone player gets experience by its share of the damage; who did most owns the drops.</summary>
    public static void Share(Monster monster, IReadOnlyDictionary<Player, long> damage)
    {
        var teams = damage.Where(entry => entry.Key.IsOn(monster.Field))
            .GroupBy(entry => entry.Key.PartyID != 0 ? (object)entry.Key.PartyID : entry.Key)
            .Select(team =>
                (Members: MembersOf(team.Select(entry => entry.Key), monster), Damage: team.Sum(entry => entry.Value)))
            .OrderByDescending(team => team.Damage)
            .ToList();
        if (teams.Count == 0)
            return;

        DropLoot(monster, teams[0].Members);
        double total = damage.Values.Sum();
        foreach (var (members, dealt) in teams)
        {
            // A decimal, or the float's last digits would be rounded up to a whole point.
            double bonus = (double)(decimal)GameData.PARTY!.GetExpChangeByParty(members.Count);
            double each = monster.Kind.exp * (dealt / total) * bonus / members.Count;
            foreach (var member in members)
            {
                Reward(member, each);
                member.Report(new Killed(monster));
            }
        }
    }

    static List<Player> MembersOf(IEnumerable<Player> fighters, Monster monster)
    {
        long partyID = fighters.First().PartyID;
        return [.. fighters.Union(monster.Field.Players.Where(mate => partyID != 0 && mate.PartyID == partyID && !mate.IsDead
            && Vector2.Distance(mate.Position, monster.Position) <= PartyRange))];
    }

    static void Reward(Player player, double exp)
    {
        bool isOutgrown = player.Field.Land.Record.properMaxLevel is > 0 and var highest && player.Level > highest;
        int cut = isOutgrown ? OutgrownCut : 0;
        exp *= (1 + player.StatOf(Stat.ADD_EXPERIENCE_PERCENT) / 100) * ((100 - cut) / 100d);
        exp *= BonusPeriods.ExperienceFactor(player.Server) * (player.Clan?.ExperienceFactor ?? 1);
        player.GainExperience((long)Math.Ceiling(exp), cut);
    }

    /// <summary>Where all of them are above the map's highest level, only gold is left for them.</summary>
    static void DropLoot(Monster monster, List<Player> owners)
    {
        var luck = monster.Server.Luck;
        int highest = monster.Field.Land.Record.maxLevel;
        bool leavesItems = highest < 0 || owners.Exists(owner => owner.Level <= highest);
        foreach (var entry in monster.Kind.dropItems.Where(entry => luck.NextDouble() * 100 < entry.chance))
        {
            if (!leavesItems && entry.itemID != ItemIDs.GOLD)
                continue;
            int count = Math.Max(1, luck.Next(entry.minCount, Math.Max(entry.minCount, entry.maxCount) + 1));
            if (entry.itemID == ItemIDs.GOLD)
            {
                count += (int)(count * owners[0].StatOf(Stat.ADD_GOLD_PERCENT) / 100);
                count = (int)Math.Round(count * BonusPeriods.GoldFactor(monster.Server));
            }
            monster.Field.Drops.Add(ItemMaker.Make(monster.Server, entry.itemID, count), monster.Position, owners);
        }
    }
}
