namespace Orvane.Wire;

/// <summary>Turns records into bytes and back. Holds no state, so any thread may call it.</summary>
public static class WireCodec
{
    public static byte[] Encode(IExtensible record)
    {
        using var bytes = new MemoryStream();
        Encode(bytes, record);
        return bytes.ToArray();
    }

    public static void Encode(Stream destination, IExtensible record)
    {
        ArgumentNullException.ThrowIfNull(record);
        networkSerializer.Instance.Serialize(destination, (object)record);
    }

    /// <summary>Writes the record as the field of that number, behind the fields that are there.</summary>
    public static void EncodeField(Stream destination, int number, IExtensible record) =>
        networkSerializer.Instance.SerializeWithLengthPrefix(destination, record, record.GetType(), PrefixStyle.Base128, number);

    /// <summary>Throws when the bytes are malformed. No bytes at all make a record at its defaults.</summary>
    public static T Decode<T>(ReadOnlyMemory<byte> bytes) where T : class, IExtensible =>
        networkSerializer.Instance.Deserialize<T>(bytes);

    public static IExtensible Decode(Type recordType, ReadOnlyMemory<byte> bytes) =>
        (IExtensible)networkSerializer.Instance.Deserialize(recordType, bytes);

    /// <summary>A copy that shares nothing with the record, fields unknown to this program included.</summary>
    public static T Clone<T>(T record) where T : class, IExtensible => (T)Decode(record.GetType(), Encode(record));

    /// <summary>
    /// Loads the model and what writes and reads a character, which takes long enough to be felt. Call it early, on a thread that
    /// nobody waits for.
    /// </summary>
    public static void WarmUp()
    {
        DeserializedPacketMapper.Decode(Clone(Packet.Of(new Ping())));
        Clone(new TPlayer
        {
            @public = new(),
            @private = new(),
            clothes = new() { hair = new(), equip_slot = new(), avatar_slot = new() },
            party = new() { unit = new() },
        });
    }
}
