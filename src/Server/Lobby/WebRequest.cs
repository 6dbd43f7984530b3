using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Orvane.Practice;

/// <summary>What somebody asks the lobby for.</summary>
/// <param name="Path">As it was written, without the leading slash and the query. Never to be used as a path on disk.</param>
/// <param name="Query">What follows the question mark.</param>
sealed record WebRequest(string Path, string Query, byte[] Body)
{
    const string LengthHeader = "Content-Length:";

    /// <summary>Null while the request is not whole.</summary>
    /// <exception cref="InvalidDataException">It is not HTTP.</exception>
    public static WebRequest? Parse(ReadOnlySpan<byte> bytes)
    {
        var endOfHead = "\r\n\r\n"u8;
        if (bytes.IndexOf(endOfHead) is not (>= 0 and var headLength))
            return null;

        string[] lines = Encoding.ASCII.GetString(bytes[..headLength]).Split("\r\n");
        string? announced = Array.Find(lines, line => line.StartsWith(LengthHeader, StringComparison.OrdinalIgnoreCase));
        if (lines[0].Split(' ') is not ["GET" or "POST", ['/', .. var target], _]
            || !ushort.TryParse(announced?[LengthHeader.Length..] ?? "0", CultureInfo.InvariantCulture, out ushort length))
            throw new InvalidDataException("it does not speak HTTP");

        var body = bytes[(headLength + endOfHead.Length)..];
        string[] parts = target.Split('?', 2);
        return body.Length < length ? null : new WebRequest(parts[0], parts.ElementAtOrDefault(1) ?? "", body[..length].ToArray());
    }

    /// <summary>A plain value of the query; empty when there is none.</summary>
    public string Parameter(string key) =>
        Query.Split('&').Select(pair => pair.Split('=', 2)).FirstOrDefault(pair => pair is [var name, _] && name == key)?[1] ?? "";

    /// <summary>A text member of the JSON object in the body; empty when there is none.</summary>
    public string Text(string key)
    {
        try
        {
            using var document = JsonDocument.Parse(Body);
            return document.RootElement.TryGetProperty(key, out var member) ? member.GetString() ?? "" : "";
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return "";
        }
    }
}
