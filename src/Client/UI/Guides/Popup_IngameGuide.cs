namespace Orvane;

/// <summary>A titled hint over the world that stays for ten seconds, or until it is acknowledged.</summary>
[Unused]
public sealed class Popup_IngameGuide : UIPopup
{
    const float FadeSeconds = 0.2f, HoldSeconds = 10;

    /// <summary>The thinnest glass that the theme allows under words.</summary>
    const float Opacity = 0.9f;

    readonly Label title = null!;
    readonly Label text = null!;
    bool isHide;

    public override PopupKind Kind => PopupKind.Unsolicited | PopupKind.LeavesControl;

    public void Initialize(string title, string text)
    {
        this.title.Text = title;
        this.text.Text = text;
        isHide = false;
        StopAllRoutines();
        canvasGroup.FadeIn(FadeSeconds, Opacity);
        After(FadeSeconds + HoldSeconds, HideAnimated);
    }

    public void HideAnimated()
    {
        if (!this.Exists() || isHide)
            return;
        isHide = true;
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(Hide);
    }

    public override void OnOK()
    {
        PlayClick();
        HideAnimated();
    }

    // It makes no sound and is not announced.
    protected override void OnFirstActivate() { }

    protected override void OnDeactivate() => Tween.StopAll(canvasGroup);
}
