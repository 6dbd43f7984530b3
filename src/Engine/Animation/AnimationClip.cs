namespace Orvane.Engine;

/// <summary>Receives the events of the clips that the animator on its object plays.</summary>
public interface IAnimationListener
{
    void OnAnimationEvent(string name, string argument);
}

/// <summary>
/// Changes of properties over time, and events at moments. It holds no state, so one clip serves all who play it.
/// A track names its object by a path below the one that plays the clip; the empty path is that object itself.
/// </summary>
public sealed class AnimationClip(string name, float length, bool loops = false)
{
    readonly List<Action<SceneObject, float>> tracks = [];
    readonly List<(float Time, string Name, string Argument)> events = [];

    public string Name => name;

    public float Length => length;

    public bool Loops => loops;

    /// <summary>A number that runs straight from key to key.</summary>
    public AnimationClip Curve<T>(string path, Action<T, float> set, params (float Time, float Value)[] keys) where T : class =>
        Track(path, set, keys, float.Lerp);

    public AnimationClip Curve<T>(string path, Action<T, Vector2> set, params (float Time, Vector2 Value)[] keys)
        where T : class =>
        Track(path, set, keys, Vector2.Lerp);

    public AnimationClip Curve<T>(string path, Action<T, Color> set, params (float Time, Color Value)[] keys) where T : class =>
        Track(path, set, keys, Color.Lerp);

    /// <summary>A value of any kind that jumps at each key, such as a sprite or a drawing order.</summary>
    public AnimationClip Steps<T, TValue>(string path, Action<T, TValue> set, params (float Time, TValue Value)[] keys)
        where T : class =>
        Track(path, set, keys, static (earlier, _, _) => earlier);

    public AnimationClip Event(float time, string eventName, string argument = "")
    {
        events.Add((time, eventName, argument));
        return this;
    }

    /// <summary>
    /// Sets every property to its value at that time. A track whose object or component is missing is passed over.
    /// </summary>
    public void Sample(SceneObject root, float time)
    {
        time = loops && length > 0 ? time % length : Math.Min(time, length);
        foreach (var track in tracks)
            track(root, time);
    }

    /// <summary>
    /// Raises the events that lie after one time and up to another; each at most once, however long the frame was.
    /// </summary>
    internal void RaiseEvents(SceneObject root, float after, float until)
    {
        foreach (var (time, eventName, argument) in events)
        {
            float latest = loops && length > 0 ? time + MathF.Floor((until - time) / length) * length : time;
            for (int i = 0; latest >= time && latest > after && latest <= until && i < root.Components.Length; i++)
                (root.Components[i] as IAnimationListener)?.OnAnimationEvent(eventName, argument);
        }
    }

    /// <typeparam name="T">A component, or <see cref="SceneObject"/> for the object itself.</typeparam>
    AnimationClip Track<T, TValue>(
        string path, Action<T, TValue> set, (float Time, TValue Value)[] keys, Func<TValue, TValue, float, TValue> blend)
        where T : class
    {
        ArgumentOutOfRangeException.ThrowIfZero(keys.Length);
        tracks.Add((root, time) =>
        {
            var place = path == "" ? root : root.Child(path);
            if ((place as T ?? place?.Get<T>()) is not { } target)
                return;
            int next = 0;
            while (next < keys.Length && keys[next].Time <= time)
                next++;
            var from = keys[Math.Max(next - 1, 0)];
            var to = keys[Math.Min(next, keys.Length - 1)];
            float span = to.Time - from.Time;
            set(target, span > 0 ? blend(from.Value, to.Value, (time - from.Time) / span) : from.Value);
        });
        return this;
    }
}
