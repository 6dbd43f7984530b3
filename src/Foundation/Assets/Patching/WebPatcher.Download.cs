/*
 * Downloads the packs that FindWanted has queued, using its totals and the list fetched before. A
 * pack leaves the queue only once it is complete, so a stopped or failed run starts again at the
 * same pack. Reports go through the step guard of the other half of the class, and isNewApiInit
 * decides whether handlers or delegates hear them.
 */
using System.Collections;

namespace Orvane;

// Fetching what the last check found wanting, one pack after the other.
sealed partial class WebPatcher
{
    readonly Queue<string> wanted = [];

    /// <summary>The packs that are complete, and the one that is under way.</summary>
    DownloadSize total, current;

    /// <summary>
    /// Set by a stop that leaves packs waiting. The next check then answers Paused where it would
    /// say UpdateNeeded.
    /// </summary>
    bool isPaused;

    DownloadSize Arrived => total with { DownloadedByte = total.DownloadedByte + current.DownloadedByte };

    public void StartDownload() => Begin(DownloadWanted());

    public void ResumeDownload() => StartDownload();

    public void StopDownload()
    {
        // Comes before the report, which must carry the new step; one queued earlier would be
        // dropped.
        StopWork();
        isPaused = wanted.Count > 0;
        if (!isNewApiInit)
            Report(() => config.downloadResultOnStopDelegate?.Invoke());
    }

    /// <summary>
    /// Distinct is needed because ToDictionary throws on a repeated key.
    /// </summary>
    DownloadInformation DescribeDownload() =>
        new(Arrived, current) { DownloadGroup = groups.Distinct().ToDictionary(group => group, _ => 0L) };

    PatchInformation DescribePatch(Status.Patch state) => new(BuildState, state, Arrived, current);

    IEnumerator DownloadWanted()
    {
        isPaused = false;
        Dictionary<string, string> files = [];
        while (list != null && wanted.TryPeek(out string? name))
        {
            var seal = list.Packs[name];
            string fileName = name + Pack.Extension;
            var download = new PackDownload(AddressOf(fileName), GetFilePath(fileName), seal);
            yield return download.Wait(received => ReportProgress(new(seal.Size, received, 1, 0)));
            if (download.Done.Result is { } failure)
            {
                ReportEnd(files, new(PatchError.DownloadFailed, failure));
                yield break;
            }

            wanted.Dequeue();
            // With packs of 100 and 50 bytes, 20 bytes into the second Arrived is 100 + 20 = 120.
            // A finished pack moves into total, and current is zeroed just below so that it is not
            // counted twice.
            total = total with
            {
                DownloadedByte = total.DownloadedByte + seal.Size,
                DownloadedFileCount = total.DownloadedFileCount + 1,
            };
            ReportProgress(default);
            string path = GetFilePath(fileName);
            files[fileName] = path;
            var told = isNewApiInit ? config.fileDownloadedHandler : config.downloadResultOnDownloadedDelegate;
            Report(() => told?.Invoke(fileName, path));
        }
        // Reached only when the loop ends without a failure, so a broken run leaves the kept
        // manifest as it was.
        if (files.Count > 0)
            Common.StoreManifest(list!);
        ReportEnd(files, null);
    }

    void ReportProgress(DownloadSize ofCurrentFile)
    {
        current = ofCurrentFile;
        if (isNewApiInit)
            Report(() => config.downloadProgressHandler?.Invoke(DescribeDownload()));
        else
            Report(() => config.downloadResultOnProgressDelegate?.Invoke(DescribePatch(Status.Patch.Downloading)));
    }

    /// <summary>
    /// The error delegate gets what is left, counting whole packs: if the 50-byte pack fails after
    /// the 100-byte one, that is 1 file and 50 bytes, whatever part had arrived.
    /// </summary>
    void ReportEnd(Dictionary<string, string> files, PatchError? error) => Report(() =>
    {
        if (isNewApiInit)
            config.completeHandler?.Invoke(files, 0, error);
        else if (error != null)
            config.downloadResultOnErrorDelegate?.Invoke(error, new(wanted.Count, total.TotalByte - total.DownloadedByte));
        else
            config.downloadResultOnCompleteDelegate?.Invoke(files);
    });
}
