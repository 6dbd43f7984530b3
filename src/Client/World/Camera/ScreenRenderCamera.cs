namespace Orvane;

/// <summary>Gives the camera on its object one size for each form of the window.</summary>
public sealed class ScreenRenderCamera : EventBehaviour
{
    public float size_landscape = 360, size_portrait = 640;

    public Rect LocalRect => GetOrthoRect(Object.LocalPosition);

    public Rect GetOrthoRect(Vector3 p) => Engine.Rect.Around(p.XY, Get<Camera>()?.ViewRect.Size ?? default);

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh() =>
        Get<Camera>()?.OrthographicSize = SuperLayoutElement.landscape ? size_landscape : size_portrait;
}
