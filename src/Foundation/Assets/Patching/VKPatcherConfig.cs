namespace Orvane;

/// <summary>Where a patcher works, and whom it tells.</summary>
public sealed partial class VKPatcherConfig
{
    public string fileRoot = AssetBundleManager.persistentDataPath;

    /// <summary>The packs that came with the program; a sound one is never fetched.</summary>
    public string packagedFolder = ContentFolders.Packaged;

    /// <summary>The list of the last complete download is kept beside the packs under this name.</summary>
    public string assetBundleManifestFileName = "AssetBundles";

    /// <summary>A version check that finds the build too old opens the market by itself.</summary>
    public bool autoMoveToMarket;

    public bool debugMode;
    public bool dontDestroyOnLoad = true;

    // For patchers that work in the background, or choose among variants of the files. The web patcher does neither.
    public string? packageName, appId, advertisingId;
    public string? downloadContinueMessage, downloadCompletedMessage, downloadProgressMessage;
    public string language = "", textureFormat = "";
    public int maxDownload, maxDownloadBackground, qualityLevel;
    public bool allowsCellular = true;
    public float storageRate = 1;

    // Told after Init.
    public Action<bool, PatchError?>? initResultHandler;
    public Action<BuildStatus, PatchError?>? checkBuildResultHandler;
    public Action<PatchStatus, DownloadInformation, PatchError?>? checkResourceResultHandler;
    public Action<int, int>? checkResourceProgressHandler;
    public Action<DownloadInformation>? downloadProgressHandler;
    public Action<string, string>? fileDownloadedHandler;
    public Action<Dictionary<string, string>, int, PatchError?>? completeHandler;

    // Told after SetConfig.
    public Action<PatchInformation>? checkVersionResultOnResultDelegate;
    public Action<int, int>? checkVersionResultOnProgressDelegate;
    public Action<PatchError>? checkVersionResultOnErrorDelegate;
    public Action<PatchInformation>? downloadResultOnProgressDelegate;
    public Action<string, string>? downloadResultOnDownloadedDelegate;
    public Action<Dictionary<string, string>>? downloadResultOnCompleteDelegate;
    public Action? downloadResultOnStopDelegate;
    public Action<PatchError, FilesInfo?>? downloadResultOnErrorDelegate;

    // Told by GetAssetBundle.
    public Action<AssetBundleInformation>? getAssetBundleResultOnProgressDelegate;
    public Action<PatchError>? getAssetBundleResultOnErrorDelegate;
    public Action<Pack>? getAssetBundleResultOnCompleteDelegate;

    public string ResourceDirectory => Path.Combine(fileRoot, "PUB", "Resource");
}
