using System.Collections.Frozen;
using System.Reflection;

namespace Orvane.Practice;

/// <summary>
/// Marks a static method <c>(Player, TItem)</c> that receives the gained items of a type in place of a bag: a hair style, a
/// premium service, clan experience. It runs once the exchange has succeeded, and cannot refuse.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class GrantsAttribute(params ResourceItemType[] types) : Attribute
{
    public IReadOnlyList<ResourceItemType> Types { get; } = types;
}

/// <summary>Finds the methods marked <see cref="GrantsAttribute"/>.</summary>
static class Grants
{
    static readonly FrozenDictionary<ResourceItemType, Action<Player, TItem>> grants = Dispatcher.MethodsWith<GrantsAttribute>()
        .SelectMany(method => method.GetCustomAttribute<GrantsAttribute>()!.Types, (method, type) => (method, type))
        .ToDictionary(entry => entry.type, entry => entry.method.CreateDelegate<Action<Player, TItem>>())
        .ToFrozenDictionary();

    public static Action<Player, TItem>? Of(ResourceItemType type) => grants.GetValueOrDefault(type);
}
