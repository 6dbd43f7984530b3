namespace Orvane;

// Effects that belong to a place rather than to a unit.
public sealed partial class Scene_Game
{
    /// <summary>How long a burst stays, whatever its own length.</summary>
    public const float BoomSeconds = 3;

    const float BoomScaleOverScreens = 1.6f;

    public static void DrawOverUnits(SceneObject effect, int sortingOrder)
    {
        if (effect.GetInChildren<SpriteRenderer>() is not { } picture)
            return;
        picture.SortingLayer = SortingLayer.UI;
        picture.SortingOrder = sortingOrder;
    }

    /// <summary>Shows a burst at a point of the map or, without one, larger and with a sound in front of the camera.</summary>
    public SceneObject? PlayFXBoomWithPrefab(Template? template, Vector2? screenPos, Vector2? worldPos, int sortingOrder)
    {
        if (PlayFX(template, screenPos, worldPos, BoomSeconds) is not { } effect)
            return null;

        if (worldPos != null)
        {
            DrawOverUnits(effect, sortingOrder);
            return effect;
        }

        effect.SetLayerDeep(Layer.Named("UIEffect"));
        effect.LocalScale = new Vector2(BoomScaleOverScreens);
        effect.SetParent(WorldCamera.Object, keepWorld: true);
        Shell.PlaySE("fx_compose");
        return effect;
    }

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
