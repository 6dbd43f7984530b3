namespace Orvane;

/// <summary>
/// Shrinks its object on windows that are squatter than 16 to 9, so that what was laid out for that shape still fits.
/// </summary>
[Unused]
public sealed class AutoSizeLayout : EventBehaviour
{
    const float ReferenceLong = 1280, ReferenceShort = 720;
    const int WidestScaledPercent = 176;

    public bool activeLandscape = true, activePortrait;

    /// <summary>The part of the reference length that does not shrink.</summary>
    public float exceptSize;

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        var size = SuperLayoutElement.size;
        float ratio = Math.Max(size.X, size.Y) / Math.Min(size.X, size.Y);
        bool shrinks = (SuperLayoutElement.landscape ? activeLandscape : activePortrait)
            && (int)(ratio * 100) <= WidestScaledPercent && exceptSize != ReferenceLong;
        Object.LocalScale = new Vector2(shrinks ? (ReferenceShort * ratio - exceptSize) / (ReferenceLong - exceptSize) : 1);
    }
}
