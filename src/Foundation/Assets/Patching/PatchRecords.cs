namespace Orvane;

/// <summary>The results of a patcher's two checks.</summary>
public static class Status
{
    public enum Build { Error = -1, Latest, UpdateNeeded, UpdateAvailable }

    public enum Patch { Error = -1, Latest, UpdateNeeded, Downloading, Paused, Completed }
}

public sealed record BuildStatus(Status.Build State);

public sealed record PatchStatus(Status.Patch State);

/// <summary>How much there is to fetch, and how much of it has arrived.</summary>
public readonly record struct DownloadSize(long TotalByte, long DownloadedByte, int TotalFileCount, int DownloadedFileCount);

/// <summary>A download as the handlers are told it: the whole patch, and the file that is under way.</summary>
public sealed record DownloadInformation(DownloadSize TotalDownloadSize, DownloadSize CurrentDownloadSize)
{
    public long PrevDownloadedByte { get; init; }

    public int PrevDownloadedFileCount { get; init; }

    /// <summary>The patch version of each group that was checked.</summary>
    public Dictionary<string, long> DownloadGroup { get; init; } = [];

    public long TargetPatchVersion { get; init; }

    public long TotalByte => TotalDownloadSize.TotalByte;

    public long DownloadedByte => TotalDownloadSize.DownloadedByte;
}

/// <summary>Both checks and the download, as the delegates are told them.</summary>
public sealed record PatchInformation(
    Status.Build BuildStatus, Status.Patch PatchStatus, DownloadSize TotalDownloadSize, DownloadSize CurrentDownloadSize);

/// <summary>The files that a failed download has left to fetch.</summary>
public sealed record FilesInfo(int Count, long Size);

/// <summary>How far the loading of a downloaded pack has come.</summary>
public sealed record AssetBundleInformation(long TotalBytes, long LoadedBytes, float LoadProgress);

/// <summary>Why a step of the patcher failed, as a code and in words for the player.</summary>
public sealed record PatchError(int Code, string Msg)
{
    public const int NoServer = 1, BadList = 2, DownloadFailed = 3, DamagedFile = 4;
}
