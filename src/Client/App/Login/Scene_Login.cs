using static Orvane.GameEventType;

namespace Orvane;

/// <summary>Between the logos and the game: patch step, platform login, then the lists of servers and characters.</summary>
public sealed partial class Scene_Login : Scene_Base
{
    const float TitleFadeSeconds = 0.25f;

    static readonly string[] LaunchPlacements = ["AppLaunch1", "AppLaunch2", "AppLaunch3"];

    readonly SceneObject panelBase = null!;
    readonly SceneObject panelStart = null!;
    readonly Button btnLogin = null!;
    readonly SceneObject popup_parent = null!;
    readonly CanvasGroup title = null!;
    readonly Label txtVersion = null!;

    public bool IsWaitingForStart => panelStart.ActiveSelf;

    static PlatformManager Platform => PlatformManager.Get();

    public static Scene_Login? Get() => Shell.scene as Scene_Login;

    public override SceneObject GetPopupParent() => popup_parent;

    public void StartLogin()
    {
        ShowStartPanel();
        if (Config.autoConnect && IsWaitingForStart)
            OnStart();
    }

    public void ShowStartPanel()
    {
        if (LoginState.IsChoosingAgain)
            OnStart();
        else
            SetStartShown(true);
    }

    /// <summary>Gives up whatever was chosen so far, connections and a login that waits for its room included.</summary>
    public void StartOver()
    {
        StopWaitingForLogin();
        DisconnectSilently();
        Shell.DestroyMyPlayer();
        LoginState.OnLogout();
        ShowStartPanel();
    }

    /// <summary>The outcome comes as one of the platform's events.</summary>
    public void OnStart()
    {
        SetStartShown(false);
        Platform.LoginKivo(true);
    }

    public void OnSelectServerGroup()
    {
        SetStartShown(false);
        if (Shell.GetPopup<Popup_Servers>() == null)
            Shell.ShowPopup<Popup_Servers>();
    }

    public void OnConnectCurrentServer() => ConnectNow(null);

    public void OnLoginKivo()
    {
        if (Platform.IsGuestLoginKivo())
            Platform.LinkAccountKivo(null);
        else if (!Platform.IsLoginKivo())
            Platform.LoginKivo(true);
        else
            Platform.LogoutKivo(LoginAgain);

        static void LoginAgain(bool isLoggedOut)
        {
            if (isLoggedOut)
                Platform.LoginKivo(true);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UITouchFeedback.Get();
        GameTime.Get();
        SetUpdating(false);
        SetStartShown(false);
        Config.Init();
        GameSettings.Get().Init();
        txtVersion.Text = CurrentBundleVersion.version;
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Platform.ClearVarkelAnalyticsUserInfo();
        Platform.SendFunnel("FTUE_01_AppLaunch");
        Platform.SendVKAdsTrackingEvent("01_AppLaunch");
        AudioController.Current.StopAll();
        if (LoginState.IsChoosingAgain)
            OnPacksReady();
        else
            StartUpdate();
        Platform.ShowPlacementArray(LaunchPlacements);
        ClearWaitingGameEvents();
    }

    protected override void OnBack()
    {
        if (Shell.IsPopupOpening(checkEscape: true))
            Shell.CancelPopup();
        else
            Platform.ShowPlacement("ExitGame", end: () => Platform.ShowEndingBanner());
    }

    // The music is in the packs, so it cannot begin before they are open.
    void OnPacksReady()
    {
        Shell.PlayMusic("bgm_login");
        StartLogin();
    }

    void SetStartShown(bool isShown)
    {
        panelStart.SetActive(isShown);
        btnLogin.SetActive(isShown);
    }

    // During an update it answers a return to the world that the player has given up.
    [OnEvent(KIVO_GET_USER_INFO_SUCCESS)]
    void FollowPlatformLogin()
    {
        if (!panelUpdating.ActiveSelf)
            OnSelectServerGroup();
    }

    [OnEvent(SOCKET_CONNECTED)]
    void OpenCharacterList()
    {
        Shell.HideAllPopupByType<Popup_Accounts>();
        Shell.ShowPopup<Popup_Accounts>();
    }

    // The character screens are as high as the window, and would cut through the name.
    [OnEvent(SHOW_POPUP, POPUP_REMOVED)]
    void MakeRoomForCharacters() => title.FadeTo(Shell.GetPopup<Popup_Accounts>() == null ? 1 : 0, TitleFadeSeconds);

    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void MarkPromotableItems() => Popup_Advance.MarkPromotableItems();

    // Not the start panel alone: for somebody who came back to choose again, that would try the platform for ever.
    [OnEvent(KIVO_LOGIN_CANCEL, KIVO_ACCOUNT_RECOVER_FAILED)]
    void ReturnToStart() => StartOver();

    [OnEvent(KIVO_LOGIN_FAILED_AUTH_CRASH_ERROR)]
    void ReportAuthCrash() => Shell.ShowLastWord("Alert_AuthCrashError".L(), StartOver);

    [OnEvent(KIVO_LOGIN_FAILED_UNSTABLE_NETWORK)]
    void ReportUnstableNetwork() => Shell.ShowLastWord("Alert_UnstableNetwork".L(), StartOver);
}
