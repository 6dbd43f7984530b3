namespace Orvane.Wire;

/// <summary>
/// The envelope of every message. The record travels as the field whose number is the message type, and stays encoded among the
/// envelope's unknown fields until somebody asks for it, so that a damaged record does not damage its envelope.
/// </summary>
[ProtoContract]
public sealed partial class Packet : Extensible
{
    public Type type { get; set; }

    /// <summary>Pairs a reply with its request; 0 when nobody waits for one.</summary>
    [ProtoMember(2)] public long id { get; set; }

    /// <summary>For the serializer: <see cref="type"/>, refusing what the enumeration does not declare.</summary>
    [ProtoMember(1, IsRequired = true), EditorBrowsable(EditorBrowsableState.Never)]
    public int WireType
    {
        get => (int)WireEnum.Declared(type);
        set => type = WireEnum.Declared((Type)value);
    }

    /// <summary>Wraps a record in an envelope of the message type that belongs to its class.</summary>
    public static Packet Of(IExtensible record, long id = 0) =>
        new Packet { type = MessageCatalogue.TypeOf(record.GetType()), id = id }.Set(record);

    /// <summary>The type of an encoded envelope, without decoding it. Null unless it begins with one below 16,384.</summary>
    public static Type? PeekType(ReadOnlySpan<byte> envelope)
    {
        const byte TypeField = 0x08, More = 0x80;
        return envelope switch
        {
            [TypeField, < More and var only, ..] => (Type)only,
            [TypeField, var low, < More and var high, ..] => (Type)(low - More + high * More),
            _ => null,
        };
    }

    /// <summary>Attaches the record under the present <see cref="type"/>. A second one merges into the first when read.</summary>
    public Packet Set(IExtensible record)
    {
        ArgumentNullException.ThrowIfNull(record);

        // Not by AppendValue, which throws and catches an exception for every record whose class it is not told.
        var fields = ((IExtensible)this).GetExtensionObject(createIfMissing: true);
        var stream = fields.BeginAppend();
        WireCodec.EncodeField(stream, (int)type, record);
        fields.EndAppend(stream, commit: true);
        return this;
    }

    /// <summary>Decodes the record again; null when there is none or it cannot be read as a <typeparamref name="T"/>.</summary>
    public T? Get<T>() where T : class, IExtensible => (T?)Get(typeof(T));

    public IExtensible? Get(System.Type recordType)
    {
        try
        {
            TryGetValue(networkSerializer.Instance, recordType, this, (int)type, DataFormat.Default, true, out object? record);
            return (IExtensible?)record;
        }
        catch (Exception)
        {
            // The library reports malformed bytes through half a dozen kinds of exception.
            return null;
        }
    }
}
