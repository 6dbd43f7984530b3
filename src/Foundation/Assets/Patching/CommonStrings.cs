/*
 * Holds the fixed texts for a patcher's errors and warnings, and the name of a patch group. They
 * are public constants, which the compiler copies into the code that uses them, so an assembly
 * built against an older text keeps it until it is rebuilt.
 */
namespace Orvane;

/// <summary>What the patcher writes to the log; {0} is a path.</summary>
public static class CommonStrings
{
    /// <summary>
    /// Only this text and the next contain {0} and need an argument when formatted; the others are
    /// complete as they stand.
    /// </summary>
    public const string FileNotFound = "VKPatcher: Error, '{0}' file not found!";
    public const string LoadAssetBundleFail = "VKPatcher: Error, Failed to load '{0}' AssetBundle!";
    public const string SDKInitFirst = "VKPatcher: Error, SDK will be initialize first.";
    public const string SDKAlreadyStarted = "VKPatcher: Warning, SDK already started.";
    public const string MissingConfig = "VKPatcher: Error, missing config to start.";
    public const string NotSupportedPlatform = "VKPatcher: Error, SDK can only be used in Android, iOS.";
    public const string CheckVersionResultOnResultDelegateIsNull =
        "VKPatcher: Error, Please setCheckVersionResultOnResultDelegate() first.";
    /// <summary>
    /// Severity is part of the wording: a missing progress delegate is a warning for the version
    /// check but an error for the download.
    /// </summary>
    public const string CheckVersionResultOnProgressDelegateIsNull =
        "VKPatcher: Warning, Please setCheckVersionResultOnProgressDelegate() first.";
    public const string CheckVersionResultOnErrorDelegateIsNull =
        "VKPatcher: Error, Please setCheckVersionResultOnErrorDelegate() first.";
    public const string DownloadResultOnProgressDelegateIsNull =
        "VKPatcher: Error, Please setDownloadResultOnProgressDelegate() first.";
    public const string DownloadResultOnDownloadedDelegateIsNull =
        "VKPatcher: Warning, Please setDownloadResultOnDownloadedDelegate() first.";
    public const string DownloadResultOnCompleteDelegateIsNull =
        "VKPatcher: Error, Please setDownloadResultOnCompleteDelegate() first.";
    public const string DownloadResultOnStopDelegateIsNull =
        "VKPatcher: Error, Please setDownloadResultOnStopDelegate() first.";
    public const string DownloadResultOnErrorDelegateIsNull =
        "VKPatcher: Error, Please setDownloadResultOnErrorDelegate() first.";

    /// <summary>The patch group that holds every pack.</summary>
    public const string DEFAULT_GROUP = "vkpatch_default";
}
