using System.Collections;

namespace Orvane;

/// <summary>
/// Fetches one pack, off the main thread. It is written beside its place and takes that place only once its size and hash are
/// the promised ones, so a failed download never harms the copy that was there.
/// </summary>
sealed class PackDownload
{
    readonly CancellationTokenSource abandoned = new();
    volatile HttpExchange? exchange;

    public PackDownload(string address, string path, PackSeal seal) =>
        Done = PackWork.Count(Task.Run(() => Run(address, path, seal)));

    /// <summary>Null for success, else a text for the player. It never throws.</summary>
    public Task<string?> Done { get; }

    /// <summary>
    /// For a routine to yield: it reports the bytes received in each frame, and stopping it cancels the download.
    /// </summary>
    public IEnumerator Wait(Action<long> onProgress)
    {
        try
        {
            while (!Done.IsCompleted)
            {
                onProgress(exchange?.Received ?? 0);
                yield return Engine.Wait.Frame;
            }
        }
        finally
        {
            abandoned.Cancel();
        }
    }

    async Task<string?> Run(string address, string path, PackSeal seal)
    {
        string fileName = Path.GetFileName(path);
        string draft = $"{path}.{Guid.NewGuid():N}.part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            exchange = HttpExchange.Download(address, draft, maxBytes: seal.Size);
            using (abandoned.Token.Register(exchange.Cancel))
                await exchange.Done;
            if (exchange.Error is { } problem)
                return "Patch_DownloadFailed".L(fileName, problem);
            try
            {
                if (!seal.Matches(draft))
                    return "Patch_ArrivedDamaged".L(fileName);
                File.Move(draft, path, overwrite: true);
                return null;
            }
            finally
            {
                File.Delete(draft);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "Patch_CannotWrite".L(fileName, error.Message);
        }
    }
}
