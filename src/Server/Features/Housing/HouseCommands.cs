/*
 * Sets up furnished houses for veterans and testers, and has a bot send an invitation. Furnish and
 * Mansion build the house first and then call Give, which stores the layout and books its tiles as
 * bought.
 */
namespace Orvane.Practice;

/// <summary>A tester's ways to a furnished house and to an invitation.</summary>
static class HouseCommands
{
    [Veteran]
    static void Furnish(Player player)
    {
        var house = player.State<House>();
        // A house that is already built keeps its layout.
        if (house.FieldLevel > 0)
            return;
        house.Build();
        Give(house, HousePlans.Cottage(0));
    }

    [TesterCommand("mansion", "Gives you the largest house, filled to the brim, and takes you there.")]
    static string Mansion(Player player)
    {
        var house = player.State<House>();
        house.Build();
        // Must follow Build, which sets the level to 1.
        house.FieldLevel = GameData.HOUSING!.HOUSING_AVAILABLE_MIN_MAX.Keys.Max();
        Give(house, HousePlans.Full(house.FieldLevel));
        HouseRoom.Of(player.Character)?.Refurnish();
        HouseRoom.Enter(player, player.Character);
        return "Welcome home.";
    }

    [TesterCommand("host", "Has a bot invite you to a house that is closed to others.")]
    static string Host(Player player)
    {
        // BotHouses closes the house of every bot whose number leaves 3 when divided by 4, such as
        // 3 or 7.
        if (player.Server.Bots.Find(bot => House.Of(bot.Character) is { IsOpened: false }) is not { } host)
            return "This world has no bots.";
        HouseVisits.Invite(host.Player, player);
        return $"{host.Name} invites you.";
    }

    static void Give(House house, TFieldData layout)
    {
        house.Layout = layout;
        var used = layout.layers.SelectMany(layer => layer.cells).Select(cell => (int)cell.tile_id);
        // Except drops repeats as well as tiles already bought. The result is copied before it is
        // added, because the query reads the very list that grows.
        house.BoughtTiles.AddRange([.. used.Except(house.BoughtTiles)]);
    }
}
