namespace Orvane;

/// <summary>Has the camera on its object draw, a unit to a pixel, into a texture as large as the window.</summary>
[Unused]
public sealed class ParticleCamera : Component
{
    protected override void OnCreated()
    {
        Object.GetOrAdd<ScreenRenderTarget>().RefreshTargetTexture();
        OnFrame();
    }

    protected override void OnFrame() => Get<Camera>()?.OrthographicSize = Math.Max((int)Object.Stage.Window.Size.Y / 2, 1);
}
