using System.Runtime.InteropServices;

namespace Orvane;

// Logging the chosen character in, and what the server answers.
public abstract partial class Scene_Base
{
    const float UnreadMailPause = 1;

    Routine? loginWatch;
    Action? onLoginFailed;

    /// <param name="onFailed">Runs when the player has been told of a failure after which it may be tried again.</param>
    public void Login(Action? onFailed = null)
    {
        onLoginFailed = onFailed;
        ShowLoading(MyGameManager.TipLoading);
        Kivo.Instance.GetUserInfo(info =>
        {
            if (info.errorCode == VPErrorCode.Success)
                SendLogin();
            else
                Shell.HandlePlatformRefusal(info.errorCode);
        });
    }

    public void SendLogin() => PlatformManager.Get().GetAdvertisingID(advertisingId =>
    {
        WatchLogin();
        WorldClient.Get().SendPacket(DescribeLogin(advertisingId));
        Popup_LoginWaiting.ticketID = null;
    });

    protected void StopWaitingForLogin() => loginWatch?.Stop();

    static Login DescribeLogin(string? advertisingId) => new()
    {
        sns_id = Shell.GetSNSID(),
        sns_name = PlatformManager.Get().GetKivoLoginTypeString(),
        slot = LoginState.LoginSlot,
        device_os = Utility.GetOS(),
        device_os_detail = RuntimeInformation.OSDescription,
        device_model = RuntimeInformation.RuntimeIdentifier,
        market = Constants.MARKET,
        client_version = Utility.GetVersionInt(CurrentBundleVersion.version),
        language = Localizer.Get().GetLanguage(),
        country = PlatformManager.Get().GetCountry(),
        vp_token = Shell.GetVPToken() ?? "",
        vpa_code = Shell.GetVPACode() ?? "",
        adid = advertisingId ?? "",
        preferred_room_channel_id = Room.preferredRoomChannelID,
        ticket_id = Popup_LoginWaiting.ticketID ?? "",
        varkel_sn = Shell.GetVarkelSn(),
        locale = PlatformManager.Get().GetLocale(),
    };

    // The reply and the first room come as messages of their own, so the connection does not time them.
    void WatchLogin()
    {
        StopWaitingForLogin();
        loginWatch = After(
            (float)Client.ReplySeconds, () => FailLogin("Alert_ServerSilent".L(), isFinal: Shell.MyPlayer != null));
    }

    [OnPacket(Packet.Type.LoginResult)]
    void HandleLoginReply(DeserializedPacket packet)
    {
        var result = packet.Get<LoginResult>();
        StopWaitingForLogin();
        if (result == null)
            DisconnectAllClient();
        else if (!StatusCode.IsSuccess(result.status))
            ExplainRefusal(result);
        else if (result.status != StatusCode.LOGIN_QUEUED)
            AcceptLogin(result);
    }

    void AcceptLogin(LoginResult result)
    {
        if (result.player == null)
        {
            FailLogin("AlertLoginFailed".L(), isFinal: true);
            return;
        }
        result.options ??= new();
        result.server ??= new();
        Shell.HandleLoginResult(result);

        // Here the wait is over only when a room has led out of the scene.
        if (SceneName == LoginScene)
            WatchLogin();
    }

    void ExplainRefusal(LoginResult result)
    {
        bool isBanned = result is { status: StatusCode.LOGIN_BANNED, alert_type: Constants.Alert.BANNED };
        FailLogin(
            isBanned ? result.alert_text : StatusCode.L(result.status),
            isFinal: isBanned || result.status is StatusCode.DUPLICATION_LOGIN or StatusCode.LOW_VERSION);
        if (result.status == StatusCode.LOW_VERSION)
            Object.Stage.OpenWebPage(PlatformManager.Get().GetMarketURL());
    }

    void FailLogin(string reason, bool isFinal)
    {
        StopWaitingForLogin();
        HideLoading();
        if (!isFinal && SceneName == LoginScene)
        {
            // The character list is still there to try again from.
            Shell.ShowLastWord(reason, onLoginFailed);
            return;
        }
        DisconnectSilently();
        Shell.ShowLastWord(reason, MyGameManager.ResetToLogin);
    }

    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void PrepareForPlayer()
    {
        if (Shell.MyPlayer is not { gs_loginResult: var login } player)
            return;

        // Whoever returns to the server in the middle of play keeps the settings that are in use, saved or not.
        long playerID = login.player?.id ?? 0;
        if (SceneName != GameScene || playerID != GameSettingsWithPlayer.GetPlayerID())
            GameSettingsWithPlayer.SetPlayerID(playerID);
        player.SetBadge(login.mailCount > 0);

        // The clan itself comes later. The mark may still be that of the character before.
        Popup_Clan.SetJoinRequestsBadge(login.player?.clan?.role >= ClanRole.SUB_MASTER && login.badge_clan_join_request);
        if (player.IsReturning)
            return;
        Popup_Advance.ClearCanPromoteItem();
        if (login.mailCount > 0)
            CoroutineManager.DoIf(() => !Shell.isLoading, AnnounceMail, UnreadMailPause, UnreadMailPause);

        void AnnounceMail()
        {
            if (Shell.MyPlayer == player)
                Shell.ShowCenterLabel("Alert_Check_Unread_Mails".L());
        }
    }
}
