namespace Orvane;

/// <summary>Where a <see cref="DataSet"/> gets its files and, in one language, its texts. Any thread may ask.</summary>
public interface IDataSource : IDataTexts
{
    /// <summary>Records keep their names in every language, for a server whose players differ.</summary>
    bool KeepsTranslations => false;

    /// <summary>Null when there is no such file.</summary>
    Stream? OpenRead(string fileName);
}
