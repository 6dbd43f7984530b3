/*
 * Runs as a chain of callbacks: FetchStatus answers to OnStatus, DownloadAll to OnDownloaded,
 * LoadAll to OnLoaded, which ends in OnPacksReady. An answer may come after the scene is gone, so
 * each of the three checks IsDestroyed before it touches a panel. On failure they take the update
 * panel away and call FailUpdate, whose button leads to MyGameManager.ResetToLogin.
 */
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// The patch step: ask what is new, download it, open the packs. Every failure is shown, and restarts the scene.
public sealed partial class Scene_Login
{
    /// <summary>A download of this size or more is asked for first.</summary>
    const long LargeDownload = 1 << 20;

    const string Loading = "LOADING...";
    const string LoadFailure = "Failed to download patch.\nPlease check your WIFI and SD Card.";

    readonly SceneObject panelUpdating = null!;
    readonly Label txtUpdating = null!;
    readonly Gauge sliderUpdating = null!;
    readonly Label txtDetails = null!;

    static AssetBundleManager Bundles => AssetBundleManager.Get();

    public void StartUpdate()
    {
        // Panel and texts are reset before the request, so that even an answer given at once is
        // not overwritten by them.
        SetUpdating(true);
        txtDetails.Text = "Patch_Checking".L();
        txtUpdating.Text = "0%";
        sliderUpdating.Value = 0;
        Bundles.FetchStatus(OnStatus, clearAssetBundles: true);
    }

    public void DownloadAll()
    {
        txtDetails.Text = "Patch_Downloading".L();
        Bundles.DownloadAll(ShowProgress, OnDownloaded);
    }

    /// <summary>
    /// A null or empty reason gives the general download message.
    /// </summary>
    static void FailUpdate(string? reason) =>
        Shell.ShowLastWord(string.IsNullOrEmpty(reason) ? "AlertDownloadFailed".L() : reason, MyGameManager.ResetToLogin)
            .SetButtonText(BtOK, "Login_Retry".L());

    void SetUpdating(bool isUpdating)
    {
        panelBase.SetActive(!isUpdating);
        panelUpdating.SetActive(isUpdating);
    }

    void ShowProgress(float share)
    {
        // A share of 0.4567 reads as 45.7%. Download and opening of the packs both report here, so
        // the gauge serves twice.
        sliderUpdating.Value = share;
        txtUpdating.Text = $"{share * 100:n1}%";
    }

    void OnStatus(bool success, string? text, long size)
    {
        if (IsDestroyed)
            return;
        // A negative size counts as failure even when success is true. The text is then no reason
        // for an error, so null is passed on.
        if (!success || size < 0)
        {
            SetUpdating(false);
            FailUpdate(success ? null : text);
            return;
        }

        Platform.SendFunnel("FTUE_03_Patch_01");
        // The limit is 1,048,576, and exactly that size already asks. A size of 0 still goes
        // through DownloadAll, because its callback is what leads on to opening the packs.
        if (size < LargeDownload)
            DownloadAll();
        else
            AskToDownload(size);
    }

    // The game cannot go on without the files, so whoever declines leaves it.
    void AskToDownload(long size)
    {
        var question = Shell.ShowQuestionOnTop("AlertDownloadUpdates".L(Utility.FormatSize(size)), Download)
            .SetButtonText(BtOK, "Patch_Download".L())
            .SetButtonText(BtCancel, "Platform_Quit".L())
            .SetButtonCallback(BtCancel, Object.Stage.Quit)
            .SetButtonCallback(BtClose, Object.Stage.Quit);
        // Dismissed without a choice, the question would leave the update panel standing with no
        // download under way.
        question.SetEnabledCancelEventTrigger(false).cancelable = false;

        void Download()
        {
            Bundles.loadedAll = false;
            DownloadAll();
        }
    }

    void OnDownloaded(bool success, string? text)
    {
        if (IsDestroyed)
            return;
        if (!success)
        {
            SetUpdating(false);
            FailUpdate(text);
            return;
        }

        Platform.SendFunnel("FTUE_04_Patch_02");
        Platform.SendVKAdsTrackingEvent("02_DownLoadComplete");
        txtDetails.Text = Loading;
        Bundles.LoadAll(OnLoaded, ShowProgress);
    }

    void OnLoaded(bool success, string? text)
    {
        if (IsDestroyed)
            return;
        // This has to come before OnPacksReady, which may start the platform login:
        // FollowPlatformLogin ignores a success while panelUpdating is active.
        SetUpdating(false);
        if (!success)
        {
            // LoadFailure replaces null alone; an empty text passes through and gets FailUpdate's
            // general message.
            FailUpdate(text ?? LoadFailure);
            return;
        }

        Platform.SendFunnel("FTUE_05_Data_Check");
        OnPacksReady();
        Object.GetAllInChildren<UITranslator>().ForEach(static translator => translator.Translate());
    }
}
