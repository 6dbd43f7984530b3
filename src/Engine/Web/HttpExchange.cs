using System.Collections;
using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Orvane.Engine;

/// <summary>
/// One HTTP exchange, off the main thread. A routine yields <see cref="Done"/>, or looks at <see cref="Received"/> in each frame.
/// It never throws and never hangs: all that goes wrong ends in <see cref="Error"/>.
/// </summary>
public sealed class HttpExchange
{
    const long LongestAnswer = 16 << 20;

    static readonly Lazy<HttpClient> http = new(() => new HttpClient { Timeout = Timeout.InfiniteTimeSpan });

    static readonly List<(string Address, Task Done)> started = [];

    readonly CancellationTokenSource cancellation = new();
    readonly TimeSpan waitLimit;
    long received;
    volatile bool wasCancelled;

    HttpExchange(string address, HttpContent? body, string? file, long maxBytes, double secondsToWait)
    {
        waitLimit = TimeSpan.FromSeconds(secondsToWait);
        Done = Task.Run(() => Run(address, body, file, maxBytes));
        lock (started)
        {
            started.RemoveAll(exchange => exchange.Done.IsCompleted);
            started.Add((address, Done));
        }
    }

    /// <summary>Completes, and never fails, when the exchange is over.</summary>
    public Task Done { get; }

    public bool IsDone => Done.IsCompleted;

    /// <summary>The server's status; 0 when none came.</summary>
    public int Status { get; private set; }

    /// <summary>What went wrong, a status that is no success included; else null. It never holds the address.</summary>
    public string? Error { get; private set; }

    public long Received => Interlocked.Read(ref received);

    /// <summary>The answer, unless it went to a file.</summary>
    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <param name="waitLimit">Seconds that the server may stay silent, at the start or in between.</param>
    public static HttpExchange Get(string address, double waitLimit = 15) => new(address, null, null, LongestAnswer, waitLimit);

    public static HttpExchange PostJson(string address, string json, double waitLimit = 15) =>
        Post(address, new StringContent(json, new MediaTypeHeaderValue("application/json")), waitLimit);

    public static HttpExchange Post(string address, HttpContent body, double waitLimit = 15) =>
        new(address, body, null, LongestAnswer, waitLimit);

    /// <summary>Writes the answer to the file. After an error no file is left.</summary>
    public static HttpExchange Download(string address, string file, long maxBytes, double waitLimit = 15) =>
        new(address, null, file, maxBytes, waitLimit);

    /// <summary>How many exchanges with addresses below this one are not over yet.</summary>
    public static int CountUnderWay(string baseAddress)
    {
        int count = 0;
        lock (started)
        {
            foreach (var (address, done) in started)
                count += !done.IsCompleted && address.StartsWith(baseAddress, StringComparison.Ordinal) ? 1 : 0;
        }
        return count;
    }

    /// <summary>
    /// For a routine to yield instead of <see cref="Done"/>, when stopping the routine should cancel the exchange.
    /// </summary>
    public IEnumerator Wait()
    {
        try
        {
            yield return Done;
        }
        finally
        {
            Cancel();
        }
    }

    public void Cancel()
    {
        wasCancelled = true;
        cancellation.Cancel();
    }

    async Task Run(string address, HttpContent? body, string? file, long maxBytes)
    {
        bool madeFile = false;
        try
        {
            if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
                throw new IOException("That is no web address.");
            cancellation.CancelAfter(waitLimit);
            using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, uri) { Content = body };
            using var response =
                await http.Value.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token);
            Status = (int)response.StatusCode;
            if (!response.IsSuccessStatusCode)
                throw new IOException($"The server answered {Status} ({(HttpStatusCode)Status}).");

            await using Stream target = file == null ? new MemoryStream() : File.Create(file);
            madeFile = file != null;
            await Copy(await response.Content.ReadAsStreamAsync(cancellation.Token), target, maxBytes);
            Bytes = (target as MemoryStream)?.ToArray() ?? [];
        }
        catch (Exception error)
            when (error is HttpRequestException or IOException or OperationCanceledException or UnauthorizedAccessException)
        {
            Error = wasCancelled ? "Cancelled."
                : error is OperationCanceledException ? "The server did not answer in time."
                : error.Message;
            if (madeFile)
                File.Delete(file!);
        }
    }

    async Task Copy(Stream from, Stream to, long maxBytes)
    {
        byte[] block = new byte[64 << 10];
        while (await from.ReadAsync(block, cancellation.Token) is > 0 and var count)
        {
            if (Interlocked.Add(ref received, count) > maxBytes)
                throw new IOException("The answer is longer than it may be.");
            to.Write(block, 0, count);
            cancellation.CancelAfter(waitLimit);
        }
    }
}
