using System.Text.Json;

namespace Orvane;

/// <summary>A JSON object from the lobby, read leniently: numbers and texts alike, and what is missing is 0 or empty.</summary>
public readonly struct LobbyReply(JsonElement members)
{
    /// <summary>Null when the exchange failed or its answer is no JSON object.</summary>
    public static LobbyReply? Of(HttpExchange exchange)
    {
        try
        {
            return exchange.Error == null && JsonElement.Parse(exchange.Text) is { ValueKind: JsonValueKind.Object } root
                ? new LobbyReply(root)
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public bool Has(string key) => members.TryGetProperty(key, out _);

    public string Text(string key) => members.TryGetProperty(key, out var value) ? value.ToString() : "";

    /// <summary>Null unless the member is an object.</summary>
    public LobbyReply? Object(string key) =>
        members.TryGetProperty(key, out var member) && member.ValueKind == JsonValueKind.Object ? new LobbyReply(member) : null;

    /// <summary>Null unless the member is an array of nothing but objects.</summary>
    public List<LobbyReply>? Objects(string key) =>
        members.TryGetProperty(key, out var array) && array.ValueKind == JsonValueKind.Array
        && array.EnumerateArray().All(entry => entry.ValueKind == JsonValueKind.Object)
            ? [.. array.EnumerateArray().Select(entry => new LobbyReply(entry))]
            : null;

    public T Number<T>(string key) where T : struct => ValueGrammar.ParseOr(Text(key), default(T));
}
