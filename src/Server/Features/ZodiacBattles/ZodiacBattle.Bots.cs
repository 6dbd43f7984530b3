namespace Orvane.Practice;

// Bots fight whoever is near them, and otherwise go to the guardian.
sealed partial class ZodiacBattle
{
    const float Sight = 7 * Land.Tile, Crowding = 1.5f * Land.Tile;

    void ThinkForBots()
    {
        foreach (var bot in Field.Players.Select(player => player.Bot).OfType<Bot>())
            Think(bot);
    }

    void Think(Bot bot)
    {
        var self = bot.Player;
        var fighter = self.Transient<BotFighter>();
        var enemy = Field.Units
            .Where(unit => self.CanStrike(unit) && !unit.IsHidden && Vector2.Distance(unit.Position, self.Position) <= Sight)
            .MinBy(unit => Vector2.Distance(unit.Position, self.Position));
        fighter.IsHolding = enemy == null;
        fighter.Enemy ??= enemy;
        if (enemy != null || !IsUnderWay)
            return;

        // Side by side, or they would all want the same spot.
        var place = Party.SpotBeside(Field.Land, Vector2.Round(guardian.Position), 1 + bot.Number % 4);
        if (!self.IsDead && !bot.IsWalking && Vector2.Distance(self.Position, place) > Crowding)
            bot.WalkTo(place);
    }
}
