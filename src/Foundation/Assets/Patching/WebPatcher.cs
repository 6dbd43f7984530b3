/*
 * Fetches the server's list, finds the packs that are not usable on disk, and keeps the state that
 * the download half works from. Init and CheckVersion fetch the list, CheckResource compares packs
 * with it and fills the wanted queue, and StartDownload empties that queue. These steps run as one
 * routine at a time: Begin stops the former and raises the step number. Results pass through the
 * executor's queue and are dropped if the step has changed by the time they are delivered, so
 * callbacks do not run inside the call that caused them.
 */
using System.Collections;

namespace Orvane;

/// <summary>
/// Patches from the update server of <see cref="Config.updateURL"/>; without one there is never anything to do. A pack that
/// came with the program and can be opened is the one the game uses, so only the others are fetched. Besides the default group,
/// each pack is a group of its own. The server offers one state of the packs, so every patch version is 0.
/// </summary>
sealed partial class WebPatcher : Component, IVKPatcher
{
    VKPatcherConfig config = null!;
    VKPatcherThreadExecutor executor = null!;
    Version build = Version.Parse(CurrentBundleVersion.version);
    IReadOnlyList<string> packNames = Pack.Names, groups = [];
    PatchList? list;
    Routine? work;

    /// <summary>Counts the steps that were begun, so that a result of an earlier one is dropped.</summary>
    int step;

    /// <summary>The handlers are told, not the delegates.</summary>
    bool isNewApiInit;

    public VKPatcherCommon Common => Object.GetOrAdd<VKPatcherCommon>();

    /// <summary>
    /// Without a list both comparisons are false, which gives Latest. With a minimum of 2.0 and a
    /// latest of 2.3, build 1.9 gives UpdateNeeded, 2.1 UpdateAvailable and 2.3 Latest.
    /// </summary>
    Status.Build BuildState => build < list?.MinimumBuild ? Status.Build.UpdateNeeded
        : build < list?.LatestBuild ? Status.Build.UpdateAvailable
        : Status.Build.Latest;

    /// <summary>
    /// May be called repeatedly: GetOrAdd finds the components of the first call again.
    /// </summary>
    public WebPatcher Configure(VKPatcherConfig config)
    {
        this.config = config;
        executor = Object.GetOrAdd<VKPatcherThreadExecutor>();
        Common.Init(config, config.ResourceDirectory, config.assetBundleManifestFileName);
        Object.OutlivesScene = config.dontDestroyOnLoad;
        return this;
    }

    public void Init(VKPatcherConfig config, string? buildVersion = null, int buildNumber = 0)
    {
        Configure(config);
        isNewApiInit = true;
        // Text that is null or no version, such as "5" with its single part, falls back to the
        // program's own version.
        build = Version.TryParse(buildVersion, out var given) ? given : Version.Parse(CurrentBundleVersion.version);
        Begin(FetchList(error => Report(() => config.initResultHandler?.Invoke(error == null, error))));
    }

    public void CheckBuild() => Report(() => config.checkBuildResultHandler?.Invoke(new(BuildState), null));

    public void CheckResource(IReadOnlyList<string> groupList, bool needVerify) => Begin(FindWanted(groupList, needVerify));

    public void SetConfig(VKPatcherConfig config)
    {
        Configure(config);
        isNewApiInit = false;
        // Drops results still queued for the former configuration.
        StopWork();
    }

    public void CheckVersion(string group, bool needVerify) => Begin(FetchList(error =>
    {
        if (error != null)
        {
            Report(() => config.checkVersionResultOnErrorDelegate?.Invoke(error));
            return;
        }
        if (config.autoMoveToMarket && BuildState == Status.Build.UpdateNeeded)
            MoveToMarket();
        // Queued and not called directly, because CheckResource stops the current routine, and
        // that is the one still running this callback.
        Report(() => CheckResource([group], needVerify));
    }));

    public void RemoveAllPatch()
    {
        // Stopped first, so that the routine does not go on fetching while the folder is emptied.
        // With the queue cleared, a new check is needed before anything is downloaded.
        StopWork();
        wanted.Clear();
        isPaused = false;
        foreach (string file in ContentFolders.FilesIn(config.ResourceDirectory, SearchOption.TopDirectoryOnly))
            Guarded.Run(() => File.Delete(file), "A downloaded file could not be removed");
    }

    public void MoveToMarket() => Object.Stage.OpenWebPage(Config.MarketURL);

    public List<string> GetFileList() => [.. packNames.Select(name => name + Pack.Extension)];

