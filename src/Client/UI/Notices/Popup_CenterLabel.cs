namespace Orvane;

/// <summary>A line that floats up in the middle of the screen and fades away by itself. It never takes a touch.</summary>
public class Popup_CenterLabel : UIPopup
{
    const float FadeSeconds = 0.2f;
    const float HoldSeconds = 3;
    const float DriftSeconds = 3.5f;
    const float StartScale = 0.5f;

    static readonly Vector2 Start = new(0, -20), Lowest = new(0, -25);

    readonly Label text = null!;
    readonly Label textDetail = null!;
    readonly UIRect contentsRT = null!;

    public void Initialize(string message, Color color, string detail, Color detailColor)
    {
        (text.Text, text.Ink) = (message, color.ToInk());
        (textDetail.Text, textDetail.Ink) = (detail, detailColor.ToInk());
        textDetail.SetActive(detail != "");

        StopMoving();
        (contentsRT.AnchoredPosition, contentsRT.Object.LocalScale) = (Start, new Vector2(StartScale));
        contentsRT.TweenAnchoredPosition(Lowest, FadeSeconds);
        contentsRT.Object.TweenScale(Vector2.One, FadeSeconds);
        canvasGroup.FadeIn(FadeSeconds).OnComplete(() =>
        {
            contentsRT.TweenAnchoredPosition(Vector2.Zero, DriftSeconds);
            After(HoldSeconds, HideAnimated);
        });
    }

    public void HideAnimated() => canvasGroup.FadeTo(0, FadeSeconds).OnComplete(Hide);

    protected override void OnCreated()
    {
        base.OnCreated();
        blockRaycasts = false;
        options |= OPTION.TUTORIAL_IGNORE;
        canvasGroup.LetInputThrough();
    }

    // It makes no sound and is not announced.
    protected override void OnFirstActivate() { }

    protected override void OnDeactivate() => StopMoving();

    void StopMoving()
    {
        StopAllRoutines();
        Tween.StopAll(canvasGroup);
        Tween.StopAll(contentsRT.Object);
    }
}
