/*
 * Takes the player from entering the platform through login to the user's details, and out again
 * by logout, linking or leaving. LoginKivo waits until EnterKivo has succeeded, then asks the
 * service, and HandleLogin turns the code into a fetch of the user, a question to settle or a
 * cancel event. GetUserInfoKivo ends the good path in Welcome, which puts the user on the shell
 * and publishes the success event. The funnel flag travels along this chain, because Welcome
 * reports the finished login for tracking only when it is set.
 */
using static Orvane.GameEventType;

namespace Orvane;

// Entering the platform, logging in and leaving. How a login ended is published on the shell as one of the KIVO_ events.
public sealed partial class PlatformManager
{
    const int LoginKindCohort = 1;

    bool isEnterKivo;
    /// <summary>
    /// True while a login waits for the platform to be entered; loginKivoFunnel keeps the argument
    /// it will be run with.
    /// </summary>
    bool needLoginKivo;
    bool loginKivoFunnel = true;

    public int GetKivoLoginType() => Service.GetLoginType();

    public bool IsLoginKivo() => GetKivoLoginType() != VPLoginType.NotLoggedIn;

    public bool IsGuestLoginKivo() => GetKivoLoginType() == VPLoginType.Guest;

    /// <summary>The kind of account as the game server knows it.</summary>
    public string GetKivoLoginTypeString() => GetKivoLoginType() switch
    {
        VPLoginType.VPLoginTypeVKCom => "VARKEL_COM",
        VPLoginType.Facebook => "FACEBOOK",
        VPLoginType.Partner => "PARTNER",
        VPLoginType.Apple or VPLoginType.AppleGameCenter => "APPLE",
        VPLoginType.Guest => "GUEST",
        _ => "GOOGLE",
    };

    public void EnterKivo()
    {
        if (isEnterKivo)
            return;
        Service.EnterKivo(entered =>
        {
            // An authentication error still counts as entered, so a waiting login can go ahead.
            // Other codes leave isEnterKivo false, and the next EnterKivo asks the service again.
            if (entered.errorCode == VPErrorCode.Success || Service.IsAuthCrashError(entered.errorCode))
            {
                // Has to be set before the waiting login runs, since LoginKivo checks it and would
                // otherwise put itself back to waiting.
                isEnterKivo = true;
                if (needLoginKivo)
                    LoginKivo(loginKivoFunnel);
            }
            else if (entered.errorCode == VPErrorCode.CODE_KIVOSERVER_CONSOLE_MAINTENANCE)
            {
                ShowServerMaintenance();
            }
        });
    }

    /// <summary>Tries again, if entering failed before.</summary>
    public void ResetKivo() => EnterKivo();

    /// <summary>A login that comes before the platform is entered waits for that.</summary>
    /// <param name="funnel">Whether the steps count as the player's own way in, and not as a reconnection.</param>
    public void LoginKivo(bool funnel)
    {
        // Calls made before entering collapse into one waiting login with the last funnel value:
        // true and then false gives a single login with false. Once the platform is entered, this
        // also clears the wait.
        needLoginKivo = !isEnterKivo;
        loginKivoFunnel = funnel;
        if (needLoginKivo)
            return;
        if (funnel)
            SendFunnel("FTUE_06_Login");
        // A login that still holds skips Service.Login and goes straight to the user's details.
        if (IsLoginKivo())
        {
            GetUserInfoKivo(funnel);
            return;
        }
        Shell.ShowLoading(MyGameManager.TipLoading);
        Service.Login(login => HandleLogin(login.errorCode, funnel));
    }

    public void ResolveAlreadyLoginedUser(bool funnel) => Service.ResolveAlreadyLoginedUser(resolved =>
    {
        if (resolved.errorCode == VPErrorCode.Success)
            GetUserInfoKivo(funnel);
        else
            Shell.DispatchEvent(KIVO_LOGIN_CANCEL);
    });

    public void RecoverUser(bool funnel) => Service.RecoverUser(recovered =>
    {
        if (recovered.errorCode == VPErrorCode.CODE_USING_VPSN_USER_NEED_RESOLVE)
            ResolveAlreadyLoginedUser(funnel);
        else if (recovered.errorCode == VPErrorCode.Success)
            ForgetAccount(KIVO_ACCOUNT_RECOVER_FAILED);
        else
            Shell.DispatchEvent(KIVO_LOGIN_CANCEL);
    });

    public void GetUserInfoKivo(bool funnel)
    {
        // With nobody logged in there is no loading screen, no request and no event.
        if (!IsLoginKivo())
            return;
        Shell.ShowLoading(MyGameManager.TipLoading);
        Service.GetUserInfo(info =>
        {
            Shell.HideLoading();
            // Success needs both the code and a user; a success code without a user falls through
            // to the failure branches.
            if (info is { errorCode: VPErrorCode.Success, result: { } user })
                Welcome(user, funnel);
            else if (Service.IsAuthCrashError(info.errorCode))
                Shell.DispatchEvent(KIVO_LOGIN_FAILED_AUTH_CRASH_ERROR);
            else if (info.errorCode == VPErrorCode.CODE_KIVOSERVER_CONSOLE_MAINTENANCE)
                ShowServerMaintenance();
            else
                Shell.DispatchEvent(KIVO_LOGIN_FAILED_UNSTABLE_NETWORK);
        });
    }

