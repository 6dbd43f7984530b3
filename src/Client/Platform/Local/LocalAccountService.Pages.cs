using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// There is nobody behind these pages: a web address goes to the browser, and everything else says so in a plain alert.
public partial class LocalAccountService
{
    Popup_Alert? quitQuestion;

    static MyGameManager Shell => MyGameManager.Get();

    public override void ShowWeb(VKPWebInfo webInfo, Action? closed)
    {
        if (Stage.Current.OpenWebPage(webInfo.url))
            Answer(closed);
        else
            Say("Platform_No_Page".L(), closed);
    }

    public override void ShowNotice(Action? closed) => Say("Platform_No_Notices".L(), closed);

    public override void ShowFAQ() => ShowWeb(new("FAQ_URL".LRaw(), ""), null);

    public override void ShowCommunity(Action<string>? click, Action? closed, Action<VKPResult>? failed) =>
        Answer(failed, new(VPErrorCode.NotOffered));

    public override void ShowHelpCenter(IReadOnlyDictionary<string, string> context) => ShowPlate(0, context, null, null);

    public override void ShowPlate(
        int group, IReadOnlyDictionary<string, string> context, Action? closed, Action<VKPResult>? unregistered) =>
        Say("Platform_No_Service_F".L(context.GetValueOrDefault("gameVersion")), closed);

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

    void Say(string text, Action? closed) => Shell.ShowFailure(text, () => Answer(closed));
}
