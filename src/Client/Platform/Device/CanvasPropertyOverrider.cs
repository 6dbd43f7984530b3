namespace Orvane;

/// <summary>Keeps a layout that fills the window inside the safe area.</summary>
public sealed class CanvasPropertyOverrider : Component
{
    public bool isSafeCanvas = true;

    public Rect GetSafeArea() => SafeArea.Pixels;

    protected override void OnFrame()
    {
        if (!isSafeCanvas)
            return;
        var (safe, window) = (SafeArea.Pixels, Stage.Current.Window.Size);
        Object.Box.Margin = new Edges(window.Y - safe.Top, window.X - safe.Right, safe.Y, safe.X) * (1 / Canvas.ScaleFor(window));
    }
}
