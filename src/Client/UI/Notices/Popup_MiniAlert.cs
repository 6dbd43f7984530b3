namespace Orvane;

/// <summary>A question that does not hold the player up and goes away by itself. It answers 1 for OK and 0 for Cancel.</summary>
public sealed class Popup_MiniAlert : UIPopup
{
    const float FadeInSeconds = 0.5f;
    const float HoldSeconds = 10;
    const float FadeOutSeconds = 0.3f;
    const float ShownOpacity = 0.9f;

    readonly Label txt = null!;
    Callback<int>? answer;

    public override PopupKind Kind => PopupKind.Question;

    /// <param name="callback">Not called when nobody answers.</param>
    public void Initialize(string text, Callback<int>? callback = null)
    {
        txt.Text = text;
        answer = callback;
        canvasGroup.FadeIn(FadeInSeconds, ShownOpacity)
            .OnComplete(() => canvasGroup.FadeTo(0, FadeOutSeconds).Delay(HoldSeconds).OnComplete(Hide));
    }

    public override void OnOK()
    {
        base.OnOK();
        answer?.Invoke(1);
    }

    public override void OnCancel()
    {
        base.OnCancel();
        answer?.Invoke(0);
    }

    protected override void OnDeactivate() => Tween.StopAll(canvasGroup);
}