    /// <summary>Counts as done whatever the platform answers.</summary>
    public void LogoutKivo(Action<bool>? callback)
    {
        Shell.ClearSNSInfo();
        Service.Logout(_ => callback?.Invoke(true));
    }

    /// <summary>For guests only; anybody else is not even called back.</summary>
    public void LinkAccountKivo(LinkAccountKivoCallback? callback)
    {
        if (!IsGuestLoginKivo())
            return;
        Service.ShowAccountMenu(menu =>
        {
            if (menu.errorCode != VPErrorCode.Success)
            {
                callback?.Invoke(closed: true, linked: false);
            }
            else if (menu.loginResultType == VKPLoginResultType.Link)
            {
                Shell.DispatchEvent(KIVO_ACCOUNT_LINKED);
                callback?.Invoke(closed: false, linked: true);
                // Asks the service directly instead of through GetUserInfoKivo, so linking does
                // not run Welcome or publish the login event a second time.
                Service.GetUserInfo(SyncLinkedAccount);
            }
            else if (menu.loginResultType == VKPLoginResultType.Change)
            {
                ForgetAccount(KIVO_ACCOUNT_CHANGED);
                callback?.Invoke(closed: false, linked: false);
            }
        });
    }

    public void LeaveGameKivo() => Service.UnregisterService(HandleUnregistered);

    public void UnregisterVarkelMembership() => Service.UnregisterVarkelMembership(HandleUnregistered);

    /// <summary>A failure is not called back.</summary>
    public void GetVarkelSN(Action<long>? callback) => Service.GetVarkelSN(useNative: true, answer =>
    {
        if (answer.errorCode == VPErrorCode.Success)
            callback?.Invoke(answer.varkelSN);
    });

    void HandleLogin(int errorCode, bool funnel)
    {
        Shell.HideLoading();
        switch (errorCode)
        {
            case VPErrorCode.Success:
                // The push policies are the player's choice, and a login leaves them alone.
                GetUserInfoKivo(funnel);
                // Account kinds without a cohort name give null and leave the variable untouched.
                if (CohortOf(GetKivoLoginType()) is { } kind)
                    SetOfferwallUserCohortVariable(LoginKindCohort, kind);
                break;
            case VPErrorCode.CODE_USING_VPSN_USER_NEED_RESOLVE:
                ResolveAlreadyLoginedUser(funnel);
                break;
            case VPErrorCode.CODE_WITHDRAWAL_PROCESSING_BY_THE_USER:
                RecoverUser(funnel);
                break;
            default:
                Shell.DispatchEvent(KIVO_LOGIN_CANCEL);
                break;
        }
    }

    void Welcome(VKPKivoUserInfo user, bool funnel)
    {
        if (funnel)
        {
            SendFunnel("FTUE_07_Login_Complete");
            SendVKAdsTrackingEvent("03_PlatformLoginComplete");
        }
        // Comes before the event, so that listeners find the user already on the shell.
        Shell.SetSNSInfo(user);
        Shell.DispatchEvent(KIVO_GET_USER_INFO_SUCCESS, user.vpsn, user.vpToken);
        ResetOfferwallPushPolicy();
        Offerwall.Instance.SetUserID(user.vpaCode);
        VKAds.instance.setUserId(ValueGrammar.Print(user.vpsn));
        VPAccount.Instance.pushInit(this, KIVO_PUSH_SENDER_ID);
    }

    void SyncLinkedAccount(VKPKivoUserInfoResult info)
    {
        if (info is not { errorCode: VPErrorCode.Success, result: { } user })
            return;
        Shell.SetSNSInfo(user);
        // Tells the game server the new kind of account in lower case: a guest who now counts as
        // VARKEL_COM is sent as varkel_com.
        WorldClient.Get().SendPacket(
            new UserAccountSync { varkel_sn = Shell.GetVarkelSn(), account_sync = GetKivoLoginTypeString().ToLowerInvariant() });
    }

    /// <summary>
    /// A failed request publishes nothing and leaves the account details on the shell.
    /// </summary>
    static void HandleUnregistered(VKPResult result)
    {
        if (result.errorCode == VPErrorCode.Success)
            ForgetAccount(KIVO_ACCOUNT_UNREGISTER);
    }

    static void ForgetAccount(GameEventType why)
    {
        Shell.ClearSNSInfo();
        Shell.DispatchEvent(why);
    }

    /// <summary>
    /// Unknown kinds give null here, whereas GetKivoLoginTypeString falls back to GOOGLE for them;
    /// a new kind of account needs an entry in both.
    /// </summary>
    static string? CohortOf(int loginType) => loginType switch
    {
        VPLoginType.VPLoginTypeVKCom => "Varkel",
        VPLoginType.Facebook => "Facebook",
        VPLoginType.Google => "Google",
        VPLoginType.Partner => "Partner",
        VPLoginType.Apple or VPLoginType.AppleGameCenter => "Apple",
        VPLoginType.Guest => "Guest",
        _ => null,
    };

    /// <summary>
    /// Closed alone means the account menu ended without success, linked alone that the guest was
    /// linked, and neither that the player changed to another account.
    /// </summary>
    public delegate void LinkAccountKivoCallback(bool closed, bool linked);
}
