namespace Orvane;

/// <summary>One line of the banner that announces what was gained: it slides in, stays a second and slides on.</summary>
public sealed class UIEventText : Component
{
    const float StartX = -50, RestX = -10, EndX = 60;
    const float InSeconds = 0.5f, HoldSeconds = 1, OutSeconds = 0.2f;

    readonly Thumb thumb = null!;
    readonly Label txtName = null!;
    readonly CanvasGroup slider = null!;

    /// <summary>It is playing, and so not free for another line.</summary>
    public bool isUsed => Tween.IsRunning(this);

    public void Initialize(long itemID, string text)
    {
        thumb.SetFlag(Thumb.FlagType.NONE).RefreshItem(itemID);
        txtName.Text = text;
        Tween.StopAll(this);
        Place(StartX, 0);
        Tween.Sequence()
            .Then(Tween.Over(InSeconds, share => Place(float.Lerp(StartX, RestX, share), share)))
            .Wait(HoldSeconds)
            .Then(Tween.Over(OutSeconds, share => Place(float.Lerp(RestX, EndX, share), 1 - share)))
            .On(this);
    }

    // An inner part moves, so that the line itself can stand in a column.
    void Place(float x, float opacity)
    {
        slider.Object.Box.Offset = new Vector2(x, 0);
        slider.Opacity = opacity;
    }
}
