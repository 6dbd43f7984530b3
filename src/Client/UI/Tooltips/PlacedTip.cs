namespace Orvane;

/// <summary>
/// An explanation beside the place that the player touched. It stays unseen until its size is known, keeps clear of the right
/// and the upper edge, and closes when the window turns.
/// </summary>
public abstract class PlacedTip : UIPopup
{
    protected const float EdgeGap = 5;
    protected const float TopGap = 20;

    Vector2? mousePt, canvasPt;
    Routine? placing;

    /// <summary>How far above the pointer the tip begins.</summary>
    protected virtual float Lift => 10;

    /// <param name="mousePt">Where the player touched, in the window's pixels.</param>
    /// <param name="canvasPt">Used without the first: a point from the middle of the canvas, in its units.</param>
    public void Relayout(Vector2? mousePt, Vector2? canvasPt = null)
    {
        this.mousePt = mousePt;
        this.canvasPt = canvasPt;
        Relayout();
    }

    protected void Relayout()
    {
        placing?.Stop();
        placing = this.StartCoroutineSafe(CoroutineManager.CoWaitForEndOfFrame(Place));
    }

    protected override void OnOpening() => canvasGroup.Opacity = 0;

    protected override void OnOrientationChanged() => Hide();

    /// <summary>Where the lower left corner goes.</summary>
    protected virtual Vector2 KeepInside(Vector2 corner, Vector2 size, Rect bounds) => new(
        Math.Min(corner.X, bounds.Right - EdgeGap - size.X),
        corner.Y + size.Y >= bounds.Top - EdgeGap ? bounds.Top - TopGap - size.Y : corner.Y);

    protected virtual void Reveal() => canvasGroup.Opacity = 1;

    void Place()
    {
        if (Object.Parent is not { } canvas)
            return;
        Object.LayOutNow();
        var corner = mousePt is { } pointer ? canvas.ToLocal(pointer) + new Vector2(0, Lift) : canvasPt ?? Vector2.Zero;
        Object.LocalPosition = (KeepInside(corner, Rect.Size, canvas.Rect.Local) + Rect.Pivot * Rect.Size).WithZ();
        Reveal();
    }
}
