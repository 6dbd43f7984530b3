using System.Collections;

namespace Orvane;

// Showing, finding and clearing scene objects. Missing means null or destroyed.
public static partial class Utility
{
    /// <summary>Like the component's own <c>SetActive</c>, but a missing component is left alone.</summary>
    public static void SetActive(Component? _this, bool value) => _this.SetActiveReturn(value);

    public static bool SetActiveReturn(this SceneObject? target, bool active)
    {
        target.Activate(active);
        return active && target.Exists();
    }

    public static bool SetActiveReturn(this Component? target, bool active) => (target.OrNull()?.Object).SetActiveReturn(active);

    /// <summary>The own flag of the component's object, whatever its ancestors say.</summary>
    public static bool IsActive(Component? _this) => _this.Exists() && _this.Object.ActiveSelf;

    /// <summary>A copy beside the original, built from its markup; null for a missing one.</summary>
    public static SceneObject? Clone(SceneObject? target, bool active = true) => target.OrNull()?.Clone(parent: null, active);

    /// <summary>
    /// The same from the pool of that object's markup, to which <see cref="TemplatePool.Return"/> gives it back.
    /// </summary>
    public static SceneObject PoolClone(this SceneObject target, bool active = true) =>
        TemplatePool.Shared.Take(target.AsTemplate(), target.Parent, active);

    /// <summary>The children stay until the end of the frame.</summary>
    public static void DestroyAllChildren(this SceneObject tr, bool onlyActive = false) =>
        ForChildrenBackwards(tr, onlyActive, static child => child.Destroy());

    public static void PoolDestroyAllChildren(this SceneObject tr, bool onlyActive = false) =>
        ForChildrenBackwards(tr, onlyActive, static child => TemplatePool.Shared.Return(child));

    /// <inheritdoc cref="SceneObject.Find"/>
    public static SceneObject? Search(this SceneObject target, string name) => target.Find(name);

    public static SceneObject? Search(this Component target, string name) => target.Object.Find(name);

    public static SceneObject? Get(this SceneObject target, string name) => target.Find(name);

    public static SceneObject? SearchInParents(this SceneObject target, string name) =>
        target.Name == name ? target : target.Parent?.SearchInParents(name);

    /// <summary>The component of the first object of that name; a later one of the same name does not count.</summary>
    public static T? Search<T>(this SceneObject target, string name) where T : class => target.Find(name)?.Get<T>();

    public static T? Search<T>(this Component target, string name) where T : class => target.Object.Search<T>(name);

    /// <summary>As <see cref="Search{T}(SceneObject, string)"/>; without a name, the object's own component.</summary>
    public static T? Get<T>(this SceneObject target, string? name) where T : class =>
        name == null ? target.Get<T>() : target.Search<T>(name);

    public static T? Get<T>(this Component target, string? name) where T : class => target.Object.Get<T>(name);

    public static T? GetInParent<T>(this SceneObject target) where T : class => target.GetInParents<T>();

    public static T? GetInParent<T>(this Component target) where T : class => target.Object.GetInParents<T>();

    public static T GetOrAddComponent<T>(this SceneObject target) where T : Component, new() => target.GetOrAdd<T>();

    public static T GetOrAddComponent<T>(this Component target) where T : Component, new() => target.Object.GetOrAdd<T>();

    public static void SetCustomData(this SceneObject obj, string? data) => obj.GetOrAdd<CustomData>().data = data;

    public static void SetCustomData(this Component obj, string? data) => obj.Object.SetCustomData(data);

    public static string? GetCustomData(this SceneObject obj) => obj.Get<CustomData>()?.data;

    public static string? GetCustomData(this Component obj) => obj.Object.GetCustomData();

    public static AnimatorParameterKind? GetParameterByNameHash(this Animator animator, AnimatorKey nameHash) =>
        animator.KindOf(nameHash);

    public static bool HasParameter(this Animator animator, AnimatorKey nameHash) => animator.KindOf(nameHash) != null;

    /// <summary>
    /// Starts a routine that ends with the component; null, and nothing runs, unless that is enabled and shown.
    /// </summary>
    public static Routine? StartCoroutineSafe(this Component? behaviour, IEnumerator routine) =>
        behaviour is { IsActive: true } ? behaviour.StartRoutine(routine) : null;

    public static Routine? WaitForFrame(this Component? behaviour, Action? callback) =>
        behaviour.StartCoroutineSafe(CoroutineManager.CoWaitForFrame(callback));

    public static Routine? WaitForFrames(this Component? behaviour, Action? callback, int frames) =>
        behaviour.StartCoroutineSafe(CoroutineManager.CoWaitForFrames(callback, frames));

    /// <summary>
    /// Runs the callback at once, or when the button or finger that is down has been released, so that it changes nothing under
    /// a click that has begun.
    /// </summary>
    public static Routine? WaitForRelease(this Component? behaviour, Action callback)
    {
        return behaviour.StartCoroutineSafe(CoWait());

        IEnumerator CoWait()
        {
            while (Input.Current.Touches.Length > 0)
                yield return Wait.Frame;
            callback();
        }
    }

    static void ForChildrenBackwards(SceneObject parent, bool onlyActive, Action<SceneObject> action)
    {
        for (int i = parent.Children.Length - 1; i >= 0; i--)
        {
            if (!onlyActive || parent.Children[i].ActiveSelf)
                action(parent.Children[i]);
        }
    }
}
