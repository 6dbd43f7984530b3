namespace Orvane;

/// <summary>
/// The service that keeps an installed game's packs whole. It answers through the configuration, on the main thread and never
/// within the call: after <see cref="Init"/> through its handlers, after <see cref="SetConfig"/> through its delegates.
/// </summary>
public interface IVKPatcher
{
    /// <summary>The packs that were downloaded.</summary>
    VKPatcherCommon Common { get; }

    /// <summary>Starts over; whatever was under way ends without an answer.</summary>
    /// <param name="buildVersion">The version to judge, if not the running one.</param>
    void Init(VKPatcherConfig config, string? buildVersion = null, int buildNumber = 0);

    void CheckBuild();

    /// <param name="needVerify">Whether earlier downloads are checked by their hash too, not only by their size.</param>
    void CheckResource(IReadOnlyList<string> groupList, bool needVerify);

    void SetConfig(VKPatcherConfig config);

    /// <summary>Both checks in one, for the delegates.</summary>
    void CheckVersion(string group, bool needVerify);

    void StartDownload();

    /// <summary>Only the delegates are told. The files that are complete are kept.</summary>
    void StopDownload();

    void ResumeDownload();

    void RemoveAllPatch();

    void MoveToMarket();

    /// <summary>The files that the checks look at.</summary>
    List<string> GetFileList();

    void SetFileList(IReadOnlyList<string> fileList);

    /// <summary>Where the downloaded copy of a file lies, or would lie.</summary>
    string GetFilePath(string fileName);
}
