namespace Orvane;

/// <summary>Makes its rectangle fill the safe area.</summary>
[Unused]
public sealed class CanvasPropertyOverrider : Component
{
    public bool isSafeCanvas = true;

    public Rect GetSafeArea() => SafeArea.Pixels;

    protected override void OnFrame()
    {
        if (!isSafeCanvas)
            return;
        var safe = SafeArea.Normalized;
        Rect.AnchorMin = safe.Min;
        Rect.AnchorMax = safe.Max;
    }
}
