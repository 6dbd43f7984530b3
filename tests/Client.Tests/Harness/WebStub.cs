/*
 * Serves HTTP over a bare TCP listener, so that tests can exercise real downloads and uploads. A
 * background loop accepts connections and hands each to Serve, which reads one request, records it
 * in Requests, asks Answer for the content and writes the reply. The test's thread meanwhile steps
 * the stage with StepUntil. Requests is a concurrent queue because connections are served in
 * parallel.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Orvane.Tests;

/// <summary>A web server on loopback that answers each path with what the test says, and 404 for null.</summary>
sealed class WebStub : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public WebStub(Func<string, byte[]?> answer)
    {
        Answer = answer;
        // The listener must start before Address is built, because the chosen port is known only
        // then.
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}/";
        _ = Task.Run(async () =>
        {
            // Serve is not awaited, so a slow answer does not hold up the next connection.
            while (true)
                _ = Serve(await listener.AcceptTcpClientAsync());
        });
    }

    public string Address { get; }

    public Func<string, byte[]?> Answer { get; set; }

    public ConcurrentQueue<(string Path, string Body)> Requests { get; } = [];

    /// <summary>Runs frames until what other threads are working on has come about.</summary>
    public static void StepUntil(Func<bool> isDone)
    {
        for (var watch = Stopwatch.StartNew(); !isDone(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed < TimeSpan.FromSeconds(30), "No report came.");
            Stage.Current.Step();
        }
    }

    public void Dispose() => listener.Dispose();

    async Task Serve(TcpClient peer)
    {
        // Disposing the reader closes the stream and its connection, as the reply's header
        // announces.
        using var reader = new StreamReader(peer.GetStream());
        // Takes the second word of the request line without its query: "GET /a?b=1 HTTP/1.1" gives
        // "/a".
        string path = (await reader.ReadLineAsync())!.Split(' ', '?')[1];
        char[] body = [];
        while (await reader.ReadLineAsync() is { Length: > 0 } header)
            body = header.Split(": ") is ["Content-Length", var length] ? new char[int.Parse(length)] : body;
        if (body.Length > 0)
            await reader.ReadBlockAsync(body);
        // Recorded before the reply is made, so a test that has seen the reply also finds the
        // request.
        Requests.Enqueue((path, new string(body)));

        byte[]? content = await Task.Run(() => Answer(path));
        string head =
            $"HTTP/1.1 {(content == null ? 404 : 200)} -\r\nConnection: close\r\nContent-Length: {content?.Length ?? 0}\r\n\r\n";
        await peer.GetStream().WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. content ?? []]);
    }
}
