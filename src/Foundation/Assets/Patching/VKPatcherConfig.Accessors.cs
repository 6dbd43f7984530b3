/*
 * Gives method access to the configuration's public fields, without copies or checks. A setter
 * replaces the handler that was there and does not add to it, and null means that nobody is told.
 * WebPatcher reads most handlers only when it delivers a result, so a change also reaches results
 * already queued; the exceptions are noted below. The delegates told after SetConfig have only
 * getters here.
 */
namespace Orvane;

// The fields as methods, for callers that want them so.
public sealed partial class VKPatcherConfig
{
    public void SetDebugMode(bool value) => debugMode = value;

    public void SetPackageName(string? value) => packageName = value;

    /// <summary>
    /// Heeded by CheckVersion alone, when the build is below the list's minimum. Init does not open
    /// the market.
    /// </summary>
    public void SetAutoMoveToMarket(bool value) => autoMoveToMarket = value;

    public Action<bool, PatchError?>? GetInitResultHandler() => initResultHandler;

    public void SetInitResultHandler(Action<bool, PatchError?>? handler) => initResultHandler = handler;

    public Action<BuildStatus, PatchError?>? GetCheckBuildResultHandler() => checkBuildResultHandler;

    /// <summary>
    /// CheckBuild tells this one whether the patcher was started by Init or by SetConfig, with a
    /// null error.
    /// </summary>
    public void SetCheckBuildResultHandler(Action<BuildStatus, PatchError?>? handler) => checkBuildResultHandler = handler;

    public Action<PatchStatus, DownloadInformation, PatchError?>? GetCheckResourceResultHandler() => checkResourceResultHandler;

    public void SetCheckResourceResultHandler(Action<PatchStatus, DownloadInformation, PatchError?>? handler) =>
        checkResourceResultHandler = handler;

    public Action<int, int>? GetCheckResourceProgressHandler() => checkResourceProgressHandler;

    /// <summary>
    /// Read once when a check begins, so a change during the check counts from the next one. With
    /// three packs it is told (1, 3), (2, 3), (3, 3).
    /// </summary>
    public void SetCheckResourceProgressHandler(Action<int, int>? handler) => checkResourceProgressHandler = handler;

    public Action<DownloadInformation>? GetDownloadProgressHandler() => downloadProgressHandler;

    public void SetDownloadProgressHandler(Action<DownloadInformation>? handler) => downloadProgressHandler = handler;

    public Action<string, string>? GetFileDownloadedHandler() => fileDownloadedHandler;

    /// <summary>
    /// Read when a pack arrives, before the report is queued.
    /// </summary>
    public void SetFileDownloadedHandler(Action<string, string>? handler) => fileDownloadedHandler = handler;

    public Action<Dictionary<string, string>, int, PatchError?>? GetCompleteHandler() => completeHandler;

    /// <summary>
    /// The dictionary leads from file name to full path, and on an error still holds the packs that
    /// arrived earlier in that run.
    /// </summary>
    public void SetCompleteHandler(Action<Dictionary<string, string>, int, PatchError?>? handler) => completeHandler = handler;

    public Action<PatchInformation>? GetCheckVersionResultOnResultDelegate() => checkVersionResultOnResultDelegate;

    public Action<int, int>? GetCheckVersionResultOnProgressDelegate() => checkVersionResultOnProgressDelegate;

    public Action<PatchError>? GetCheckVersionResultOnErrorDelegate() => checkVersionResultOnErrorDelegate;

    public Action<PatchInformation>? GetDownloadResultOnProgressDelegate() => downloadResultOnProgressDelegate;

    public Action<string, string>? GetDownloadResultOnDownloadedDelegate() => downloadResultOnDownloadedDelegate;

    public Action<Dictionary<string, string>>? GetDownloadResultOnCompleteDelegate() => downloadResultOnCompleteDelegate;

    public Action? GetDownloadResultOnStopDelegate() => downloadResultOnStopDelegate;

    public Action<PatchError, FilesInfo?>? GetDownloadResultOnErrorDelegate() => downloadResultOnErrorDelegate;
}
