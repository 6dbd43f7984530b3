namespace Orvane;

/// <summary>
/// A short message that fades in, stays a few seconds and fades out without taking input. The shell queues them.
/// </summary>
public class Popup_Toast : UIPopup
{
    protected const float UsualSeconds = 3;

    const float FadeSeconds = 0.2f;
    const float DimSeconds = 0.4f;
    const float DimPerStep = 0.1f;
    const int LastSeenStep = 1;
    const float StackEasing = -18;

    protected readonly Label? text = null;

    readonly Image? imgIcon = null;
    readonly ObjectPoolManager? panelItems = null;
    Routine? fadeOutWait;
    float seconds = UsualSeconds;
    bool isShown, isLeaving, hasPlace;

    public override PopupKind Kind => PopupKind.Notice | PopupKind.Hud | PopupKind.ClosesUnannounced;

    public static Sprite? IconOf(TItem? item) => item?.GetData()?.sprite.Get();

    public virtual void Initialize(string text, Sprite? spriteIcon = null, List<TItem>? items = null)
    {
        this.text?.Text = text;
        imgIcon?.Sprite = spriteIcon;
        imgIcon?.SetActive(spriteIcon != null);
        if (panelItems != null)
            ShowItems(panelItems, items ?? []);
        SetTime(UsualSeconds);
    }

    /// <summary>
    /// Fades in and closes so many seconds later. The time of a toast that has to wait starts when it is shown.
    /// </summary>
    public void SetTime(float time)
    {
        seconds = time;
        if (!isShown)
            return;
        isLeaving = false;
        fadeOutWait?.Stop();
        canvasGroup.FadeTo(1, FadeSeconds);
        fadeOutWait = After(FadeSeconds + time, HideAnimated);
    }

    /// <summary>A new one stands there at once, and then glides, so that it can be read to its end while others come and go.</summary>
    /// <param name="top">In points from the window's upper edge.</param>
    /// <returns>Its lower edge.</returns>
    public float StandAt(float top)
    {
        float offset = Object.Box.Margin.Top - top;
        // The pool has put it back to where the template has it. The layout has to see that before it is moved again, and only
        // then knows its height.
        if (!hasPlace)
            Object.LayOutNow();
        Object.Box.Offset = new Vector2(0, hasPlace ? EaseFunc.Out(Object.Box.Offset.Y, offset, StackEasing) : offset);
        hasPlace = true;
        return top + Rect.Height;
    }

    public virtual void HideAnimated()
    {
        if (!this.Exists())
            return;
        isLeaving = true;
        fadeOutWait?.Stop();
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(Hide);
    }

    /// <summary>Steps back behind a newer toast.</summary>
    /// <param name="step">Its place among those that were shown until now; 0 is the newest.</param>
    public void SetFade(int step, int index)
    {
        if (isShown && !isLeaving)
            canvasGroup.FadeTo(step > LastSeenStep ? 0 : 1 - DimPerStep * step, DimSeconds);
    }

    protected override void OnOpening()
    {
        canvasGroup.LetInputThrough();
        canvasGroup.Opacity = 0;
        Object.Box.Offset = Vector2.Zero;
        hasPlace = false;
    }

    // A toast makes no sound and is not announced.
    protected override void OnFirstActivate()
    {
        Stage.Local<TopStack>();
        isShown = true;
        SetTime(seconds);
    }

    protected override void OnDeactivate()
    {
        isShown = false;
        Tween.StopAll(canvasGroup);
    }

    static void ShowItems(ObjectPoolManager row, List<TItem> items)
    {
        row.SetActive(items.Count > 0);
        row.Show(items, static (item, cell) => cell.Get<Thumb>()!.SetFlag(Thumb.FlagType.REWARD_SIMPLE).RefreshItem(item.data_id)
            .SetItemCount(item.count));
    }
}
