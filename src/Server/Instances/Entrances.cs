using System.Collections.Frozen;
using System.Reflection;

namespace Orvane.Practice;

/// <summary>
/// Marks a static method <c>(Player, Land, RequestJoinRoom)</c> that answers a request for a map in that room mode: it brings
/// the player in or refuses, and gives the status.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class EntersAttribute(int mode) : Attribute
{
    public int Mode => mode;
}

/// <summary>Finds the methods marked <see cref="EntersAttribute"/>.</summary>
static class Entrances
{
    static readonly FrozenDictionary<int, Entrance> byMode = Dispatcher.MethodsWith<EntersAttribute>().ToFrozenDictionary(
        method => method.GetCustomAttribute<EntersAttribute>()!.Mode, method => method.CreateDelegate<Entrance>());

    delegate int Entrance(Player player, Land land, RequestJoinRoom request);

    public static int Enter(Player player, Land land, RequestJoinRoom request) =>
        byMode.GetValueOrDefault(request.mode)?.Invoke(player, land, request) ?? StatusCode.NOT_EXIST_ROOM;
}