    /// <summary>
    /// Filters the full Pack.Names, not the current choice, so a later call can widen it again.
    /// Unknown names drop out.
    /// </summary>
    public void SetFileList(IReadOnlyList<string> fileList) =>
        packNames = [.. Pack.Names.Where(name => fileList.Contains(name + Pack.Extension))];

    public string GetFilePath(string fileName) => Common.PathCombine(fileName);

    /// <summary>
    /// The parts are joined as they are, so they must bring their own slashes.
    /// </summary>
    static string AddressOf(string fileName) => Config.updateURL + PatchFolder.PlayersPath + fileName;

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

    /// <summary>
    /// A packaged copy that opens is enough, whatever the seal says. For a downloaded one,
    /// needVerify chooses between the seal's own check and a comparison of length, which a file of
    /// the right size with wrong content would pass. Exists is asked first because Length throws
    /// for a missing file.
    /// </summary>
    static bool IsUsable(VKPatcherConfig places, string name, PackSeal seal, bool needVerify)
    {
        var downloaded = new FileInfo(Path.Combine(places.ResourceDirectory, name + Pack.Extension));
        return Opens(Path.Combine(places.packagedFolder, name + Pack.Extension), name)
            || (needVerify ? seal.Matches(downloaded.FullName) : downloaded.Exists && downloaded.Length == seal.Size);
    }

    void Begin(IEnumerator steps)
    {
        StopWork();
        work = StartRoutine(steps);
    }

    void StopWork()
    {
        work?.Stop();
        step++;
    }

    void Report(Action tell) => ReportOf(step, tell);

    /// <summary>
    /// The step is compared on delivery, not when queueing, so a result already waiting is dropped
    /// too once newer work begins.
    /// </summary>
    void ReportOf(int askedIn, Action tell) => executor.Enqueue(() =>
    {
        if (askedIn == step)
            tell();
    });

    IEnumerator FetchList(Action<PatchError?> then)
    {
        // Cleared first, so that a failed fetch does not leave an older list in use.
        list = null;
        if (Config.updateURL.Length == 0)
        {
            then(null);
            yield break;
        }

        var request = HttpExchange.Get(AddressOf(PatchFolder.ListName));
        yield return request.Wait();
        list = request.Error == null ? PatchList.Parse(request.Text) : null;
        then(request.Error != null ? new(PatchError.NoServer, "Patch_NoServer".L(request.Error))
            : list == null ? new(PatchError.BadList, "Patch_BadList".L())
            : null);
    }

    IEnumerator FindWanted(IReadOnlyList<string> groupList, bool needVerify)
    {
        groups = groupList;
        wanted.Clear();
        total = default;
        current = default;
        if (list is { } offered)
        {
            var check = PackWork.Count(FindUnusable(offered, needVerify));
            yield return check;
            check.Result.ForEach(wanted.Enqueue);
            total = new(wanted.Sum(name => offered.Packs[name].Size), 0, wanted.Count, 0);
        }

        if (config.debugMode)
            Log.Info($"The patcher wants {total.TotalFileCount} files of {total.TotalByte} bytes.");
        // An empty queue means Latest even after a stop.
        var state = wanted.Count == 0 ? Status.Patch.Latest : isPaused ? Status.Patch.Paused : Status.Patch.UpdateNeeded;
        if (isNewApiInit)
            Report(() => config.checkResourceResultHandler?.Invoke(new(state), DescribeDownload(), null));
        else
            Report(() => config.checkVersionResultOnResultDelegate?.Invoke(DescribePatch(state)));
    }

    Task<List<string>> FindUnusable(PatchList offered, bool needVerify)
    {
        // ToList makes the choice here; left lazy, it would read packNames and groups on the
        // worker. A pack is taken if its own name or the default group was asked for.
        var names = packNames.Where(name => groups.Contains(name) || groups.Contains(CommonStrings.DEFAULT_GROUP)).ToList();
        var progress = isNewApiInit ? config.checkResourceProgressHandler : config.checkVersionResultOnProgressDelegate;
        var places = config;
        // Stopping the routine does not end the task. Its progress therefore carries the step it
        // began in, as Report would read whichever step is current by then.
        int askedIn = step;
        return Task.Run(() => names.Where((name, index) =>
        {
            bool isUsable = IsUsable(places, name, offered.Packs[name], needVerify);
            ReportOf(askedIn, () => progress?.Invoke(index + 1, names.Count));
            return !isUsable;
        }).ToList());
    }
}
