using System.Collections.Concurrent;

namespace Orvane.Engine;

/// <summary>Gathers the warnings and errors that are logged while it lives, for checks and tests.</summary>
public sealed class LogCapture : IDisposable
{
    readonly ConcurrentQueue<(LogLevel Level, string Text)> lines = new();

    public LogCapture()
    {
        Log.Forget();
        Log.Written += Keep;
    }

    public IReadOnlyList<string> Warnings => Of(LogLevel.Warning);

    public IReadOnlyList<string> Errors => Of(LogLevel.Error);

    public void Dispose() => Log.Written -= Keep;

    void Keep(LogLevel level, string text) => lines.Enqueue((level, text));

    string[] Of(LogLevel level) => [.. lines.Where(line => line.Level == level).Select(line => line.Text)];
}
