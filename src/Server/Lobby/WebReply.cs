/*
 * Holds a reply's status, content type and body, which HttpConnection turns into bytes, with
 * factories for the usual kinds.
 */
using System.Net;
using System.Text.Json;

namespace Orvane.Practice;

/// <summary>What the lobby answers.</summary>
sealed record WebReply(HttpStatusCode Status, string ContentType, byte[] Body)
{
    public static readonly WebReply NotFound = Failure(HttpStatusCode.NotFound);

    public static WebReply Of(byte[] body, string contentType = "application/octet-stream") =>
        new(HttpStatusCode.OK, contentType, body);

    /// <summary>
    /// Taking object makes the serializer go by the value's runtime type, so anonymous types keep
    /// their members.
    /// </summary>
    public static WebReply Json(object value) => Of(JsonSerializer.SerializeToUtf8Bytes(value), "application/json");

    public static WebReply Failure(HttpStatusCode status) => new(status, "text/plain", []);
}
