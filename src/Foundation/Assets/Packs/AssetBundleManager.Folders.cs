using static System.Environment;

namespace Orvane;

// Where the game may write.
public partial class AssetBundleManager
{
    const string FolderName = "Orvane";

    /// <summary>The folder for what is downloaded and saved.</summary>
    public static string persistentDataPath { get => field ??= persistentDataPaths[0]; set; }

    /// <summary>
    /// The user's data folder; before it, one beside the program if the user's cannot be made. One that is there but
    /// cannot be written to just now stays first, since it holds the player's account.
    /// </summary>
    public static string[] persistentDataPaths => field ??= FindDataFolders();

    /// <summary>Makes the absolute folder inside a parent that exists. Null unless it can be written to.</summary>
    public static string? GetPersistentDataPath(params string[] components)
    {
        try
        {
            string path = Path.GetFullPath(Path.Combine(["/", .. components]));
            return Directory.Exists(Path.GetDirectoryName(path)) && IsDirectoryWritable(Directory.CreateDirectory(path).FullName)
                ? path
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    public static bool IsDirectoryWritable(string path)
    {
        try
        {
            File.Create(Path.Combine(path, Path.GetRandomFileName()), bufferSize: 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static string[] FindDataFolders()
    {
        string parent = GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify);
        string usual = Path.GetFullPath(Path.Combine(parent, FolderName));
        try
        {
            Directory.CreateDirectory(usual);
            return [usual];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return GetPersistentDataPath(AppContext.BaseDirectory, FolderName) is { } spare ? [spare, usual] : [usual];
        }
    }
}
