/*
 * Fills the account page and handles its buttons. FillAccount decides from the login, the player
 * and the platform which buttons and which login mark appear. Logging out, changing character and
 * selecting a server end in LeaveWorld, which asks the server first if there is a player and then
 * tears the world down; they differ in the login state they set and the scene they go to. Deleting
 * the account and moving to safety put a question to the player before a request is sent.
 */
using System.Runtime.InteropServices;

namespace Orvane;

// The page for the account, with the ways out of the world and the platform's pages.
public sealed partial class Popup_Settings
{
    const string FaqAddress = "FAQ_URL", ProbabilityAddress = "Url_Probability_Live";
    const int EscapeAskedByPlayer = 1;

    readonly Button btChangeCharacter = null!, btChangeServer = null!, btLogout = null!, btLeaveGame = null!;
    readonly Button btEscape = null!, btServiceCenter = null!, btLinkAccount = null!, btFAQ = null!, btProbability = null!;
    readonly Button btCoupon = null!, btCopyID = null!, btChatBlockList = null!, btNotice = null!, btCommunity = null!;
    readonly Label txtCurrentVersion = null!, txtID = null!;
    readonly SceneObject objFacebook = null!, objGoogle = null!, objApple = null!;
    readonly SceneObject objVarkel = null!, objPartner = null!, objNoLink = null!;

    public void OnCopyID()
    {
        PlayClick();
        UniClipboard.SetText(txtID.Text);
        Shell.ShowCenterLabel("AlertCopyID".L());
    }

    public void OnLogout() => LeaveWorld(Scene_Base.SplashScene, static () =>
    {
        LoginState.OnLogout();
        Platform.LogoutKivo(null);
    });

    public void OnChangeCharacter() => OnTitle(LoginState.OnSelectCharecter);

    public void OnSelectServer() => OnTitle(LoginState.OnSelectServer);

    public void OnQuitGame() => Shell.Click(Platform.ShowEndingBanner);

    /// <summary>Deletes the account, after a question and a typed word.</summary>
    public void OnLeaveGame() => Shell.Click(() => Shell.ShowQuestionOnTop("AlertLeaveGame".L(), AskForConfirmationWord)
        .SetDeed("UI_Delete", isFinal: true));

    /// <summary>
    /// The cool time is checked before the question is asked, yet the server can still refuse with
    /// the same reason, which MoveToSafety handles.
    /// </summary>
    public void OnEscape()
    {
        PlayClick();
        if (MyPlayer.Get() is not { } player)
            return;
        if (player.IsSafePositionCoolTime())
            player.ShowSafePositionCoolTimePopup();
        else
            Shell.ShowQuestionOnTop("Alert_MoveToSafePosition".L(), MoveToSafety).SetDeed("Popup_Channels_Move");
    }

    /// <summary>
    /// Each step is the callback of the one before: two banners, the placement, and the service
    /// center last. A step that does not call back ends the chain.
    /// </summary>
    public void OnServiceCenter() => Shell.Click(static () =>
        Platform.ShowBanner(1, 4, null, static () =>
            Platform.ShowBanner(3, 6, null, static () =>
                Platform.ShowPlacement("enterservicecenter", "_1", "_2", static () => Platform.ShowServiceCenter(0)))));

    public void OnCommunity() => Shell.Click(Platform.ShowCommunity);

    public void OnNotice() => Shell.Click(Platform.ShowNotice);

    public void OnLinkAccount() => Shell.Click(static () => Platform.LinkAccountKivo(null));

    public void OnFAQ() => Shell.Click(static () => Platform.ShowWeb("", FaqAddress.LRaw()));

    public void OnProbabilityURL() =>
        Shell.Click(static () => Platform.ShowWeb("Webview_Title_Probability".L(), ProbabilityAddress.LRaw()));

    // Opened above the normal order, which this window would cover.
    public void OnCoupon() => Shell.Click(static () => Shell.ShowPopup<Popup_Coupon>(order: ORDER.UI_TOP));

    public void OnCredits() => OpenInstead(static () => Shell.ShowPopup<Popup_Credits>());

    public void OnChatBlockList() => OpenInstead(static () => Shell.ShowPopup<Popup_ChatBlockList>());

    public void OnDirectScreenSaver() => OpenInstead(static () => Scene_Game.Get()?.ShowScreenSaver());

    public void OnLeave() => Shell.Click(Hide);

