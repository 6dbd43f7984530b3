namespace Orvane.Practice;

/// <summary>
/// How bots fight in a siege. Those of a person's clan come along, and the other side answers with its own. Attackers break a
/// gate and then keep to the people on their side; without any, or once these are in the castle, they go for the crownstone,
/// which the defenders guard.
/// </summary>
static class SiegeBots
{
    const double Interval = 0.5;

    /// <summary>They fight whoever comes as near as this, and whom they can walk to.</summary>
    const float Sight = 7 * Land.Tile;

    /// <summary>No defender goes further from the crownstone. Attackers follow their people up to here.</summary>
    const float Leash = 14 * Land.Tile;

    /// <summary>One fewer than the person's side has, if it has more than one: bots never miss, and a siege is long.</summary>
    public static void Answer(Siege siege, Player person)
    {
        foreach (var friend in BotsOf(person.Clan!, person).ToList())
            siege.Enlist(friend, person.Team);

        int other = Match.OpponentOf(person.Team);
        int wanted = Math.Max(1, siege.TeamOf(person.Team).Count() - 1);
        var enemies = siege.Castle.Challengers.Append(siege.Defender).OfType<Clan>().Distinct()
            .Where(clan => siege.SideOf(clan) == other)
            .SelectMany(clan => BotsOf(clan))
            .OrderBy(bot => Math.Abs(bot.Level - person.Level));
        foreach (var enemy in enemies.Take(wanted - siege.TeamOf(other).Count()).ToList())
            siege.Enlist(enemy, other);
    }

    /// <summary>Those who have time; for a person of the clan also the members of their party.</summary>
    static IEnumerable<Player> BotsOf(Clan clan, Player? person = null) =>
        clan.Players.Where(player => player.Bot?.IsFreeFor(person) == true);

    [Every(Interval)]
    static void Lead(Bot bot)
    {
        var self = bot.Player;
        if (self.Field.Mode is not Siege siege)
            return;

        // A party's members leave with the last of its people.
        if (self.Party is { HasPeople: true } party
            && party.Players.All(member => member.Character.IsBot || member.Field != self.Field))
        {
            self.Server.World.SendBack(self);
            return;
        }

        bool isFighting = siege.IsUnderWay && !self.IsDead;
        var fighter = self.Transient<BotFighter>();
        fighter.Enemy = isFighting ? ChooseEnemy(siege, self, fighter.Enemy) : null;
        fighter.IsHolding = fighter.Enemy == null;
        if (isFighting && fighter.IsHolding && !bot.IsWalking)
            GoOn(bot, siege);
    }

    static Unit? ChooseEnemy(Siege siege, Player self, Unit? current)
    {
        if (current is Player && IsWorthIt(siege, self, current))
            return current;
        var gate = GateBefore(siege, self);
        return siege.Field.Players.Where(other => IsWorthIt(siege, self, other))
            .MinBy(other => Vector2.Distance(other.Position, self.Position))
            ?? (Unit?)(gate != null && Vector2.Distance(gate.Front, self.Position) < 1.5f * Land.Tile ? gate : null);
    }

    static bool IsWorthIt(Siege siege, Player self, Unit enemy) =>
        self.CanStrike(enemy) && !enemy.IsHidden && Vector2.Distance(self.Position, enemy.Position) <= Sight
        && (self.Team == TeamCode.RED || Vector2.Distance(siege.Stone.Position, enemy.Position) <= Leash)
        && self.Field.Land.FindPath(self.Position, enemy.Position)?.Count * Land.Tile <= 2 * Sight;

    /// <summary>The gate that an attacker has to break first: the one that is nearest to falling.</summary>
    static SiegeGate? GateBefore(Siege siege, Player self) =>
        self.Team == TeamCode.BLUE || siege.Gates.Any(gate => gate.IsDead) ? null : siege.Gates.MinBy(gate => gate.HP);

    static void GoOn(Bot bot, Siege siege)
    {
        var self = bot.Player;
        var leader = self.Team == TeamCode.BLUE ? null : siege.Field.Players
            .Where(player => player.Team == self.Team && !player.Character.IsBot && !player.IsDead)
            .MinBy(player => Vector2.Distance(player.Position, self.Position));
        bool isOutside = leader != null && Vector2.Distance(leader.Position, siege.Stone.Position) > Leash;
        var goal = GateBefore(siege, self) is { } gate ? gate.Front + new Vector2((bot.Number % 3 - 1) * 24, 0)
            : (isOutside ? leader!.Position : siege.Stone.Position) + PlaceInRing(bot.Number);
        if (Vector2.Distance(self.Position, goal) > Land.Tile / 2 && !bot.WalkTo(goal) && leader != null)
            bot.WalkTo(leader.Position);
    }

    static Vector2 PlaceInRing(int number)
    {
        var (sin, cos) = MathF.SinCos(number * MathF.Tau * 0.382f);
        return 2 * Land.Tile * new Vector2(cos, sin);
    }
}
