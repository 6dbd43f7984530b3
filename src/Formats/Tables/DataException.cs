namespace Orvane.Formats;

/// <summary>Something is wrong in a data file; the message says in which file and where.</summary>
public sealed class DataException(string message, Exception? cause = null) : FormatException(message, cause)
{
    /// <summary>Receives the faults that readers step over. The program that reads the data points it at its log.</summary>
    public static Action<string>? Reporter { get; set; }

    public static void Report(string message) => Reporter?.Invoke(message);
}

/// <summary>The file and the record that an element was read from.</summary>
public sealed record DataOrigin(string File, string? RecordID = null)
{
    public static readonly DataOrigin Unknown = new("data");

    public string Describe(int line) => (line > 0 ? $"{File}({line})" : File) + (RecordID == null ? "" : $", ID {RecordID}");
}
