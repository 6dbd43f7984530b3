/*
 * Runs web requests against a bare TCP listener on the loopback address, so that a test decides
 * the exact bytes of an answer, or gives none. A test starts a request, plays the server's part by
 * hand where one is needed, awaits Done and then reads Error. The listener and the file path
 * belong to one test case, since xUnit builds a new instance for each.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Orvane.Tests;

public sealed class HttpExchangeTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Address can name only after Start.
    /// </summary>
    readonly TcpListener server = new(IPAddress.Loopback, 0);
    readonly string file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    public HttpExchangeTests() => server.Start();

    string Address => $"http://{server.LocalEndpoint}/";

    public void Dispose()
    {
        server.Dispose();
        File.Delete(file);
    }

    /// <summary>
    /// With a limit of 10 bytes, 9 promised and 5 sent is a broken answer, and 11 is too long. In
    /// either case no partial file may stay behind.
    /// </summary>
    [Theory]
    [InlineData("200 OK", 5, "hello", null)]
    [InlineData("404 Not Found", 0, "", "404")]
    [InlineData("200 OK", 9, "hello", "ended prematurely")]
    [InlineData("200 OK", 11, "hello world", "longer")]
    public async Task ADownloadLeavesAWholeFileOrNone(string status, int length, string body, string? error)
    {
        var request = HttpExchange.Download(Address, file, maxBytes: 10);
        using (var peer = await server.AcceptSocketAsync())
        {
            // The request is read first because closing a socket with unread data can reset the
            // connection and lose the answer.
            await peer.ReceiveAsync(new byte[4096]);
            await peer.SendAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {length}\r\n\r\n{body}"));
        }

        await request.Done;
        Assert.Contains(error ?? "no error", request.Error ?? "no error");
        Assert.Equal(error == null ? body : null, File.Exists(file) ? File.ReadAllText(file) : null);
    }

    [Fact]
    public async Task APostNamesItsKindAndNothingMore()
    {
        HttpExchange.PostJson(Address, "{\"name\":\"길동\"}");
        using var peer = await server.AcceptSocketAsync();
        byte[] bytes = new byte[4096];
        string head = "";
        // The request may arrive in several pieces, so reading goes on until the brace that closes
        // the body.
        while (!head.EndsWith('}'))
            head += Encoding.UTF8.GetString(bytes, 0, await peer.ReceiveAsync(bytes));
        // The line break straight after the type rules out an added charset.
        Assert.Contains("Content-Type: application/json\r\n", head);
        Assert.EndsWith("길동\"}", head);
    }

    [Fact]
    public async Task SilenceCancellingAndAFileAddressEachEndInAnError()
    {
        HttpExchange[] requests = [HttpExchange.Get(Address, waitLimit: 0.1), HttpExchange.PostJson(Address, "{}"),
            HttpExchange.Get("file:///etc/passwd")];
        requests[1].Cancel();
        // Done must complete normally even for failed requests, or this await would throw before
        // Error is compared.
        await Task.WhenAll(requests.Select(request => request.Done));

        Assert.Equal(["The server did not answer in time.", "Cancelled.", "That is no web address."],
            requests.Select(request => request.Error));
    }
}
