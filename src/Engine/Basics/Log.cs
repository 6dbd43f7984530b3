using System.Collections.Concurrent;

namespace Orvane.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The program's log. Any thread may write to it. Tokens, passwords and message bodies never go in.</summary>
public static class Log
{
    const int MaxRemembered = 4096;

    static readonly ConcurrentDictionary<string, bool> said = new();

    /// <summary>Raised for every line, on the thread that wrote it. While nobody listens, errors go to the console.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(string doing, Exception error) => Write(LogLevel.Error, $"{doing}: {error}");

    /// <summary>For what would otherwise be said again in every frame or for every packet.</summary>
    public static void Once(LogLevel level, string text)
    {
        if (said.Count >= MaxRemembered)
            said.Clear();
        if (said.TryAdd(text, true))
            Write(level, text);
    }

    internal static void Forget() => said.Clear();

    static void Write(LogLevel level, string text)
    {
        if (Written is { } listeners)
            listeners(level, text);
        else if (level == LogLevel.Error)
            Console.Error.WriteLine(text);
    }
}
