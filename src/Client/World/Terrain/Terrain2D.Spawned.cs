/*
 * Keeps the objects that the server spawns in one dictionary by id, each borrowed from the shared
 * template pool and handed back when it goes. SpawnObject clears the id, places the new object and
 * then sets it up by kind. The animation setters look up the object's animator by id and pass it
 * through Having, which yields null unless the parameter has the wanted kind. Leaving the map
 * returns them all at once.
 */
using System.Globalization;

namespace Orvane;

// Objects that the server puts on the map while it is played: templates by name, signposts and points to capture.
public sealed partial class Terrain2D
{
    const float ArrowScale = 0.5f;

    readonly Dictionary<int, SceneObject> _spawnedTemplates = [];

    /// <summary>Takes the place of the object that has this id.</summary>
    /// <param name="type">A <see cref="MapSpawnObjectType"/>.</param>
    /// <param name="args">A signpost's direction, or the seconds that a capture takes.</param>
    public void SpawnObject(int id, int type, string objectTemplate, Vector2 pos, int height, List<string>? args)
    {
        RemoveSpawnedObject(id);
        var kind = (MapSpawnObjectType)type;
        // Types count from 1 and the list from 0, so type 3 reads entry 2; a type below 1 that is
        // not NONE reads entry 0.
        var template = kind == MapSpawnObjectType.NONE ? SentTemplates.Find(objectTemplate)
            : GlobalData.Get().prefSpawnObjectsByType.GetSafe(Math.Max(type - 1, 0));
        // The sum is not finite if either coordinate is NaN or infinite, so one test covers both.
        // The old object is already gone by now, so a refused spawn leaves the id empty.
        if (template == null || !float.IsFinite(pos.X + pos.Y))
            return;

        var go = TemplatePool.Shared.Take(template, Object);
        _spawnedTemplates[id] = go;
        go.Position = pos.WithZ();
        // A gate that comes from the pool must not stand open because the last one did.
        go.GetInChildren<Animator>()?.Rebind();
        if (kind == MapSpawnObjectType.CAPTURE)
        {
            go.Layer = TriggerLayer;
            var record = ToNetwork.GetTMapObject(id, "", (int)pos.X, (int)pos.Y, 0, height);
            // A missing or unreadable argument leaves seconds at 0. The invariant culture reads
            // "2.5" alike on every system.
            float.TryParse(args?.FirstOrDefault(), NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds);
            go.Get<MapObjectCaptureTrigger>()?.Initialize(record, objectTemplate, seconds);
        }
        else if (kind != MapSpawnObjectType.NONE && go.Find("Arrow") is { } holder)
        {
            ShowArrow(holder, GlobalData.Get().GetArrowPrefab(type, args?.FirstOrDefault()));
        }
    }

    public void RemoveSpawnedObject(int id)
    {
        if (_spawnedTemplates.Remove(id, out var go))
            TemplatePool.Shared.Return(go);
    }

    public SceneObject? GetSpawnedTemplate(int id) => _spawnedTemplates.GetValueOrDefault(id).OrNull();

    public void SetSpawnedObjectAnimationKey(int id, string key, bool value) =>
        Having(AnimatorOf(id), key, AnimatorParameterKind.Bool)?.Set(key, value);

    public void SetSpawnedObjectAnimationInt(int id, string key, int value) =>
        Having(AnimatorOf(id), key, AnimatorParameterKind.Int)?.Set(key, value);

    public void SetSpawnedObjectAnimationTrigger(int id, string key) =>
        Having(AnimatorOf(id), key, AnimatorParameterKind.Trigger)?.Fire(key);

    public void SetSpawnedObjectAnimation(Animator? animator, TSpawnMapObjectAnimation spawnMapObjectAnimation)
    {
        string key = spawnMapObjectAnimation.key;
        string value = spawnMapObjectAnimation.value;
        // A value that does not parse fails its when clause and nothing is set: BOOLEAN with "1"
        // is ignored, with "true" it is not.
        switch ((MapSpawnObjectAnimationType)spawnMapObjectAnimation.type)
        {
            case MapSpawnObjectAnimationType.TRIGGER:
                Having(animator, key, AnimatorParameterKind.Trigger)?.Fire(key);
                break;
            case MapSpawnObjectAnimationType.INT when int.TryParse(value, CultureInfo.InvariantCulture, out int number):
                Having(animator, key, AnimatorParameterKind.Int)?.Set(key, number);
                break;
            case MapSpawnObjectAnimationType.BOOLEAN when bool.TryParse(value, out bool flag):
                Having(animator, key, AnimatorParameterKind.Bool)?.Set(key, flag);
                break;
        }
    }

    static void ShowArrow(SceneObject holder, Template? arrow)
    {
        // A pooled signpost may still hold its last arrow. Clearing comes before the null test, so
        // a sign without an arrow shows none.
        holder.PoolDestroyAllChildren();
        if (arrow == null)
            return;
        var shown = TemplatePool.Shared.Take(arrow, holder);
        shown.LocalPosition = default;
        shown.LocalScale = new Vector2(ArrowScale);
    }

    /// <summary>The animator if it has such a parameter. From now on it rests while its picture is out of view.</summary>
    static Animator? Having(Animator? animator, string key, AnimatorParameterKind kind)
    {
        if (!animator.Exists())
            return null;
        // Empty bounds count as in view, so a picture without a size yet does not put the animator
        // to rest.
        if (animator.Object.GetInChildren<Drawable>() is { } picture)
            animator.IsOffScreen = () => !picture.Bounds.IsEmpty && !picture.IsVisible;
        return animator.KindOf(key) == kind ? animator : null;
    }

    Animator? AnimatorOf(int id) => GetSpawnedTemplate(id)?.GetInChildren<Animator>();

    void RemoveAllSpawnedObjects()
    {
        // Clearing with the return keeps an id from reaching an object that the pool has lent out
        // again.
        foreach (var go in _spawnedTemplates.Values)
            TemplatePool.Shared.Return(go);
        _spawnedTemplates.Clear();
    }
}
