/*
 * Sets the largest screen share of the particles from the window's longer side over its shorter,
 * so turning the window alone leaves that value unchanged.
 */
namespace Orvane;

/// <summary>Fits the particles on its object to the form of the window.</summary>
[Unused]
public sealed class ScreenParticleSizeFitter : EventBehaviour
{
    public float maxParticleSizeOffset = 1, scaleValue = 1;
    public bool landscapeChangeSize;

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        var window = Object.Stage.Window.Size;
        float ratio = Math.Max(window.X, window.Y) / Math.Min(window.X, window.Y);
        Get<ParticleSystem>()?.MaxScreenShare = ratio * maxParticleSizeOffset;
        // Only landscape flattens the height: at 1920 by 1080 the ratio is about 1.78, so a
        // scaleValue of 1 gives 0.56.
        if (landscapeChangeSize)
            Object.LocalScale = new Vector2(scaleValue, SuperLayoutElement.landscape ? scaleValue / ratio : scaleValue);
    }
}
