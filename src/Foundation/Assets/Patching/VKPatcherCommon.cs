/*
 * Turns pack names into paths in the resource folder and opens the packs found there, directly or
 * after a check against the manifest. Init must run first, as it sets the folder, the manifest's
 * name and the configuration whose delegates GetAssetBundle tells. The manifest is held in one
 * field, filled either from disk on first need or by StoreManifest when a download ends. Missing
 * files are logged and give null, not an exception.
 */
using System.Collections;
using System.Text;

namespace Orvane;

/// <summary>Opens the packs that lie in the patcher's folder. Whoever gets one disposes of it.</summary>
public sealed class VKPatcherCommon : Component
{
    VKPatcherConfig config = null!;
    string resourceDirectory = "", assetBundleManifestFileName = "";
    PatchList? assetBundleManifest;

    public static void SetDontDestroyOnLoad(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
            Stage.Current.Find(name)?.OutlivesScene = true;
    }

    public static bool IsFileExist(string filePath)
    {
        bool exists = File.Exists(filePath);
        if (!exists)
            Log.Error(string.Format(CommonStrings.FileNotFound, filePath));
        return exists;
    }

    public void Init(VKPatcherConfig config, string resourceDirectory, string assetBundleManifestFileName)
    {
        this.config = config;
        this.resourceDirectory = resourceDirectory;
        this.assetBundleManifestFileName = assetBundleManifestFileName;
    }

    /// <summary>The folder is flat, so no name leads out of it.</summary>
    public string PathCombine(string fileName) => Path.Combine(resourceDirectory, Path.GetFileName(fileName));

    public string? GetFilePath(string fileName) => IsFileExist(PathCombine(fileName)) ? PathCombine(fileName) : null;

    /// <summary>
    /// A missing file and one that Pack.Open rejects with a PackException both give null, the first
    /// logged as an error and the second as a warning. Other exceptions reach the caller.
    /// </summary>
    public Pack? LoadAssetBundleFromFile(string fileName)
    {
        if (GetFilePath(fileName) is not { } path)
            return null;
        try
        {
            return Pack.Open(path, Path.GetFileNameWithoutExtension(path));
        }
        catch (PackException)
        {
            Log.Warning(string.Format(CommonStrings.LoadAssetBundleFail, path));
            return null;
        }
    }

    /// <summary>Those that open, in the list's order.</summary>
    public List<Pack> LoadAssetBundleFromFile(IEnumerable<string> fileNameList) =>
        [.. fileNameList.Select(LoadAssetBundleFromFile).OfType<Pack>()];

    public void LoadFromFile(string fileName, out Pack? assetBundle) => assetBundle = LoadAssetBundleFromFile(fileName);

    public void InitAssetBundleManifest()
    {
        // The file is read only while no manifest is held. If it is missing or Parse gives null,
        // the field stays null and the next call tries again.
        if (assetBundleManifest == null && GetFilePath(assetBundleManifestFileName) is { } path)
            assetBundleManifest = PatchList.Parse(File.ReadAllText(path));
    }

    public void GetAssetBundleManifest(out PatchList? manifest)
    {
        InitAssetBundleManifest();
        manifest = assetBundleManifest;
    }

    /// <summary>Checks the file against the manifest on a worker, then opens it. Without either file nobody is told.</summary>
    public IEnumerator GetAssetBundle(string fileName)
    {
        if (GetFilePath(fileName) is not { } path)
            yield break;
        InitAssetBundleManifest();
        if (assetBundleManifest == null)
            yield break;

        long size = new FileInfo(path).Length;
        // A pack the manifest does not list has a null seal, which makes the check below false, so
        // it ends as DamagedFile.
        var seal = assetBundleManifest.Packs.GetValueOrDefault(Path.GetFileNameWithoutExtension(path));
        config.getAssetBundleResultOnProgressDelegate?.Invoke(new(size, 0, 0));
        // Matching runs on a worker so that the frame does not wait for it. The routine goes on
        // only when it is done, so reading Result does not block.
        var check = PackWork.Count(Task.Run(() => seal?.Matches(path) == true));
        yield return check;
        // The order matters: a file that fails its check is not opened at all.
        if (!check.Result || LoadAssetBundleFromFile(fileName) is not { } pack)
        {
            string reason = string.Format(CommonStrings.LoadAssetBundleFail, path);
            config.getAssetBundleResultOnErrorDelegate?.Invoke(new(PatchError.DamagedFile, reason));
            yield break;
        }
        // Progress goes from 0 to the full size in one step. The pack then belongs to the complete
        // delegate; if there is none it is disposed of here, as nobody else could do it.
        config.getAssetBundleResultOnProgressDelegate?.Invoke(new(size, size, 1));
        (config.getAssetBundleResultOnCompleteDelegate ?? (static unwanted => unwanted.Dispose()))(pack);
    }

    /// <summary>A download has brought a newer one.</summary>
    internal void StoreManifest(PatchList manifest)
    {
        // Set before the write, so that this session uses the new list even if the disk refuses
        // it.
        assetBundleManifest = manifest;
        try
        {
            AtomicFile.Write(PathCombine(assetBundleManifestFileName), Encoding.UTF8.GetBytes(manifest.ToJson()));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The list of the downloaded packs could not be kept: {error.Message}");
        }
    }
}
