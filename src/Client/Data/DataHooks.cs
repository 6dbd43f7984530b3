using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Connects the readers of data files, which know neither, to the client's log and its texts.</summary>
sealed class DataHooks : IDataTexts
{
    public string GetLanguage() => Localizer.Get().GetLanguage();

    public string? Find(ReadOnlySpan<char> key) => Localizer.Get().Localize(key, null);

    [ModuleInitializer]
    internal static void Install()
    {
        DataException.Reporter = message => Log.Once(LogLevel.Error, message);
        IDataTexts.Current = new DataHooks();
    }
}
