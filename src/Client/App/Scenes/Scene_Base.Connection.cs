using static Orvane.GameEventType;

namespace Orvane;

// Connecting, and the ways in which a connection ends.
public abstract partial class Scene_Base
{
    const int SecondsBeforeReturnToLogin = 10;

    /// <summary>The world server that was connected to last, as "host:port".</summary>
    public static string? LastHost => Shared.LastHost;

    /// <summary>Closes both connections and tells nobody, so that nothing reconnects by itself.</summary>
    public static void DisconnectSilently()
    {
        Shared.IsConnectDue = false;
        WorldClient.Get().Close(forceClose: true, isDispatchEvent: false);
        ChatClient.Get().Close(forceClose: true, isDispatchEvent: false);
    }

    public void DisconnectAllClient()
    {
        WorldClient.Get().Close(forceClose: true, isDispatchEvent: true);
        ChatClient.Get().Close(forceClose: true, isDispatchEvent: true);
    }

    /// <param name="host">Host and port with a colon between them; null for the last one.</param>
    public virtual void ConnectNow(string? host)
    {
        ShowLoading();
        Shared.LastHost = host ?? Shared.LastHost;
        Shared.IsConnectDue = true;
        // A frame later, so that the overlay is drawn first.
        this.WaitForFrame(ConnectToLastHost);
    }

    protected override void OnPauseChanged(bool paused) =>
        SendIfConnected(new NotifyApplicationPause { pauseStatus = paused });

    protected override void OnQuit()
    {
        Shell.HideAllPopups();
        SendIfConnected(new Logout { locale = PlatformManager.Get().GetLocale() });
    }

    static void SendIfConnected(ProtoBuf.IExtensible record)
    {
        if (WorldClient.Get().Connected)
            WorldClient.Get().SendPacket(record);
    }

    static void ConnectToLastHost()
    {
        // The player may have left since.
        if (!Shared.IsConnectDue)
            return;
        if (HostAddress.TryParse(Shared.LastHost, out var address))
            WorldClient.Get().Connect(address.Host, address.Port);
        else
            Shell.DispatchEvent(string.IsNullOrEmpty(Shared.LastHost) ? SERVER_NOT_FOUND : SOCKET_CONNECT_FAILED);
    }

    internal static void ReportAndReturnToLogin(string key)
    {
        Shell.HideLoading();
        Shell.ShowLastWord(key.L(), MyGameManager.ResetToLogin)
            .SetButtonCounter(Popup_Alert.TargetButton.BtOK, SecondsBeforeReturnToLogin);
    }

    // In the login scene it is the character list that starts the login.
    [OnEvent(SOCKET_CONNECTED)]
    void LoginOnceConnected()
    {
        if (SceneName != LoginScene)
            Login();
    }

    [OnEvent(SOCKET_DISCONNECTED)]
    void HandleLostConnection()
    {
        StopWaitingForLogin();
        if (SceneName != GameScene)
        {
            ReportAndReturnToLogin(SceneName == LoginScene ? "AlertLoginFailed" : "AlertServerDisconnected");
            return;
        }
        Shell.HideAllPopupByType<Popup_Reconnecting>();

        // Over a guide's card and all else, so that its button answers.
        Shell.ShowPopup<Popup_Reconnecting>().Object.SetParent(GetLoadingParent());
    }

    [OnEvent(SOCKET_CONNECT_FAILED)]
    void ReportFailedConnect() => ReportAndReturnToLogin("AlertLoginFailed");

    [OnEvent(SERVER_NOT_FOUND)]
    void ReportMissingServer() => ReportAndReturnToLogin("Server_Not_Found");

    [OnEvent(KIVO_ACCOUNT_CHANGED, KIVO_ACCOUNT_UNREGISTER)]
    void LeaveWithTheAccount() => Shell.LogoutThen(() =>
    {
        LoginState.OnLogout();
        Shell.Logout();
        WorldClient.Get().Close(forceClose: true, isDispatchEvent: false);
        Shell.scene?.GoScene(SplashScene);
    });

    [OnPacket(Packet.Type.DisconnectedByOtherDevice)]
    void YieldToOtherDevice()
    {
        DisconnectSilently();
        HideLoading();
        var alert = Shell.ShowLastWord("AlertServerDisconnected_ByOtherDevice".L(), MyGameManager.ResetToLogin);
        alert.SetCloseButtonActive(false).SetEnabledCancelEventTrigger(false).cancelable = false;
    }

    // One with an id answers a request of ours, whose sender deals with it.
    [OnPacket(Packet.Type.LogoutResult)]
    void ObeyForcedLogout(DeserializedPacket packet)
    {
        if (packet.p.id != 0)
            return;

        // Or a room that is still on its way would keep the game scene, with nobody to play.
        DisconnectSilently();
        PlatformManager.Get().ResetKivo();
        GoScene(LoginScene);
        Shell.DestroyMyPlayer();
    }
}
