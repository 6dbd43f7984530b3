/*
 * Drives VKPatcher through a chain in which each handler starts the next step: initialising, the
 * build check, then the resource check, whose result goes to the caller of FetchStatus.
 * DownloadAll is a separate step that acts on lastPatchStatus, so a check has to succeed first
 * unless packs are ignored. Report ends a check and HandleComplete ends a download.
 */
namespace Orvane;

/// <summary>
/// The patch step of an installed game: it leads a patcher through its checks, and ends each step in one report.
/// </summary>
public sealed class AssetBundleManager_VKPatcher : AssetBundleManager
{
    /// <summary>Null until a check has answered.</summary>
    Status.Patch? lastPatchStatus;

    StatusCallback? statusCallback;
    ProgressCallback? progressCallback;
    DownloadCallback? downloadCallback;

    public override void FetchStatus(StatusCallback? onFinish, bool clearAssetBundles = false)
    {
        if (onFinish == null)
            return;

        statusCallback = onFinish;
        // Forgetting the old result makes a DownloadAll that comes before the new answer fail
        // instead of acting on a stale state.
        lastPatchStatus = null;
        base.FetchStatus((_, _, _) => VKPatcher.Init(BuildConfig()), clearAssetBundles);
    }

    public override void DownloadAll(ProgressCallback? onProgress, DownloadCallback? onFinish)
    {
        progressCallback = onProgress;
        downloadCallback = onFinish;
        if (Config.ignoreAssetBundle || lastPatchStatus == Status.Patch.Latest)
            HandleComplete(null);
        else if (lastPatchStatus == null)
            HandleComplete("Patch_CheckFailed".L());
        else if (lastPatchStatus == Status.Patch.Paused)
            VKPatcher.ResumeDownload();
        else
            VKPatcher.StartDownload();
    }

    /// <summary>
    /// The base class falls back to this path when the packaged copy cannot be opened.
    /// </summary>
    public override string DownloadedPath(string packName) => VKPatcher.GetFilePath(packName + Pack.Extension)
        ?? Path.Combine(BuildConfig().ResourceDirectory, packName + Pack.Extension);

    /// <summary>
    /// Progress is a fraction, 250 of 1000 bytes giving 0.25; a total of zero counts as done, which
    /// avoids a division by zero.
    /// </summary>
    VKPatcherConfig BuildConfig() => new()
    {
        packageName = "com.varkel.orvane",
        packagedFolder = PackagedFolder,
        autoMoveToMarket = true,
        initResultHandler = HandleInit,
        checkBuildResultHandler = HandleBuild,
        checkResourceResultHandler = HandleResource,
        downloadProgressHandler = size =>
            progressCallback?.Invoke(size.TotalByte > 0 ? (float)size.DownloadedByte / size.TotalByte : 1),
        completeHandler = (_, _, error) => HandleComplete(error?.Msg),
    };

    void HandleInit(bool isSuccess, PatchError? error)
    {
        if (isSuccess)
            VKPatcher.CheckBuild();
        if (!isSuccess || error != null)
            ReportFailure(error);
    }

    void HandleBuild(BuildStatus status, PatchError? error)
    {
        // UpdateAvailable does not stop the chain; only UpdateNeeded does.
        if (error != null || status.State == Status.Build.Error)
            ReportFailure(error);
        else if (status.State == Status.Build.UpdateNeeded)
            AskForNewBuild();
        else
            VKPatcher.CheckResource(needVerify: true);
    }

    // The window stays open behind the browser, so it has to say why nothing goes on.
    void AskForNewBuild()
    {
        VKPatcher.MoveToMarket();
        Report(false, "Patch_NewBuildNeeded".L(), UnknownSize);
    }

    void HandleResource(PatchStatus status, DownloadInformation size, PatchError? error)
    {
        var state = status.State;
        if (error != null || state == Status.Patch.Error)
        {
            ReportFailure(error);
            return;
        }

        // Set before reporting, because the callback may call DownloadAll at once.
        lastPatchStatus = state;
        // Zero is kept for Latest. A paused patch with 1000 of 1000 bytes present therefore
        // reports 1, so the caller still sees something to do.
        Report(true, null, state == Status.Patch.Latest ? 0 : Math.Max(1, size.TotalByte - size.DownloadedByte));
    }

    void HandleComplete(string? failure)
    {
        // Cleared before the call, so a callback that starts another download does not have its
        // new callback wiped, and a second completion is dropped. Report does the same for checks.
        var target = downloadCallback;
        downloadCallback = null;
        target?.Invoke(failure == null, failure);
    }

    void ReportFailure(PatchError? error) => Report(false, error?.Msg ?? "Patch_CheckFailed".L(), UnknownSize);

    void Report(bool success, string? message, long fileSize)
    {
        var target = statusCallback;
        statusCallback = null;
        target?.Invoke(success, message, fileSize);
    }
}
