/*
 * Brings the packs a player lacks from the update server to the local folder, one after another.
 * Each public step except StopDownload and GetFilePath runs as a routine started by Begin, which
 * first stops the one before, so only one step works on the shared queue and sizes. Init must
 * answer before the others mean anything: it fills the list that CheckBuild compares with and
 * CheckResource turns into the queue of wanted packs. StartDownload then empties that queue.
 */
using System.Collections;

namespace Orvane;

/// <summary>
/// Patches from the update server of <see cref="Config.updateURL"/>; without one there is never anything to do. A pack that
/// came with the program and can be opened is the one the game uses, so only the others are fetched.
/// </summary>
sealed class WebPatcher(AssetBundleManager manager) : IVKPatcher
{
    /// <summary>
    /// Pack names without extension. A name leaves only when its file is complete, so whatever is
    /// still queued remains to be fetched.
    /// </summary>
    readonly Queue<string> wanted = [];
    VKPatcherConfig config = new();
    PatchList? list;
    Routine? work;
    /// <summary>
    /// DownloadedByte counts finished packs only; the part of the current file is added just for
    /// the report.
    /// </summary>
    DownloadSize size;
    bool isPaused;

    static string Folder => Path.Combine(AssetBundleManager.persistentDataPath, "PUB", "Resource");

    public void Init(VKPatcherConfig config)
    {
        this.config = config;
        list = null;
        Begin(FetchList());
    }

    /// <summary>
    /// The state is worked out inside the routine, after the wait, and not at the time of the call.
    /// </summary>
    public void CheckBuild() => Begin(Answer(() => config.checkBuildResultHandler?.Invoke(BuildState(), null)));

    public void CheckResource(bool needVerify) => Begin(FindWanted(needVerify));

    public void StartDownload() => Begin(DownloadWanted());

    public void StopDownload()
    {
        work?.Stop();
        isPaused = wanted.Count > 0;
    }

    public void ResumeDownload() => StartDownload();

    public string GetFilePath(string fileName) => Path.Combine(Folder, fileName);

    static string AddressOf(string fileName) => Config.updateURL + PatchFolder.PlayersPath + fileName;

    static IEnumerator Answer(Action report)
    {
        // Waiting once before reporting keeps the handler from running inside the caller's own
        // call.
        yield return null;
        report();
    }

    static bool Opens(string path, string name)
    {
        try
        {
            Pack.Open(path, name).Dispose();
            return true;
        }
        catch (PackException)
        {
            return false;
        }
    }

    void Begin(IEnumerator step)
    {
        work?.Stop();
        work = manager.StartRoutine(step);
    }

    Status.Build BuildState()
    {
        // Without a list both comparisons are false and the answer is Latest. With a minimum of
        // 1.1 and a latest of 1.3, a running 1.2 gives UpdateAvailable and 1.0 gives UpdateNeeded.
        var running = Version.Parse(CurrentBundleVersion.version);
        return running < list?.MinimumBuild ? Status.Build.UpdateNeeded
            : running < list?.LatestBuild ? Status.Build.UpdateAvailable
            : Status.Build.Latest;
    }

    IEnumerator FetchList()
    {
        PatchError? error = null;
        // With no address both list and error stay null, so the start counts as a success.
        if (Config.updateURL.Length > 0)
        {
            var request = HttpExchange.Get(AddressOf(PatchFolder.ListName));
            yield return request.Wait();
            list = request.Error == null ? PatchList.Parse(request.Text) : null;
            if (list == null)
                error = new(request.Error == null ? "Patch_BadList".L() : "Patch_NoServer".L(request.Error));
        }
        yield return Answer(() => config.initResultHandler?.Invoke(error == null, error));
    }

    IEnumerator FindWanted(bool needVerify)
    {
        wanted.Clear();
        size = default;
        if (list is { } offered)
        {
            // Opening and hashing files is slow, so it runs off the main thread. The queue is
            // filled only after the wait, back in the routine.
            var check = PackWork.Count(
                Task.Run(() => Pack.Names.Where(name => !IsUsable(name, offered.Packs[name], needVerify)).ToList()));
            yield return check;
            check.Result.ForEach(wanted.Enqueue);
            size = new(wanted.Sum(name => offered.Packs[name].Size), 0);
        }
        var state = wanted.Count == 0 ? Status.Patch.Latest : isPaused ? Status.Patch.Paused : Status.Patch.UpdateNeeded;
        yield return Answer(() => config.checkResourceResultHandler?.Invoke(state, size, null));
    }

    bool IsUsable(string name, PackSeal seal, bool needVerify)
    {
        var downloaded = new FileInfo(GetFilePath(name + Pack.Extension));
        // A packaged pack that opens settles it, whatever the seal says. Exists is asked before
        // Length, which throws for a missing file.
        return Opens(Path.Combine(manager.PackagedFolder, name + Pack.Extension), name)
            || (needVerify ? seal.Matches(downloaded.FullName) : downloaded.Exists && downloaded.Length == seal.Size);
    }

    IEnumerator DownloadWanted()
    {
        isPaused = false;
        string? failure = null;
        // Peeking keeps a failed or stopped pack at the head, so the next start begins with it.
        while (failure == null && list != null && wanted.TryPeek(out string? name))
        {
            var seal = list.Packs[name];
            var download = new PackDownload(AddressOf(name + Pack.Extension), GetFilePath(name + Pack.Extension), seal);
            yield return download.Wait(ReportProgress);
            failure = download.Done.Result;
            if (failure == null)
            {
                wanted.Dequeue();
                // With packs of 100 and 50 bytes, this makes 100 of 150; 20 bytes into the second,
                // the report says 120.
                size = size with { DownloadedByte = size.DownloadedByte + seal.Size };
                ReportProgress(0);
            }
        }
        yield return Answer(() => config.completeHandler?.Invoke(failure == null ? null : new(failure)));
    }

    void ReportProgress(long ofCurrentFile) => Guarded.Run(
        () => config.downloadProgressHandler?.Invoke(size with { DownloadedByte = size.DownloadedByte + ofCurrentFile }),
        "Showing the progress of a download failed");
}
