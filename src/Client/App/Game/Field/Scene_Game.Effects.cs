namespace Orvane;

// Effects that belong to a place rather than to a unit.
public sealed partial class Scene_Game
{
    /// <summary>Shows an effect in the world, under a pixel of the window or else at a point of the map.</summary>
    /// <param name="time">The seconds until it is destroyed; 0 leaves that to the caller.</param>
    public SceneObject? PlayFX(Template? template, Vector2? screenPos, Vector2? worldPos, float time)
    {
        var effect = template?.Create(Object);
        effect?.Position2D = screenPos is { } pixel ? WorldCamera.ScreenToWorld(pixel) : worldPos ?? default;
        if (time > 0)
            effect?.Destroy(time);
        return effect;
    }
}
