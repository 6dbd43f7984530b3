namespace Orvane.Practice;

/// <summary>Every bot has a house. Invited to another, it comes, looks around, likes it and goes home.</summary>
static class BotHouses
{
    const double VisitSeconds = 120;

    /// <summary>Each likes the houses of those before it in the roster, which makes a ranking.</summary>
    public static void LikeNeighbours(Bot bot) => bot.Soon(() =>
    {
        foreach (var neighbour in bot.Server.Bots.Take(bot.Number))
            bot.Ask(new SetHousingLike { target_player_id = neighbour.Character.ID });
    });

    [BotSetup]
    static void Build(Bot bot)
    {
        var house = bot.Player.State<House>();
        house.Build();
        house.IsOpened = bot.Number % 4 != 3;
        house.Layout = HousePlans.Cottage(bot.Number);
        LikeNeighbours(bot);
    }

    [BotReceives]
    static void Accept(Bot bot, Alert alert)
    {
        if (alert.type == AlertType.INVITE_HOUSING_FIELD)
            bot.Soon(() => Visit(bot, ValueGrammar.ParseOr(alert.args[0], 0L)));
    }

    static void Visit(Bot bot, long ownerID)
    {
        if (bot.Ask(new JoinHousingField { player_id = ownerID, is_invited = true }).status != StatusCode.SUCCESS)
            return;
        var field = bot.Player.Field;
        bot.Soon(() =>
        {
            bot.Ask(new SetHousingLike { target_player_id = ownerID });
            if (bot.Player.IsOn(field))
                bot.WalkTo(field.Land.Home + Land.Tile * new Vector2(bot.Number % 4 * 2 - 3, 1 - bot.Number / 4));
        });
        field.After(VisitSeconds, () =>
        {
            if (bot.Player.IsOn(field))
                bot.Server.World.SendBack(bot.Player);
        });
    }
}
