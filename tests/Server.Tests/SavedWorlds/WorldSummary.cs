/*
 * Walks a running server's world, accounts and characters by reflection and returns one line of
 * text for each member path that is set somewhere. `Of` hands every account and character, and the
 * saved states of all three kinds of owner, to `Add`, which descends through collections and
 * objects and tallies what it meets in `members`. What counts as a member follows the save format,
 * through the protobuf attributes or the JSON contract. The paths are sorted ordinally, so the
 * lines keep one order whatever the culture.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>
/// What a world holds, member by member: how many have it set, and the first few values. It is read by the code's own names, so
/// a member that is no longer found, or in another's place, shows here, although it would be loaded and saved without a fault.
/// </summary>
sealed class WorldSummary
{
    /// <summary>
    /// Limits only the distinct values that are listed; later ones still raise the count.
    /// </summary>
    const int Shown = 5;

    /// <summary>
    /// Keyed by the direct base class, so a state that derives from another concrete state would be
    /// filed under that one and missed by `AddStates`.
    /// </summary>
    static readonly ILookup<Type, Type> kinds = typeof(SavedState).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(SavedState)) && !type.IsAbstract).ToLookup(type => type.BaseType!);

    readonly SortedDictionary<string, (int Count, List<string> Values)> members = new(StringComparer.Ordinal);

    WorldSummary() { }

    public static string[] Of(PracticeServer server)
    {
        var summary = new WorldSummary();
        summary.AddStates("world", server, typeof(WorldState));
        foreach (var account in server.Accounts.All)
        {
            summary.Add("account", account);
            summary.AddStates("account", account, typeof(AccountState));
        }
        foreach (var character in server.Characters.All)
        {
            summary.Add("character", character);
            summary.AddStates("character", character, typeof(CharacterState));
        }
        return [.. summary.members.Select(one => $"{one.Key} ({one.Value.Count}): {string.Join(" | ", one.Value.Values)}")];
    }

    void AddStates(string place, object owner, Type kind)
    {
        // `State` is generic and found by its name alone; renaming it or adding an overload makes
        // `Single` throw.
        var getter = owner.GetType().GetRuntimeMethods().Single(method => method.Name == "State");
        foreach (var type in kinds[kind])
        {
            var state = (SavedState)getter.MakeGenericMethod(type).Invoke(owner, null)!;
            Add($"{place}/{state.Section}", state);
        }
    }

    void Add(string place, object value)
    {
        // Keys are not walked: all values of a map share the map's own path.
        if (value is IDictionary map)
            value = map.Values;
        if (value is IEnumerable and not string)
        {
            foreach (object one in (IEnumerable)value)
                Add(place, one);
        }
        else if (!IsPlain(value))
        {
            // A protobuf message is filed under its type name wherever it lies, so a `TItem` in
            // two places adds to the same `TItem.id`.
            if (value is IExtensible)
                place = value.GetType().Name;
            foreach (var (name, member) in MembersOf(value))
            {
                string path = $"{place}.{name}";
                // On a miss `known` is the default tuple, with count 0 and a null list.
                if (!members.TryGetValue(path, out var known))
                    known.Values = [];
                string text = InWords(member);
                if (known.Values.Count < Shown && !known.Values.Contains(text))
                    known.Values.Add(text);
                // The tuple is a copy and must be written back, and before the descent, which may
                // reach the same path again.
                members[path] = (known.Count + 1, known.Values);
                Add(path, member);
            }
        }
    }

    static bool IsPlain(object value) => value is string || value.GetType().IsValueType;

    /// <summary>Those that are set, as they are saved.</summary>
    static IEnumerable<(string Name, object Value)> MembersOf(object owner)
    {
        // Members of type `Sections` are left out here, since `AddStates` brings in the states.
        var all = owner is IExtensible
            ? owner.GetType().GetProperties().Where(member => member.IsDefined(typeof(ProtoMemberAttribute)))
                .Select(member => (member.Name, Value: member.GetValue(owner)))
            : SaveFormat.Options.GetTypeInfo(owner.GetType()).Properties
                .Where(member => !member.IsExtensionData && member.PropertyType != typeof(Sections))
                .Select(member => (member.Name, Value: member.Get!(owner)));
        return all.Where(member => IsSet(member.Value))!;
    }

    /// <summary>
    /// A value type at its default, such as 0 or false, counts as not set, as does an empty text or
    /// collection.
    /// </summary>
    static bool IsSet(object? value) => value switch
    {
        null or "" => false,
        ICollection list => list.Count > 0,
        IEnumerable list => list.Cast<object>().Any(),
        ValueType plain => !plain.Equals(Activator.CreateInstance(plain.GetType())),
        _ => true,
    };

    static string Listed(IEnumerable items, Func<object, string> word) =>
        string.Join(", ", items.Cast<object>().Take(3).Select(word));

    /// <summary>
    /// The order matters: a string is also an `IEnumerable` and an enum also a `ValueType`, so both
    /// are taken first.
    /// </summary>
    static string InWords(object value) => value switch
    {
        string or Enum => $"{value}",
        IDictionary map => $"{{{Listed(map.Keys, key => $"{key}: {InWords(map[key]!)}")}}}",
        IEnumerable list => $"[{Listed(list, InWords)}]",
        ValueType => JsonSerializer.Serialize(value, SaveFormat.Options),
        // Enough to tell it from others of its kind.
        _ => MembersOf(value).Where(member => IsPlain(member.Value))
            .Select(member => string.Create(CultureInfo.InvariantCulture, $"{member.Name} {member.Value}")).FirstOrDefault("{}"),
    };
}
