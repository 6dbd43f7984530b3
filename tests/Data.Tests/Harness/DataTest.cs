namespace Orvane.Tests;

/// <summary>Starts each test with empty tables and no texts, and fails it if it logs an error that it did not take.</summary>
public abstract class DataTest : IDisposable
{
    readonly LogCapture log = new();
    MemorySource source = new();
    int errorsSeen;

    protected DataTest() => LoadTables();

    protected static ResourceManager Store => ResourceManager.Get();

    protected string Language { set => source.Language = value; }

    public void Dispose()
    {
        log.Dispose();
        Assert.Empty(TakeErrors());
    }

    protected static (string, string?) Table(string name, string records) => (name + ".xml", $"<{name}>{records}</{name}>");

    /// <summary>Loads the given files, and empty ones for the other required tables.</summary>
    protected void LoadTables(params (string File, string? Text)[] files)
    {
        source = new MemorySource(files) { Texts = source.Texts };
        DataSet.Default.Source = source;
        DataSet.Reload();
        Store.IndexBuild.Wait();
    }

    /// <summary>Makes texts known, written as "Key=text".</summary>
    protected void Texts(params string[] entries)
    {
        foreach (string[] entry in entries.Select(entry => entry.Split('=', 2)))
            source.Texts[entry[0]] = entry[1];
    }

    /// <summary>The errors logged since the last call.</summary>
    protected string[] TakeErrors()
    {
        string[] errors = [.. log.Errors.Skip(errorsSeen)];
        errorsSeen += errors.Length;
        return errors;
    }
}