    static void MoveToSafety() => Shell.Ask(new MoveToSafePosition { request_type = EscapeAskedByPlayer }, static reply =>
    {
        // Looked up again, as the player may have gone while the reply was on its way. The next
        // move time is taken over whatever the status, and before the cool time popup is shown.
        var player = MyPlayer.Get();
        player?.gs_safePositionCoolTime = reply.safe_position_next_move_time;
        if (reply.status == StatusCode.SAFE_POSITION_COOLTIME)
            player?.ShowSafePositionCoolTimePopup();
        else
            Shell.HandleCommonStatus(reply.status);
    }, AskOptions.NoOverlay | AskOptions.AnyStatus);

    void FillAccount()
    {
        bool isGuest = Platform.IsGuestLoginKivo();
        bool isPlaying = MyPlayer.Get() != null;
        btLogout.SetActive(!isGuest);
        btLinkAccount.SetActive(isGuest);
        btLeaveGame.SetActive(!isGuest && isPlaying);
        foreach (var button in new[] { btChangeCharacter, btChangeServer, btEscape, btChatBlockList })
            button.SetActive(isPlaying);
        btCoupon.Interactable = isPlaying;
        btNotice.SetActive(Platform.HasPages());
        btCommunity.SetActive(Platform.HasPages());
        btServiceCenter.SetActive(isPlaying && Platform.HasPages());
        // An address that is null or empty hides its button.
        btFAQ.SetActive(FaqAddress.LRaw() is { Length: > 0 });
        btProbability.SetActive(ProbabilityAddress.LRaw() is { Length: > 0 });
        txtCurrentVersion.Text = CurrentBundleVersion.version;
        txtID.ShowUnlessEmpty(Shell.GetVPACode());
        // Reads the label that was filled just before, so the order matters: without an ID there
        // is nothing to copy.
        btCopyID.SetActive(txtID.Text != "");

        // One mark stays active: a Google login leaves objGoogle, and a type without its own case
        // gives objNoLink. A new mark has to be added to the array below as well, or it is not
        // switched on or off.
        var shown = Platform.GetKivoLoginType() switch
        {
            VPLoginType.Facebook => objFacebook,
            VPLoginType.Google => objGoogle,
            VPLoginType.Apple => objApple,
            VPLoginType.VPLoginTypeVKCom => objVarkel,
            VPLoginType.Partner => objPartner,
            _ => objNoLink,
        };
        foreach (var mark in new[] { objFacebook, objGoogle, objApple, objVarkel, objPartner, objNoLink })
            mark.SetActive(mark == shown);
    }

    void OpenInstead(Action show)
    {
        Shell.Click(show);
        Hide();
    }

    void OnTitle(Action setLoginState)
    {
        PlayClick();
        Scene_Game.StopAuto();
        LeaveWorld(Scene_Base.LoginScene, setLoginState);
    }

    /// <param name="onLoggedOut">Runs after the server's reply. Without a reply the player stays in the world.</param>
    void LeaveWorld(string sceneName, Action onLoggedOut)
    {
        // Without a player there is nobody to log out, so the server is not asked.
        if (MyPlayer.Get() == null)
        {
            Leave();
            return;
        }
        NavigationManager.Get().StopAll(verbose: true);
        // The reply's status is not looked at: with AnyStatus, a refusal leads out of the world
        // just as a success does.
        Shell.Ask(new Logout(), _ => Leave(), AskOptions.AnyStatus | AskOptions.OneAtATime);

        // The login state is set before GoScene, so that it is in place when the next scene
        // starts. The player and the connection are given up before that, too.
        void Leave()
        {
            Hide();
            onLoggedOut();
            Shell.DestroyMyPlayer();
            WorldClient.Get().Close(forceClose: true, isDispatchEvent: false);
            GoScene(sceneName);
        }
    }

    void AskForConfirmationWord()
    {
        // The localized word serves three times: as the text to compare with, as the limit on the
        // length and as part of the description. A word of six letters sets a limit of six.
        string word = "Popup_LeaveGame_Confirm_Text".L();
        Shell.ShowPopup<Popup_Input>(order: ORDER.UI_TOP)
            .Initialize("Popup_LeaveGame_Confirm_Title".L(), Confirm, checkBadKeyword: false)
            .SetLimit(word.Length)
            .SetDesc("Popup_LeaveGame_Confirm_Desc".L(word));

        bool Confirm(Popup_Input _, string typed)
        {
            var request = new LeaveGame { device_os = Utility.GetOS(), device_os_detail = RuntimeInformation.OSDescription };
            // Case does not matter, but the rest has to match: if the word is DELETE, "delete"
            // passes and "delet" is refused. The request is built either way and sent only on a
            // match.
            if (typed.Equals(word, StringComparison.OrdinalIgnoreCase))
                Shell.Ask(request, static _ => Platform.LeaveGameKivo());
            else
                Shell.ShowRefusal("Popup_LeaveGame_Confirm_Canceled".L());
            return true;
        }
    }
}
