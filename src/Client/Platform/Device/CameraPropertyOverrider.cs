namespace Orvane;

/// <summary>Keeps the camera beside it inside the safe area.</summary>
[Unused]
public sealed class CameraPropertyOverrider : Component
{
    static readonly Rect Full = new(0, 0, 1, 1);

    public bool isSafeAreaCamera = true, useFullSize = true;

    /// <summary>The camera's own viewport, taken once: fitting what was fitted the frame before would never settle.</summary>
    Rect? ownViewport;

    public Rect selfSize => myCamera.Viewport;

    public Rect _safeSize
    {
        get
        {
            var safe = SafeArea.Normalized;
            var own = useFullSize ? Full : ownViewport ??= selfSize;
            return new(safe.Min + own.Min * safe.Size, own.Size * safe.Size);
        }
    }

    Camera myCamera => field ??= Get<Camera>()!;

    public Rect GetSafeArea() => SafeArea.Pixels;

    protected override void OnFrame() => myCamera.Viewport = isSafeAreaCamera ? _safeSize : useFullSize ? Full : selfSize;
}
