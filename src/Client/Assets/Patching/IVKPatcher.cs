namespace Orvane;

/// <summary>
/// The service that keeps an installed game's packs whole. Its steps are taken in the order given here; each answers through
/// its handler in the configuration, on the main thread and never within the call.
/// </summary>
public interface IVKPatcher
{
    /// <summary>Starts over; whatever was under way ends without an answer.</summary>
    void Init(VKPatcherConfig config);

    void CheckBuild();

    /// <param name="needVerify">Whether earlier downloads are checked by their hash too, not only by their size.</param>
    void CheckResource(bool needVerify);

    void StartDownload();

    /// <summary>Ends the download without an answer. The files that are complete are kept.</summary>
    void StopDownload();

    void ResumeDownload();

    /// <summary>Where the downloaded copy of a file lies, or would lie.</summary>
    string GetFilePath(string fileName);
}
