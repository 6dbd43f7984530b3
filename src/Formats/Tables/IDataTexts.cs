namespace Orvane.Formats;

/// <summary>The language and the string table that the localised getters of the data consult.</summary>
public interface IDataTexts
{
    /// <summary>Until a program sets its own, data reads as English without a string table.</summary>
    static IDataTexts Current { get; set; } = new DefaultTexts();

    string GetLanguage();

    string? Find(ReadOnlySpan<char> key);

    private sealed class DefaultTexts : IDataTexts
    {
        public string GetLanguage() => "English";

        public string? Find(ReadOnlySpan<char> key) => null;
    }
}
