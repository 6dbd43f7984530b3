using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;

namespace Orvane.Practice;

/// <summary>
/// The content of a save file: JSON values by key. Each is a line with a checksum of its own, so damage is always noticed and
/// costs only the lines that it hit. Every line repeats the last id, without which none could be used.
/// </summary>
sealed class Snapshot
{
    const string EndKey = "end";

    static readonly int HeadLength = Head(0).Length;

    public long LastID { get; set; }

    public OrderedDictionary<string, byte[]> Entries { get; init; } = [];

    /// <summary>Reads the lines that are sound.</summary>
    /// <param name="isWhole">Not a byte differs from what was written.</param>
    public static Snapshot Parse(byte[] file, out bool isWhole)
    {
        var snapshot = new Snapshot();
        foreach (var line in file.AsSpan().Split((byte)'\n'))
            snapshot.ReadLine(file.AsMemory(line));

        var again = new MemoryStream(file.Length);
        snapshot.WriteTo(again);
        isWhole = again.ToArray().AsSpan().SequenceEqual(file);
        if (isWhole || ParseFirstVersion(file) is not { } converted)
            return snapshot;

        isWhole = true;
        return converted;
    }

    public static string AccountKey(string id) => $"account/{id}";

    public static string CharacterKey(string accountID, int slot) => $"character/{slot}/{accountID}";

    /// <summary>The last line counts the others, which shows when some are missing.</summary>
    public void WriteTo(Stream file)
    {
        file.Write("[\n"u8);
        foreach (var (key, value) in Entries)
            WriteLine(file, key, value, ",\n"u8);
        WriteLine(file, EndKey, JsonSerializer.SerializeToUtf8Bytes(Entries.Count), "\n]\n"u8);
    }

    static byte[] Head(uint checksum) => Encoding.ASCII.GetBytes($"{{\"Sum\":\"{checksum:x8}\",");

    static uint Checksum(ReadOnlySpan<byte> bytes, uint sum = uint.MaxValue)
    {
        foreach (byte value in bytes)
            sum = BitOperations.Crc32C(sum, value);
        return sum;
    }

    /// <summary>Saves were once a single object without checksums. Null when this is not one of those.</summary>
    static Snapshot? ParseFirstVersion(byte[] file)
    {
        try
        {
            using var json = JsonDocument.Parse(file);
            var snapshot = new Snapshot { LastID = json.RootElement.GetProperty("LastID").GetInt64() };
            foreach (var account in json.RootElement.GetProperty("Accounts").EnumerateObject())
            {
                var members = account.Value.Deserialize<Dictionary<string, JsonElement>>() ?? [];
                members.Remove("Slots", out var slots);
                snapshot.Entries[AccountKey(account.Name)] = JsonSerializer.SerializeToUtf8Bytes(members);
                foreach (var (slot, character) in slots.EnumerateArray().Index())
                {
                    if (character.ValueKind != JsonValueKind.Null)
                        snapshot.Entries[CharacterKey(account.Name, slot)] = JsonSerializer.SerializeToUtf8Bytes(character);
                }
            }
            return snapshot;
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException
            or FormatException)
        {
            return null;
        }
    }

    void WriteLine(Stream file, string key, byte[] value, ReadOnlySpan<byte> end)
    {
        byte[] label = Encoding.UTF8.GetBytes($"\"LastID\":{LastID},\"Key\":\"{JsonEncodedText.Encode(key)}\",\"Value\":");
        file.Write(Head(Checksum("}"u8, Checksum(value, Checksum(label)))));
        file.Write(label);
        file.Write(value);
        file.Write("}"u8);
        file.Write(end);
    }

    void ReadLine(ReadOnlyMemory<byte> line)
    {
        line = line.TrimEnd((byte)',');
        if (line.Length <= HeadLength || !line.Span.StartsWith(Head(Checksum(line.Span[HeadLength..]))))
            return;

        using var json = JsonDocument.Parse(line);
        LastID = json.RootElement.GetProperty("LastID").GetInt64();
        if (json.RootElement.GetProperty("Key").GetString() is { } key and not EndKey)
            Entries[key] = JsonMarshal.GetRawUtf8Value(json.RootElement.GetProperty("Value")).ToArray();
    }
}
