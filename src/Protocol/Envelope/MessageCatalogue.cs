using System.Collections.Frozen;

namespace Orvane.Wire;

/// <summary>
/// Which record a message type carries: the one of the same name, else for "XResult" the <c>Result</c> nested in X.
/// </summary>
public static class MessageCatalogue
{
    static readonly FrozenDictionary<Packet.Type, Type> records = PairByName().ToFrozenDictionary();

    static readonly FrozenDictionary<Type, Packet.Type> types = records.ToFrozenDictionary(pair => pair.Value, pair => pair.Key);

    /// <summary>Null for the few message types that have no record.</summary>
    public static Type? RecordOf(Packet.Type type) => records.GetValueOrDefault(type);

    public static Packet.Type TypeOf(Type record) => types.TryGetValue(record, out var type)
        ? type
        : throw new ArgumentException($"No message type carries {record.FullName}.", nameof(record));

    /// <summary>
    /// The reply that a record names with <see cref="IRequest{TReply}"/>. Null when it is no request, and for the few replies
    /// that no message type carries.
    /// </summary>
    public static Type? ReplyOf(Type record) =>
        record.GetInterface(typeof(IRequest<>).Name)?.GenericTypeArguments[0] is { } reply && types.ContainsKey(reply)
            ? reply
            : null;

    static Dictionary<Packet.Type, Type> PairByName()
    {
        var byName = TypeRegistry.Types.ToDictionary(record => record.DeclaringType?.Name + record.Name);
        var pairs = Enum.GetValues<Packet.Type>()
            .Where(type => byName.ContainsKey(type.ToString()))
            .ToDictionary(type => type, type => byName[type.ToString()]);

        // The one reply that is not named after its request.
        pairs.Add(Packet.Type.GetCollectionResult, typeof(GetCollections.Result));
        return pairs;
    }
}
