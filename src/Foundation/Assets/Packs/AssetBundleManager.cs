using System.Collections;

namespace Orvane;

/// <summary>Takes the start of the game through its steps: is there anything to download, download it, open the packs.</summary>
public partial class AssetBundleManager : Component
{
    /// <summary>The size of a download that could not be asked for.</summary>
    protected const long UnknownSize = -1;

    /// <summary>Few enough for the progress to be seen, and enough not to hold up the start.</summary>
    const int PacksPerFrame = 4;

    public delegate void StatusCallback(bool success, string? message, long fileSize);

    public delegate void DownloadCallback(bool success, string? message);

    public delegate void ProgressCallback(float v);

    /// <summary>Whether every pack was opened.</summary>
    public bool loadedAll;

    Routine? loading;

    /// <summary>For the player: what the last load failed at.</summary>
    string? loadFailure;

    public static IReadOnlyList<string> assetBundleNames => Pack.Names;

    /// <summary>
    /// The folder of the packs that came with the program. They win over downloaded ones, unless they are damaged.
    /// </summary>
    public string PackagedFolder { get; set; } = ContentFolders.Packaged;

    public static AssetBundleManager Get() => Stage.Local<AssetBundleManager>(static () =>
    {
        var holder = new SceneObject("[AssetBundleManager]") { OutlivesScene = true };
        return Config.IsDevelopment ? holder.Add<AssetBundleManager_TIDEWICK>() : holder.Add<AssetBundleManager_VKPatcher>();
    });

    /// <summary>The preference that holds the hash of a pack's last download.</summary>
    public static string HashKey(string packName) => "AssetHash_" + packName;

    public static T? GetAsset<T>(string name) where T : class => Assets.Load<T>(name);

    public static IEnumerator GetAssetCoroutine<T>(string name, Action<T?> callback) where T : class =>
        Assets.LoadRoutine(name, callback);

    /// <summary>The tables are read once, and their pack is not needed after that.</summary>
    public static void UnloadCommonAssetBundle() => Assets.Close(Pack.Commons);

    public void GetAssetAsync<T>(string name, Action<T?> callback) where T : class =>
        StartRoutine(GetAssetCoroutine(name, callback));

    /// <summary>Says how many bytes there are to download: none, for a manager without a source of patches.</summary>
    public virtual void FetchStatus(StatusCallback? onFinish, bool clearAssetBundles = false)
    {
        if (onFinish != null && clearAssetBundles)
            Assets.Close();
        onFinish?.Invoke(true, null, 0);
    }

    public virtual void DownloadAll(ProgressCallback? onProgress, DownloadCallback? onFinish) => onFinish?.Invoke(true, null);

    /// <summary>Opens every pack and reads the game data. On failure the text tells the player which file is at fault.</summary>
    public void LoadAll(Action<bool, string?>? onFinish, ProgressCallback? onProgress = null) =>
        loading = StartRoutine(LoadAfter(loading, onFinish, onProgress));

    /// <summary>Forgets what was downloaded, so that the next check fetches it all again.</summary>
    public void Clear()
    {
        foreach (string name in assetBundleNames)
            Preferences.Current.Set(HashKey(name), "");
        Preferences.Current.Save();
    }

    public virtual string DownloadedPath(string packName) => Path.Combine(persistentDataPath, packName + Pack.Extension);

    /// <summary>Opens the packs in the place of the open ones, a few in each frame, until one fails.</summary>
    public IEnumerator Load(IReadOnlyList<string> names, Action<bool>? onFinish, ProgressCallback? onProgress = null)
    {
        GameContent.ClosePacks();
        loadFailure = null;
        onProgress?.Invoke(0);
        int opened = 0;
        while (opened < names.Count && TryStep(() => Assets.Open(OpenPack(names[opened]))))
        {
            opened++;
            onProgress?.Invoke((float)opened / names.Count);
            if (opened % PacksPerFrame == 0 || opened == names.Count)
                yield return Wait.Frame;
        }
        loadedAll |= loadFailure == null;
        onFinish?.Invoke(loadFailure == null);
    }

    IEnumerator LoadAfter(Routine? earlier, Action<bool, string?>? onFinish, ProgressCallback? onProgress)
    {
        yield return earlier;
        yield return Load(assetBundleNames, null, onProgress);
        bool success = loadFailure == null && TryStep(GameContent.ReadData);
        onFinish?.Invoke(success, loadFailure);
    }

    bool TryStep(Action step)
    {
        try
        {
            step();
        }
        catch (PackException error)
        {
            Log.Error(error.Message);
            Preferences.Current.Set(HashKey(error.PackName), "");
            loadFailure = $"Pack_{error.Fault}".L(error.PackName + Pack.Extension);
        }
        catch (Exception error)
        {
            Log.Error("The game data could not be read", error);
            loadFailure = "Data_Broken".L(error.Message);
        }
        return loadFailure == null;
    }

    IFileSource OpenPack(string name)
    {
        if (Config.ignoreAssetBundle)
            return GameContent.OpenLoose(name);
        try
        {
            return Pack.Open(Path.Combine(PackagedFolder, name + Pack.Extension), name);
        }
        catch (PackException) when (File.Exists(DownloadedPath(name)))
        {
            return Pack.Open(DownloadedPath(name), name);
        }
    }
}
