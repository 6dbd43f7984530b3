using System.Collections.Frozen;

namespace Orvane.Wire;

/// <summary>All types of the protocol, numbered in the order of their names. The numbers never leave the process.</summary>
public static class TypeRegistry
{
    /// <summary>The records and the enumerations nested in them, each at the index that is its key.</summary>
    public static IReadOnlyList<Type> Types { get; } =
    [
        .. typeof(Packet).Assembly.GetExportedTypes()
            .Where(type => IsRecord(type) || (type.IsEnum && IsRecord(type.DeclaringType)))
            // The plus sign in a nested type's name sorts before anything that could lengthen the outer name.
            .OrderBy(type => type.FullName!.ToLowerInvariant(), StringComparer.Ordinal),
    ];

    static readonly FrozenDictionary<Type, int> knownTypes =
        Types.Index().ToFrozenDictionary(entry => entry.Item, entry => entry.Index);

    /// <summary>The key of exactly this type, or -1.</summary>
    public static int GetKey(Type type) => knownTypes.GetValueOrDefault(type, -1);

    static bool IsRecord(Type? type) => type is { IsClass: true } && type.IsAssignableTo(typeof(IExtensible));
}
