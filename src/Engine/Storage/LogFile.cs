namespace Orvane.Engine;

/// <summary>Keeps the log in a file while it lives, and shows errors on the console too. The file of the run before is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    /// <summary>A fault that repeats must not fill the disk.</summary>
    const long MostBytes = 8 << 20;

    readonly Lock gate = new();
    StreamWriter? file;

    public LogFile(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            if (File.Exists(path))
                File.Move(path, Path.ChangeExtension(path, ".previous" + Path.GetExtension(path)), overwrite: true);
            file = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log is kept: {error.Message}");
        }

        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Console.Error.WriteLine(text);
        lock (gate)
        {
            try
            {
                if (file?.BaseStream.Position < MostBytes)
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
