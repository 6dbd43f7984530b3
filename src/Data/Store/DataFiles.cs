namespace Orvane;

/// <summary>The files of the current <see cref="DataSet"/>. What is missing gives null.</summary>
static class DataFiles
{
    public static Stream? OpenRead(string fileName) => DataSet.Current.Source.OpenRead(fileName);

    public static byte[]? ReadBytes(string fileName)
    {
        using var content = OpenRead(fileName);
        if (content == null)
            return null;

        var bytes = new MemoryStream();
        content.CopyTo(bytes);
        return bytes.ToArray();
    }

    public static string? ReadText(string fileName) =>
        ReadBytes(fileName) is { } bytes ? System.Text.Encoding.UTF8.GetString(bytes).Replace("\uFEFF", "") : null;
}
