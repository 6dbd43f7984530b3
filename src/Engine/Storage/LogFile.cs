namespace Orvane.Engine;

/// <summary>
/// Keeps the log in a file while it lives, and shows errors on the console too. An exception that ends the program is its last
/// line. The file of the run before is kept beside it. A program that finds the file in use by another takes the next free number: "game.2.log".
/// </summary>
public sealed class LogFile : IDisposable
{
    /// <summary>A fault that repeats must not fill the disk.</summary>
    const long MaxBytes = 8 << 20;

    const int MaxPrograms = 16;

    readonly Lock gate = new();
    StreamWriter? file;

    public LogFile(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            path = Enumerable.Range(2, MaxPrograms - 1).Select(number => Marked(path, $"{number}")).Prepend(path)
                .FirstOrDefault(IsFree) ?? throw new IOException($"{path} is in use.");
            if (File.Exists(path))
                File.Move(path, Marked(path, "previous"), overwrite: true);
            file = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log is kept: {error.Message}");
        }

        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteLast;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteLast;
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    static string Marked(string path, string mark) => Path.ChangeExtension(path, mark + Path.GetExtension(path));

    static bool IsFree(string path)
    {
        try
        {
            File.Open(path, FileMode.Open, FileAccess.Read, FileShare.None).Dispose();
            return true;
        }
        catch (IOException error)
        {
            return error is FileNotFoundException;
        }
    }

    // The runtime itself shows it on the console.
    void WriteLast(object sender, UnhandledExceptionEventArgs crash) => Keep(LogLevel.Error, $"The program ends: {crash.ExceptionObject}");

    void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Console.Error.WriteLine(text);
        Keep(level, text);
    }

    void Keep(LogLevel level, string text)
    {
        lock (gate)
        {
            try
            {
                if (file?.BaseStream.Position < MaxBytes)
                    file.WriteLine(FormattableString.Invariant($"{DateTime.Now:HH:mm:ss.fff} {level,-7} {text}"));
            }
            catch (IOException)
            {
                // A full disk is no reason to stop playing, and there is nowhere left to say so.
                file = null;
            }
        }
    }
}
