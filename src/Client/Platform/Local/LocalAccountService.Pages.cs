using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// There is nobody behind these pages: a web address goes to the browser, and everything else says so in a plain alert.
public partial class LocalAccountService
{
    Popup_Alert? quitQuestion;

    public override void ShowWeb(VKPWebInfo webInfo, Action<VKPKivoCloseResult>? closed)
    {
        // A browser reports nothing back, so only the address itself can ask for one of the game's actions.
        bool isAction = webInfo.url?.Split("://", 2) is [var scheme, var data] && webInfo.RunSchemeAction(scheme, data);
        if (isAction || Stage.Current.OpenWebPage(webInfo.url))
            Answer(closed, new("web"));
        else
            Say("Platform_No_Page".L(), () => closed?.Invoke(new("web")));
    }

    public override void ShowNotice(Action<VKPKivoCloseResult>? closed) =>
        Say("Platform_No_Notices".L(), () => closed?.Invoke(new("notice")));

    public override void ShowFAQ() => ShowWeb(new("FAQ_URL".LRaw(), ""), null);

    // A desktop has no store that keeps any.
    public override void ShowAchievements() => ShowWeb(new(null, ""), null);

    public override void ShowCommunity(Action<string>? click, Action<VKPKivoCloseResult>? closed, Action<VKPResult>? failed) =>
        Answer(failed, new(VPErrorCode.NotOffered));

    public override void ShowHelpCenter(VPCSInfo csInfo) => ShowPlate(0, csInfo, null);

    public override void ShowPlate(
        int group, VPCSInfo param, Action<VKPKivoCloseResult>? closeAction, Action<VKPResult>? dataBackupAction = null,
        Action<VKPResult>? dataRestoreAction = null, Action<VKPResult>? varkelUnregisterAction = null,
        Action<VKPKivoPlateActionPerformedResult>? actionPerformedAction = null) =>
        Say("Platform_No_Service_F".L(param.GetValueOrDefault("gameVersion")), () => closeAction?.Invoke(new("plate")));

    public override void ShowEndingBanner(Action<string>? click, Action<VKPResult>? failed, Action? dismiss, Action? exit)
    {
        if (quitQuestion.Exists())
        {
            Answer(dismiss);
            return;
        }
        quitQuestion = Shell.ShowFailure("Platform_Quit_Question".L(), () => Close(dismiss))
            .SetButtonType(Popup_Alert.Type.OK_CANCEL)
            .SetTitle("Platform_Quit_Title".L())
            .SetButtonText(BtOK, "Platform_Quit".L())
            .SetButtonCallback(BtOK, () => Close(exit));

        void Close(Action? answer)
        {
            quitQuestion = null;
            Answer(answer);
        }
    }

    void Say(string text, Action? closed) => Shell.ShowFailure(text, () => Answer(closed)).LeaveTyping();
}
