namespace Orvane;

/// <summary>The callbacks of a patcher.</summary>
public sealed class VKPatcherConfig
{
    public Action<bool, PatchError?>? initResultHandler;
    public Action<Status.Build, PatchError?>? checkBuildResultHandler;
    public Action<Status.Patch, DownloadSize, PatchError?>? checkResourceResultHandler;
    public Action<DownloadSize>? downloadProgressHandler;
    public Action<PatchError?>? completeHandler;
}

/// <summary>The results of a patcher's two checks.</summary>
public static class Status
{
    public enum Build
    {
        Error = -1,
        Latest,
        UpdateNeeded,
        UpdateAvailable,
    }

    public enum Patch
    {
        Error = -1,
        Latest,
        UpdateNeeded,
        Downloading,
        Paused,
        Completed,
    }
}

/// <summary>How much of a patch there is, and how much of it has arrived.</summary>
public readonly record struct DownloadSize(long TotalByte, long DownloadedByte);

/// <summary>Why a step of the patcher failed, in words for the player.</summary>
public sealed record PatchError(string Msg);
