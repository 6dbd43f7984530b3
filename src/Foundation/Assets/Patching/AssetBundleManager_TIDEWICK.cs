/*
 * Asks for each pack's hash file in turn and lets ReadOffer turn the answer into a failure, a seal
 * to download, or neither. FetchStatus only adds up the sizes of the wanted packs, while
 * DownloadAll asks again and fetches them one after another, so it does not depend on an earlier
 * check. Both run as the one routine in step. The value stored under a pack's HashKey links one
 * run to the next, and the base class blanks it when a pack turns out unusable.
 */
using System.Collections;

namespace Orvane;

/// <summary>
/// The patch step of development mode: it asks the developers' update server for each pack's hash file, and fetches the packs
/// whose value is not the one remembered from their last download.
/// </summary>
public sealed class AssetBundleManager_TIDEWICK : AssetBundleManager
{
    const string VersionQuery = "?t=0";

    Routine? step;

    static bool HasNothingToDo => Config.ignoreAssetBundle || Config.updateURL.Length == 0;

    public static IReadOnlyList<string> GetDownloadableAssetBundleNames() => assetBundleNames;

    /// <summary>
    /// The base method closes the open packs if asked to, and its immediate answer of zero bytes is
    /// swapped for the start of the real check.
    /// </summary>
    public override void FetchStatus(StatusCallback? onFinish, bool clearAssetBundles = false)
    {
        if (onFinish == null || HasNothingToDo)
            base.FetchStatus(onFinish, clearAssetBundles);
        else
            base.FetchStatus((_, _, _) => Begin(SumSizes(onFinish)), clearAssetBundles);
    }

    public override void DownloadAll(ProgressCallback? onProgress, DownloadCallback? onFinish)
    {
        if (HasNothingToDo)
            onFinish?.Invoke(true, null);
        else
            Begin(Download(onProgress, onFinish));
    }

    static string AddressOf(string fileName) => Config.updateURL + PatchFolder.DevelopersPath + fileName + VersionQuery;

    static HttpExchange AskHashFile(string name) => HttpExchange.Get(AddressOf(name + PatchFolder.HashExtension));

    void Begin(IEnumerator steps)
    {
        // A routine replaced here never reaches its onFinish, and a pack download it was waiting
        // for is cancelled.
        step?.Stop();
        step = StartRoutine(steps);
    }

    IEnumerator SumSizes(StatusCallback onFinish)
    {
        long total = 0;
        foreach (string name in assetBundleNames)
        {
            var request = AskHashFile(name);
            yield return request.Wait();
            var offer = ReadOffer(name, request);
            if (offer.Failure != null)
            {
                onFinish(false, offer.Failure, UnknownSize);
                yield break;
            }
            total += offer.Wanted?.Size ?? 0;
        }
        onFinish(true, null, total);
    }

    IEnumerator Download(ProgressCallback? onProgress, DownloadCallback? onFinish)
    {
        string? failure = null;
        foreach (var (index, name) in assetBundleNames.Index())
        {
            var request = AskHashFile(name);
            yield return request.Wait();
            var offer = ReadOffer(name, request);
            failure = offer.Failure;
            if (offer.Wanted is { } seal)
            {
                var download = new PackDownload(AddressOf(name + Pack.Extension), DownloadedPath(name), seal);
                // With four packs, the second one half received reports (1 + 0.5) / 4 = 0.375.
                yield return download.Wait(received => Report(index + Math.Min((float)received / seal.Size, 1)));
                // Wait ends only once Done has completed, so reading Result does not block.
                failure = download.Done.Result;
            }
            if (failure != null)
                break;

            // Stored only when the pack is in place, so one that failed is wanted again next time.
            Preferences.Current.Set(HashKey(name), offer.CompareValue);
            Report(index + 1);
        }
        // Also reached after a failure, which keeps the values of the packs finished before it.
        Preferences.Current.Save();
        onFinish?.Invoke(failure == null, failure);

        void Report(float packsDone) =>
            Guarded.Run(
                () => onProgress?.Invoke(packsDone / assetBundleNames.Count), "Showing the progress of a download failed");
    }

    /// <summary>A hash file is "hash/size", or "hash/size/value" when another value than the hash is to be compared.</summary>
    Offer ReadOffer(string name, HttpExchange request)
    {
        if (request.Error != null)
            return new(Failure: "Patch_NoServer".L(request.Error));

        string text = request.Text.Trim();
        string[] fields = text.Split('/');
        string value = fields is [_, _, var third, ..] ? third : fields[0];
        // For "ab12/500" the compared value is "ab12", for "ab12/500/v7" it is "v7". A match
        // counts only while the downloaded file still exists.
        if (value.Length > 0 && value == Preferences.Current.GetText(HashKey(name)) && File.Exists(DownloadedPath(name)))
            return new(value);
        return PackSeal.FromHashFile(text) is { } seal ? new(value, seal) : new(Failure: "Patch_BadList".L());
    }

    /// <param name="Wanted">Null when the copy here is the offered one.</param>
    readonly record struct Offer(string CompareValue = "", PackSeal? Wanted = null, string? Failure = null);
}
