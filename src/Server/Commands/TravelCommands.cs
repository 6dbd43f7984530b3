/*
 * Moves a tester to a map, a tile or another character, and lists the maps to choose from. Go
 * resolves the map through Find, checks the spot and picks a room before it teleports, so a
 * refusal leaves the player in place. The travelling commands return an empty text, for which
 * TesterCommand sends no reply.
 */
using System.Drawing;

namespace Orvane.Practice;

/// <summary>The commands that take a tester anywhere, whatever a map asks of those who enter it.</summary>
static class TravelCommands
{
    [TesterCommand("go", "Takes you to a map, named by its id or a part of its name; to a tile of it, from the upper left.")]
    static string Go(Player player, string map, int? x = null, int? y = null)
    {
        var land = Find(player, map);
        // Typed rows count from the top, but SpotOn counts from the bottom: on a map 50 tiles
        // high, y 0 becomes row 49. With x but no y the row is 50, outside the map, so CanStandAt
        // refuses it.
        var spot = x == null ? land.Home : Land.SpotOn(new Point(x.Value, land.Height - 1 - (y ?? -1)));
        if (!land.CanStandAt(spot))
            throw new CommandException("Nobody can stand there.");

        var field = player.Server.World.FindRoom(land, player.Field.Channel) ?? throw new CommandException("That map is full.");
        player.Teleport(field, spot);
        return "";
    }

    [TesterCommand("visit", "Takes you to a player or a bot.")]
    static string Visit(Player player, Character name)
    {
        // Goes to the host's own field and position, without the checks for room and footing that
        // Go makes.
        var host = name.Player ?? throw new CommandException($"{name.Name} is not online.");
        player.Teleport(host.Field, host.Position);
        return "";
    }

    [TesterCommand("maps", "Lists the maps.")]
    static string List(Player player) => string.Join(
        '\n', ResourceManager.Get().allMaps.OrderBy(map => map.id).Select(map => $"{map.id}  {map.NameIn(player.Language)}"));

    /// <summary>A name may be in the player's language or in English.</summary>
    static Land Find(Player player, string wanted)
    {
        // Ordered by id, so that of several maps that match, the one with the lowest id is taken.
        var found = ResourceManager.Get().allMaps.OrderBy(map => map.id)
            .FirstOrDefault(map => $"{map.id}" == wanted || IsNamed(map.NameIn(player.Language)) || IsNamed(map.name));
        return player.Server.Data.LandOf(found?.id ?? 0) ?? throw new CommandException("There is no such map. //maps lists them.");

        bool IsNamed(string name) => name.Contains(wanted, StringComparison.OrdinalIgnoreCase);
    }
}
