/*
 * Drives a patcher through initialisation, build check and resource check, then through the
 * download, and turns the outcomes into callbacks. FetchStatus starts the chain, and each handler
 * either asks the patcher for the next check or reports a failure. The resource check leaves its
 * verdict in lastPatchStatus, which DownloadAll reads to choose between finishing at once,
 * failing, resuming and starting, so FetchStatus has to answer first.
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

    /// <summary>
    /// A WebPatcher is made on first read unless another patcher was set before.
    /// </summary>
    public IVKPatcher Patcher { get => field ??= new WebPatcher(this); set; }

    public override void FetchStatus(StatusCallback? onFinish, bool clearAssetBundles = false)
    {
        // Without a callback no check is started at all, and the earlier status stays.
        if (onFinish == null)
            return;

        statusCallback = onFinish;
        // Forgetting the old verdict makes a DownloadAll during the new check fail instead of
        // acting on a stale result.
        lastPatchStatus = null;
        base.FetchStatus((_, _, _) => Patcher.Init(Handlers()), clearAssetBundles);
    }

    public override void DownloadAll(ProgressCallback? onProgress, DownloadCallback? onFinish)
    {
        progressCallback = onProgress;
        downloadCallback = onFinish;
        if (Config.ignoreAssetBundle || lastPatchStatus == Status.Patch.Latest)
            HandleComplete(null);
        else if (lastPatchStatus == null)
            HandleComplete(new("Patch_CheckFailed".L()));
        else if (lastPatchStatus == Status.Patch.Paused)
            Patcher.ResumeDownload();
        else
            Patcher.StartDownload();
    }

    public override string DownloadedPath(string packName) => Patcher.GetFilePath(packName + Pack.Extension);

    /// <summary>
    /// Progress is a fraction: 50 of 200 bytes gives 0.25. A total of zero counts as done, which
    /// also avoids dividing by zero.
    /// </summary>
    VKPatcherConfig Handlers() => new()
    {
        initResultHandler = HandleInit,
        checkBuildResultHandler = HandleBuild,
        checkResourceResultHandler = HandleResource,
        downloadProgressHandler = size =>
            progressCallback?.Invoke(size.TotalByte > 0 ? (float)size.DownloadedByte / size.TotalByte : 1),
        completeHandler = HandleComplete,
    };

    void HandleInit(bool isSuccess, PatchError? error)
    {
        if (isSuccess)
            Patcher.CheckBuild();
        if (!isSuccess || error != null)
            ReportFailure(error);
    }

    void HandleBuild(Status.Build state, PatchError? error)
    {
        if (error != null || state == Status.Build.Error)
            ReportFailure(error);
        else if (state == Status.Build.UpdateNeeded)
            ReportFailure(new("Patch_NewBuildNeeded".L()));
        else
            Patcher.CheckResource(needVerify: true);
    }

    void HandleResource(Status.Patch state, DownloadSize size, PatchError? error)
    {
        if (error != null || state == Status.Patch.Error)
        {
            ReportFailure(error);
            return;
        }

        lastPatchStatus = state;
        // Zero is kept for Latest. With 500 bytes in total and 200 present this reports 300; with
        // all 500 present it still reports 1, so pending work never looks like none.
        Report(true, null, state == Status.Patch.Latest ? 0 : Math.Max(1, size.TotalByte - size.DownloadedByte));
    }

    void HandleComplete(PatchError? error)
    {
        // Clearing the field before the call means a second completion reports nothing, and a
        // callback that starts another download keeps its newly stored callback.
        var target = downloadCallback;
        downloadCallback = null;
        target?.Invoke(error == null, error?.Msg);
    }

    void ReportFailure(PatchError? error) => Report(false, error?.Msg ?? "Patch_CheckFailed".L(), UnknownSize);

    void Report(bool success, string? message, long fileSize)
    {
        // Taken and cleared first, as in HandleComplete, so one FetchStatus gets at most one
        // answer.
        var target = statusCallback;
        statusCallback = null;
        target?.Invoke(success, message, fileSize);
    }
}
