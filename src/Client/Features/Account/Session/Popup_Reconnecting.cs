/*
 * Runs the reconnect as a chain of steps, each started by the answer to the one before.
 * OnFirstActivate starts CoReconnect, which waits for a network and asks for the patch status;
 * OnFetchStatus then starts the platform login, whose success event makes ConnectAgain open the
 * connection. The popup closes on the LoginResult. Failures on the way show a message that leads
 * back to the login, or go there directly.
 */
using System.Collections;
using System.Net;
using System.Net.NetworkInformation;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// Brings the player back after the connection dropped in the game: network, patch status, platform, the same server. The scene
/// sends the login, and explains a refusal.
/// </summary>
public sealed class Popup_Reconnecting : UIPopup
{
    const float ShortestWait = 3, LongestWait = 300, NetworkPollSeconds = 0.5f;

    readonly Label txtDesc = null!;

    internal Func<bool> IsReachable { get; set; } =
        static () => IsServerOnThisMachine() || NetworkInterface.GetIsNetworkAvailable();

    public override PopupKind Kind => PopupKind.Unsolicited;

    public void ReLogin()
    {
        Hide();
        MyGameManager.ResetToLogin();
    }

    /// <summary>
    /// A failure or a negative size is reported, a size above 0 goes back to the login for the
    /// update, and exactly 0 lets the reconnect go on.
    /// </summary>
    public void OnFetchStatus(bool success, string? text, long size)
    {
        if (!IsOpen)
            return;

        // During play the player needs to hear first that the connection was lost, and then about the update.
        if (!success || size < 0)
            Fail($"{"AlertServerDisconnected".L()}\n\n{(success || text == null ? "AlertDownloadFailed".L() : text)}");
        else if (size > 0)
            ReLogin();
        else
            PlatformManager.Get().LoginKivo(false);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        bool isOpenWorld = Room.Get() is not { mode: var mode } || Room.Mode.IsNormalFieldMode(mode);
        txtDesc.Text = (isOpenWorld ? "Popup_Reconnecting_Desc" : "Popup_Reconnecting_Desc_Left").L();
        StartRoutine(CoReconnect());
    }

    static bool IsServerOnThisMachine() => HostAddress.TryParse(Scene_Base.LastHost, out var server)
        && (server.Host == "localhost" || (IPAddress.TryParse(server.Host, out var address) && IPAddress.IsLoopback(address)));

    static void Fail(string text) => Shell.ShowLastWord(text, MyGameManager.ResetToLogin);

    IEnumerator CoReconnect()
    {
        yield return Wait.Seconds(ShortestWait);
        // Counted from the end of the first wait, so the popup gives up about 303 seconds after it
        // starts.
        double deadline = Time.Unscaled + LongestWait;
        while (!IsReachable())
        {
            if (Time.Unscaled > deadline)
            {
                Scene_Base.ReportAndReturnToLogin("AlertServerDisconnected");
                yield break;
            }
            yield return Wait.Seconds(NetworkPollSeconds);
        }
        AssetBundleManager.Get().FetchStatus(OnFetchStatus);
    }

    [OnEvent(KIVO_GET_USER_INFO_SUCCESS)]
    void ConnectAgain() => Shell.ConnectNow(null);

    [OnEvent(KIVO_LOGIN_CANCEL, KIVO_ACCOUNT_RECOVER_FAILED)]
    void GiveUp() => ReLogin();

    [OnEvent(KIVO_LOGIN_FAILED_AUTH_CRASH_ERROR)]
    void ReportAuthCrash() => Fail("Alert_AuthCrashError".L());

    [OnEvent(KIVO_LOGIN_FAILED_UNSTABLE_NETWORK)]
    void ReportUnstableNetwork() => Fail("Alert_UnstableNetwork".L());

    [OnPacket]
    void CloseOnceAnswered(LoginResult result)
    {
        // A queued login is not the final answer, so the popup stays until a later result; a
        // refusal closes it too.
        if (result.status != StatusCode.LOGIN_QUEUED)
            Hide();
    }
}
