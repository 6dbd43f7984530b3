namespace Orvane.Engine;

// Making tweens of values, and reaching running ones by their target or name.
public abstract partial class Tween
{
    /// <summary>The most general tween: it hands out the eased share of its way, from 0 to 1.</summary>
    public static Tween Over(float seconds, Action<float> show) => new Share(seconds, show);

    public static Tween To(float from, float to, float seconds, Action<float> set) =>
        Over(seconds, t => set(float.Lerp(from, to, t)));

    public static Tween To(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        Over(seconds, t => set(Vector2.Lerp(from, to, t)));

    public static Tween To(Color from, Color to, float seconds, Action<Color> set) =>
        Over(seconds, t => set(Color.Lerp(from, to, t)));

    /// <summary>Goes from wherever the value is when the tween starts, after its delay or its turn in a sequence.</summary>
    public static Tween To(Func<float> get, float to, float seconds, Action<float> set) =>
        From(get, seconds, (from, t) => set(float.Lerp(from, to, t)));

    /// <inheritdoc cref="To(Func{float}, float, float, Action{float})"/>
    public static Tween To(Func<Vector2> get, Vector2 to, float seconds, Action<Vector2> set) =>
        From(get, seconds, (from, t) => set(Vector2.Lerp(from, to, t)));

    /// <inheritdoc cref="To(Func{float}, float, float, Action{float})"/>
    public static Tween To(Func<Color> get, Color to, float seconds, Action<Color> set) =>
        From(get, seconds, (from, t) => set(Color.Lerp(from, to, t)));

    /// <summary>Reads a value once, when the tween starts, and hands it out with each eased share.</summary>
    public static Tween From<T>(Func<T> get, float seconds, Action<T, float> show) where T : struct
    {
        T? from = null;
        return Over(seconds, t => show(from ??= get(), t));
    }

    public static TweenSequence Sequence() => new();

    /// <summary>Whether a tween with that target or name is under way.</summary>
    public static bool IsRunning(object targetOrId) => Stage.Local<TweenRunner>().Has(targetOrId);

    /// <summary>The tweens under way with that target or name.</summary>
    public static Tween[] Of(object targetOrId) => Stage.Local<TweenRunner>().Of(targetOrId);

    public static void StopAll(object targetOrId, bool complete = false)
    {
        foreach (var tween in Of(targetOrId))
            tween.Stop(complete);
    }

    sealed class Share(float seconds, Action<float> show) : Tween
    {
        private protected override float Duration => Math.Max(seconds, 0);

        private protected override void Show(float share) => show(Curve.At(share));
    }
}
