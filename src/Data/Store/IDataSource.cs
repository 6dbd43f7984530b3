namespace Orvane;

/// <summary>Where a <see cref="DataSet"/> gets its files and, in one language, its texts. Any thread may ask.</summary>
public interface IDataSource : IDataTexts
{
    /// <summary>Null when there is no such file.</summary>
    Stream? OpenRead(string fileName);
}
