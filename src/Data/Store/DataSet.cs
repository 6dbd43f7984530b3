using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// One copy of the game data: records, settings, formula coefficients, banned words and texts. <see cref="ResourceManager.Get"/>,
/// <see cref="GameData"/>, <see cref="FormulaData.INSTANCE"/> and <c>"Key".L()</c> all answer from the <see cref="Current"/> one.
/// The client reloads <see cref="Default"/> at will; the server loads a set of its own and enters it while it works.
/// </summary>
public sealed class DataSet(IDataSource source)
{
    [ThreadStatic]
    static Lazy<DataSet>? entered;

    volatile ResourceManager records = new();

    /// <summary>The set of every thread that has entered no other. It is empty until the client gives it a source.</summary>
    public static DataSet Default { get; } = new(new NoFiles());

    public static DataSet Current => entered?.Value ?? Default;

    public IDataSource Source { get; set; } = source;

    public ResourceManager Records { get => records; internal set => records = value; }

    internal GameData Settings { get; set; } = GameData.Blank;

    internal GameDataSections Sections { get; set; } = new();

    internal FormulaData Formulas { get; set; } = new(new FormulaDataLoader(null));

    internal WordList? BannedInNames { get; set; }

    internal WordList? BannedInChat { get; set; }

    /// <summary>Reads everything into the current set, texts aside. The records' index build goes on in the background.</summary>
    /// <exception cref="DataException">A file that the game cannot start without is missing or malformed.</exception>
    public static void Reload()
    {
        GameData.Reload();
        FormulaData.Reload();
        ResourceManager.Reload();
        BadWordFilter.Init();
        ValidNameFilter.Init();
    }

    /// <summary>A new set, whole: its indexes are built, and any number of threads may read it.</summary>
    /// <inheritdoc cref="Reload" path="/exception"/>
    public static DataSet Load(IDataSource source)
    {
        var set = new DataSet(source);
        using var scope = set.Enter();
        Reload();
        set.Records.IndexBuild.Wait();
        return set;
    }

    /// <summary>Makes this the current set of the calling thread until the scope is disposed.</summary>
    public Scope Enter() => Enter(new Lazy<DataSet>(this));

    /// <summary>The same for a set that is loaded only if the work turns out to need it.</summary>
    public static Scope Enter(Lazy<DataSet> set)
    {
        var scope = new Scope(entered);
        entered = set;
        return scope;
    }

    /// <summary>Starts work on another thread, with this set current there.</summary>
    internal Task<T> Run<T>(Func<T> work) => Task.Run(() =>
    {
        using var scope = Enter();
        return work();
    });

    internal Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    [ModuleInitializer]
    internal static void ConnectReaders()
    {
        DataException.Reporter = message => Log.Once(LogLevel.Error, message);
        IDataTexts.Current = new CurrentTexts();
    }

    /// <summary>Lives on the stack, so that it cannot be held across an await and end on another thread.</summary>
    public readonly ref struct Scope(Lazy<DataSet>? outer)
    {
        public void Dispose() => entered = outer;
    }

    sealed class CurrentTexts : IDataTexts
    {
        public string GetLanguage() => Current.Source.GetLanguage();

        public string? Find(ReadOnlySpan<char> key) => Current.Source.Find(key);
    }

    sealed class NoFiles : IDataSource
    {
        public Stream? OpenRead(string fileName) => null;

        public string GetLanguage() => "English";

        public string? Find(ReadOnlySpan<char> key) => null;
    }
}
