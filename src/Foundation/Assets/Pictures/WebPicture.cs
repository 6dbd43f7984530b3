/*
 * Downloads and decodes a picture in a task while a routine waits for it, then hands the texture
 * to the callback. TextureManager starts one routine for each address under way and stops it to
 * abandon the request.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>Fetches a picture from the web, within limits of size, time and redirections.</summary>
public static class WebPicture
{
    const int MaxBytes = 8 << 20;

    static readonly HttpClient http = new(new SocketsHttpHandler { MaxAutomaticRedirections = 5 })
    {
        MaxResponseContentBufferSize = MaxBytes,
        Timeout = TimeSpan.FromSeconds(20),
    };

    public static bool IsAddress([NotNullWhen(true)] string? path) =>
        path != null
            && (path.StartsWith("http://", StringComparison.Ordinal) || path.StartsWith("https://", StringComparison.Ordinal));

    /// <summary>Any failure gives null. Stopping the routine cancels the request.</summary>
    public static IEnumerator Download(string address, Action<Texture?> callback)
    {
        using var abandoned = new CancellationTokenSource();
        var token = abandoned.Token;
        var fetching = Task.Run(async () => TextureManager.Decode(await http.GetByteArrayAsync(address, token)));
        try
        {
            yield return fetching;
        }
        finally
        {
            // Also runs when the iterator is disposed at the yield; the callback is then not
            // reached. After a finished task it changes nothing.
            abandoned.Cancel();
        }

        // A timeout ends the task as cancelled, with a null Exception, so it gives null without a
        // log line.
        if (fetching.Exception is { } error)
            Log.Once(LogLevel.Warning, $"A picture could not be downloaded: {error.GetBaseException().Message}");
        callback(fetching.IsCompletedSuccessfully ? fetching.Result : null);
    }
}
