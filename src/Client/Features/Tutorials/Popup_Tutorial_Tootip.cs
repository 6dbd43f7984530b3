namespace Orvane;

/// <summary>A short hint that fades in at a place, and out again by itself. It takes no touch.</summary>
[Unused]
public sealed class Popup_Tutorial_Tootip : UIPopup
{
    const float FadeSeconds = 0.2f;

    readonly Label text = null!;

    long hideID = CoroutineManager.None;
    bool isHide;

    public override PopupKind Kind => PopupKind.Notice;

    /// <param name="time">In seconds; with 0 it stays until it is hidden.</param>
    /// <param name="position">From the screen's lower left corner, or the upper left.</param>
    public void Initialize(float time, string text, Vector2 position, bool anchorBottom)
    {
        this.text.Text = text;
        var corner = new Vector2(0, anchorBottom ? 0 : 1);
        contents!.Rect.Set(corner, corner, position, contents.Rect.Size);
        canvasGroup.FadeIn(FadeSeconds);
        hideID = CoroutineManager.Stop(hideID);
        if (time > 0)
            hideID = CoroutineManager.WaitForSeconds(HideAnimated, FadeSeconds + time);
    }

    public void HideAnimated()
    {
        if (!IsOpen || isHide)
            return;
        isHide = true;
        Tween.StopAll(canvasGroup);
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(Hide);
    }

    public override void Hide()
    {
        hideID = CoroutineManager.Stop(hideID);
        base.Hide();
    }

    protected override void OnOpening() => isHide = false;
}
