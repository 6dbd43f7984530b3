using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Practice;

/// <summary>
/// The one file that the characters are kept in. It is replaced whole, and the one before it is kept in reserve.
/// </summary>
sealed class SaveFile(string path, Action<string> log)
{
    static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        IncludeFields = true,
        RespectNullableAnnotations = true,
        Converters = { new RecordConverter<TPlayer>(), new RecordConverter<TLoginOptions>() },
    };

    byte[] written = [];
    bool isFailing;

    string Draft => path + ".new";

    string Reserve => path + ".old";

    /// <summary>Null when there is nothing to go on from.</summary>
    public SavedWorld? Load() => Read(path) ?? Read(Reserve);

    /// <summary>A failure is logged and play goes on: the next save tries again.</summary>
    public void Save(SavedWorld world)
    {
        byte[] bytes = JsonSerializer.SerializeToUtf8Bytes(world, Format);
        if (bytes.AsSpan().SequenceEqual(written))
            return;

        try
        {
            Replace(bytes);
            written = bytes;
            isFailing = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!isFailing)
                log($"Could not save the characters: {error.Message}");
            isFailing = true;
        }
    }

    void Replace(byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var draft = File.Create(Draft))
        {
            draft.Write(bytes);
            draft.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            File.Replace(Draft, path, Reserve);
        else
            File.Move(Draft, path);
    }

    SavedWorld? Read(string file)
    {
        if (!File.Exists(file))
            return null;

        try
        {
            return JsonSerializer.Deserialize<SavedWorld>(File.ReadAllBytes(file), Format)
                ?? throw new JsonException("It is empty.");
        }
        catch (Exception error)
            when (error is JsonException or ProtoException or EndOfStreamException or InvalidOperationException)
        {
            // Never written over: somebody may want to mend it.
            string aside = $"{file}.damaged-{Path.GetRandomFileName()}";
            File.Move(file, aside);
            log($"{file} is damaged and was put aside as {aside}. {error.Message}");
            return null;
        }
    }

    /// <summary>Keeps a record in its wire form, so that a field that the protocol gains is saved without further ado.</summary>
    sealed class RecordConverter<T> : JsonConverter<T> where T : class, IExtensible
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            WireCodec.Decode<T>(reader.GetBytesFromBase64());

        public override void Write(Utf8JsonWriter writer, T record, JsonSerializerOptions options) =>
            writer.WriteBase64StringValue(WireCodec.Encode(record));
    }
}

/// <summary>All that outlasts a run of the server.</summary>
sealed class SavedWorld
{
    [JsonRequired]
    public long LastID { get; set; }

    [JsonRequired]
    public Dictionary<string, Account> Accounts { get; init; } = [];
}
