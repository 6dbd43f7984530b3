namespace Orvane;

/// <summary>A line that floats up near the top of the screen and fades away by itself. It never takes a touch.</summary>
public class Popup_CenterLabel : UIPopup
{
    const float FadeSeconds = 0.2f;
    const float HoldSeconds = 3;
    const float DriftSeconds = 3.5f;
    const float StartScale = 0.5f;
    const float BackOpacity = 0.4f, DimPerStep = 0.2f, BackSeconds = 0.4f, BackRise = 30;

    readonly Label text = null!;
    readonly Label textDetail = null!;
    readonly UIRect contentsRT = null!;
    bool _faded, isBackInPlace;

    public override PopupKind Kind => PopupKind.Notice | PopupKind.Hud | PopupKind.ClosesUnannounced;

    public string Message => text.Text;

    public bool IsAtTop => Object.Box.At == Spot.Top;

    /// <summary>Where the line appears, where it has its full size, and where it drifts to. In portrait there is no room for that.</summary>
    protected virtual (float Start, float Arrived, float End) Heights => SuperLayoutElement.landscape ? (-20, -25, 0) : default;

    public void Initialize(string message, Color color, string detail, Color detailColor)
    {
        Stage.Local<TopStack>();
        text.Text = message;
        text.Ink = color.ToInk();
        textDetail.Text = detail;
        textDetail.Ink = detailColor.ToInk();
        textDetail.SetActive(detail != "");

        StopMoving();
        _faded = false;
        // The pool has put it back to where the template has it. The layout has to see that before it is moved again, and only then
        // knows its height.
        Object.Box.Margin = Object.Box.Margin with { Top = 0 };
        isBackInPlace = true;
        var (start, arrived, end) = Heights;
        contentsRT.AnchoredPosition = new Vector2(0, start);
        contentsRT.Object.LocalScale = new Vector2(StartScale);
        contentsRT.TweenAnchoredPosition(new Vector2(0, arrived), FadeSeconds);
        contentsRT.Object.TweenScale(Vector2.One, FadeSeconds);
        canvasGroup.FadeIn(FadeSeconds);
        After(FadeSeconds, () => contentsRT.TweenAnchoredPosition(new Vector2(0, end), DriftSeconds));
        After(FadeSeconds + HoldSeconds, HideAnimated);
    }

    /// <summary>Names a field, and how its levels fit the player's.</summary>
    public void Initialize(ResourceMap resMap)
    {
        var (detail, color) = MyGameManager.DescribeProperLevel(
            MyPlayer.Get()?.GetPlayerLevel() ?? 0, resMap.properMinLevel, resMap.properMaxLevel,
            GameData.PLAYER.CHECK_MAP_PROPER_LEVEL_DIFF);
        Initialize("System_Joined_Field".L(resMap.name), Color.White, detail, color);
    }

    /// <param name="top">In points from the window's upper edge: where it ends up.</param>
    /// <returns>How far down it reaches at its lowest.</returns>
    public float StandAt(float top)
    {
        if (isBackInPlace)
            Object.LayOutNow();
        isBackInPlace = false;
        float middle = top + contentsRT.Height / 2;
        Object.Box.Margin = Object.Box.Margin with { Top = middle };
        return middle - Heights.Arrived + contentsRT.Height / 2;
    }

    public void HideAnimated()
    {
        _faded = true;
        canvasGroup.FadeTo(0, FadeSeconds).OnComplete(Hide);
    }

    /// <summary>Makes room for a newer line: paler with each step, and higher up.</summary>
    public void SetFade(int step)
    {
        if (_faded)
            return;
        canvasGroup.FadeTo(Math.Max(0, BackOpacity - DimPerStep * step), BackSeconds);
        Rect.TweenAnchoredPosition(Rect.AnchoredPosition + new Vector2(0, BackRise), BackSeconds);
    }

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
        Tween.StopAll(Object);
        Tween.StopAll(contentsRT.Object);
    }
}
