/*
 * Turns a chosen login type into a stored account id and then opens the server list. Login looks
 * for an id in the saved settings, the development configuration or the guest entry, and otherwise
 * falls back to SignIn. Success ends in CompleteLogin, which saves type and id together; a failed
 * sign-in leads to OnRetry, which clears the state for another attempt.
 */
using static Orvane.Constants.Key;

namespace Orvane;

/// <summary>A choice of how to log in, remembered for the next time. The platform's own login does not pass through it.</summary>
[Unused]
public sealed class Popup_Login : UIPopup
{
    const int NoType = -1;
    const float PatienceSeconds = 10;
    const string AnyGuest = "GUEST";

    readonly Button btRetry = null!;
    readonly Button btGameCenter = null!;
    bool _logining;

    static Preferences Store => Preferences.Current;

    public void Login(int loginType)
    {
        PlayClick();
        if (_logining)
            return;
        contents!.SetActive(false);
        StopAllRoutines();
        // The saved id belongs to the saved type, so a change of type, say from 3 to 2, drops it
        // before the lookup below can reuse it.
        if (Store.GetInt(LOGIN_TYPE, NoType) != loginType)
            Store.Delete(SNS_ID);

        if (Store.GetText(SNS_ID) is { Length: > 0 } known)
            CompleteLogin(loginType, known);
        else if (Config.IsDevelopment)
            CompleteLogin(loginType, Config.snsID);
        else if (loginType == LoginType.GUEST)
            CompleteLogin(loginType, Store.GetText(GUEST_SNS_ID) is { Length: > 0 } guest ? guest : AnyGuest);
        else
            SignIn(loginType);
    }

    public void CompleteLogin(int loginType, string? snsID)
    {
        if (string.IsNullOrEmpty(snsID))
        {
            Shell.ShowLastWord("AlertLoginFailed".L(), OnRetry);
            return;
        }
        Store.Set(LOGIN_TYPE, loginType);
        Store.Set(SNS_ID, snsID);
        Store.Save();
        Hide();
        Shell.ShowPopup<Popup_Servers>();
    }

    public void LoginAsGuest()
    {
        PlayClick();
        Shell.ShowQuestionOnTop("Alert_LoginAsGuest".L(), () => Login(LoginType.GUEST)).SetDeed("Login_Start");
    }

    public void OnRetry()
    {
        _logining = false;
        StopAllRoutines();
        btRetry.SetActive(false);
        Shell.LogoutSNS();
        Scene_Base.DisconnectSilently();
        contents!.SetActive(true);
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Scene_Login.Get()?.ShowStartPanel();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        btGameCenter.SetActive(OperatingSystem.IsIOS());
        // A stored type means that an earlier login was completed, so it is repeated without
        // asking; NoType is -1 and leaves the choice on screen.
        if (Store.GetInt(LOGIN_TYPE, NoType) is >= 0 and var stored)
            Login(stored);
    }

    void OnStoreLogin() => Login(LoginType.GOOGLE_PLAY);

    void OnGameCenterLogin() => Login(LoginType.GAME_CENTER);

    // Only the game service has a sign-in here; for the other types the retry button is the way on.
    void SignIn(int loginType)
    {
        After(PatienceSeconds, OfferRetry);
        if (loginType != LoginType.GAME_CENTER)
            return;
        // With a user id already known there is nothing to wait for, so the flag stays false and
        // the login completes at once.
        _logining = LocalGameCenter.Current.UserId == null;
        if (_logining)
            LocalGameCenter.Current.SignIn(OnSignedIn);
        else
            CompleteGameCenterLogin();
    }

    /// <summary>
    /// The answer may come after the popup is destroyed, hence the Exists test. A success that
    /// finds the client already connected is dropped, as completing it would open the server list
    /// again.
    /// </summary>
    void OnSignedIn(bool success)
    {
        _logining = false;
        if (!this.Exists())
            return;
        if (!success)
            OnRetry();
        else if (!WorldClient.Get().Connected)
            CompleteGameCenterLogin();
    }

    void CompleteGameCenterLogin() => CompleteLogin(LoginType.GAME_CENTER, "APPLE_" + LocalGameCenter.Current.UserId);

    void OfferRetry()
    {
        HideLoading();
        btRetry.SetActive(true);
    }
}
