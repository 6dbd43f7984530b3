/*
 * Turns saved objects into JSON and back by reflection over their members, with one shared set of
 * options for both directions. Two modifiers adjust each object contract: one makes read-only
 * members readable again, the other carries members that the class lacks from a load to the next
 * save. Wire records skip both, since their own converter stores them as a Base64 string. Reading
 * reports unusable data as InvalidDataException, the one type that the loading code catches to set
 * an entry aside.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Orvane.Practice;

/// <summary>How saved objects become JSON and come back, without losing anything on the way.</summary>
static class SaveFormat
{
    /// <summary>
    /// A null for a non-nullable member fails the read, and NaN or infinity is written as a string
    /// instead of throwing.
    /// </summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new RecordConverterFactory() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RestoreReadOnlyMembers, KeepUnknownMembers } },
    };

    /// <summary>
    /// Keyed by object identity and weakly, so an entry lives only as long as its owner.
    /// </summary>
    static readonly ConditionalWeakTable<object, Dictionary<string, JsonElement>> unknownMembers = [];

    /// <exception cref="InvalidDataException">It is no <typeparamref name="T"/>.</exception>
    public static T Read<T>(JsonElement json)
    {
        try
        {
            // A JSON null gives null here; the exception thrown for it is caught just below and
            // converted like the rest.
            return json.Deserialize<T>(Options) ?? throw new JsonException("It is empty.");
        }
        catch (Exception error) when (error is JsonException or ProtoException or EndOfStreamException or OverflowException)
        {
            throw new InvalidDataException(error.Message, error);
        }
    }

    /// <summary>By default a member without a public setter is written and never read. Computed ones are left out.</summary>
    static void RestoreReadOnlyMembers(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;

        // Copied to a list because the loop removes from Properties.
        foreach (var member in type.Properties.Where(member => member.Set == null).ToList())
        {
            if (member.Get != null && FieldBehind((MemberInfo)member.AttributeProvider!) is { } field)
                member.Set = field.SetValue;
            else
                type.Properties.Remove(member);
        }
    }

    /// <summary>
    /// Asks the declaring type, since reflection on a derived class does not return a base's
    /// private fields. Null means a computed property.
    /// </summary>
    static FieldInfo? FieldBehind(MemberInfo member) => member as FieldInfo
        ?? member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);

    static void KeepUnknownMembers(JsonTypeInfo type)
    {
        // A struct is boxed anew, so its identity could not find the entry again.
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.IsValueType)
            return;

        var rest = type.CreateJsonPropertyInfo(typeof(Dictionary<string, JsonElement>), "$unknown");
        rest.IsExtensionData = true;
        rest.Get = owner => unknownMembers.TryGetValue(owner, out var members) ? members : null;
        rest.Set = (owner, members) => unknownMembers.AddOrUpdate(owner, (Dictionary<string, JsonElement>)members!);
        type.Properties.Add(rest);
    }

    sealed class RecordConverterFactory : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type.IsAssignableTo(typeof(IExtensible)) && !type.IsAbstract;

        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(RecordConverter<>).MakeGenericType(type))!;
    }

    /// <summary>Keeps a record in its wire form, so that a field that the protocol gains is saved without further ado.</summary>
    sealed class RecordConverter<T> : JsonConverter<T> where T : class, IExtensible
    {
        [ThreadStatic] static MemoryStream? buffer;

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            byte[] bytes = reader.GetBytesFromBase64();
            try
            {
                return WireCodec.Decode<T>(bytes);
            }
            catch (InvalidOperationException error)
            {
                // Read does not catch InvalidOperationException, but does catch this.
                throw new JsonException(error.Message, error);
            }
        }

        public override void Write(Utf8JsonWriter writer, T record, JsonSerializerOptions options)
        {
            buffer ??= new MemoryStream();
            // Also moves the position back to 0, so encoding starts at the front.
            buffer.SetLength(0);
            WireCodec.Encode(buffer, record);
            // The reused array may hold bytes of a longer, earlier record past Length.
            writer.WriteBase64StringValue(buffer.GetBuffer().AsSpan(0, (int)buffer.Length));
        }
    }
}
