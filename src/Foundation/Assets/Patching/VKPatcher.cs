/*
 * Passes the game's patch calls on to one patcher, held with its configuration in a Holder from
 * Stage.Local. SetConfig or Init must come first: each stores the configuration, after which
 * Instance creates the WebPatcher whenever a call needs one. Before that, and again after Unload,
 * calls return null or do nothing. Checks and downloads go to the patcher, the opening of packs to
 * its Common component.
 */
namespace Orvane;

/// <summary>The game's way to the <see cref="IVKPatcher"/>. Until it has a configuration it does nothing.</summary>
public static class VKPatcher
{
    const string Default = CommonStrings.DEFAULT_GROUP;

    /// <summary>Made when it is needed, and again if its scene has taken it along.</summary>
    public static IVKPatcher? Instance
    {
        get
        {
            if (State.Config == null)
                return null;
            // Exists is asked because the holder keeps its reference after the object is
            // destroyed, by a scene change or by Unload.
            if (!State.Patcher.Exists())
                State.Patcher = new SceneObject(nameof(VKPatcher)).Add<WebPatcher>().Configure(State.Config);
            return State.Patcher;
        }
    }

    static Holder State => Stage.Local<Holder>();

    public static VKPatcherConfig? GetConfig() => State.Config;

    public static void SetConfig(VKPatcherConfig? config) => With(config)?.SetConfig(config!);

    public static void Init(VKPatcherConfig? config, string? buildVersion = null, int buildNumber = 0) =>
        With(config)?.Init(config!, buildVersion, buildNumber);

    public static void Unload()
    {
        // Goes through the holder, since Instance would create a patcher only to have it
        // destroyed. Clearing Config then keeps Instance null until the next SetConfig or Init.
        State.Patcher.OrNull()?.Object.DestroyNow();
        State.Config = null;
    }

    public static void CheckBuild() => Instance?.CheckBuild();

    public static void CheckResource(bool needVerify = false) => CheckResource(Default, needVerify);

    public static void CheckResource(string group, bool needVerify = false) => CheckResource([group], needVerify);

    public static void CheckResource(IReadOnlyList<string> groupList, bool needVerify = false) =>
        Instance?.CheckResource(groupList, needVerify);

    public static void CheckVersion(bool needVerify = false) => CheckVersion(Default, needVerify);

    public static void CheckVersion(string group, bool needVerify = false) => Instance?.CheckVersion(group, needVerify);

    public static void StartDownload() => Instance?.StartDownload();

    public static void StopDownload() => Instance?.StopDownload();

    public static void ResumeDownload() => Instance?.ResumeDownload();

    public static void RemoveAllPatch() => Instance?.RemoveAllPatch();

    public static void MoveToMarket() => Instance?.MoveToMarket();

    public static List<string>? GetFileList() => Instance?.GetFileList();

    /// <summary>
    /// A null or empty list is ignored, so the patcher keeps the choice it had.
    /// </summary>
    public static void SetFileList(IReadOnlyList<string>? fileList)
    {
        if (fileList is { Count: > 0 })
            Instance?.SetFileList(fileList);
    }

    /// <summary>
    /// Drops one leading slash, so "/a" and "a" give the same path. Whether the file exists is not
    /// checked, so the path may be that of a pack yet to be fetched.
    /// </summary>
    public static string? GetFilePath(string? fileName) =>
        string.IsNullOrEmpty(fileName) ? null : Instance?.GetFilePath(fileName.StartsWith('/') ? fileName[1..] : fileName);

    public static Pack? LoadAssetBundleFromFile(string fileName) => Instance?.Common.LoadAssetBundleFromFile(fileName);

    public static List<Pack>? LoadAssetBundleFromFile(IEnumerable<string> fileNameList) =>
        Instance?.Common.LoadAssetBundleFromFile(fileNameList);

    public static void LoadFromFile(string fileName, out Pack? assetBundle) => assetBundle = LoadAssetBundleFromFile(fileName);

    public static void GetAssetBundleManifest(out PatchList? manifest)
    {
        manifest = null;
        Instance?.Common.GetAssetBundleManifest(out manifest);
    }

    public static void GetAssetBundle(string fileName)
    {
        if (Instance?.Common is { } common)
            common.StartRoutine(common.GetAssetBundle(fileName));
    }

    /// <summary>
    /// Null keeps the configuration already held and returns null, so the calling SetConfig or Init
    /// does nothing more. Config is stored before Instance is read, because Instance needs it to
    /// create the patcher.
    /// </summary>
    static IVKPatcher? With(VKPatcherConfig? config)
    {
        State.Config = config ?? State.Config;
        return config == null ? null : Instance;
    }

    sealed class Holder
    {
        public VKPatcherConfig? Config { get; set; }

        public WebPatcher? Patcher { get; set; }
    }
}
