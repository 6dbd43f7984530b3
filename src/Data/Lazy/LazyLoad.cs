using System.Collections;

namespace Orvane;

/// <summary>
/// A record's reference to a sprite or a template, by path. It loads at first use and holds weakly, so that art can be let go
/// between maps. A load that fails is final. It may be made on any thread and is used on the main one.
/// </summary>
public sealed class LazyLoad<T>(string? name, Vector2? customPivot) : IMadeFromText where T : class
{
    /// <summary>Stands for all the references without a path, of which records have many.</summary>
    public static readonly LazyLoad<T> None = new(null);

    WeakReference<T>? held;
    List<Action<T?>?>? waiting;

    public LazyLoad(string? name) : this(name, null)
    {
    }

    public bool isLoading => HasName && waiting != null;

    public bool isLoadingCompleted => !HasName || (waiting == null && Held != null);

    bool HasName => !string.IsNullOrEmpty(name);

    T? Held => held != null && held.TryGetTarget(out var asset) && asset is not IDestroyable { IsDestroyed: true } ? asset : null;

    public static implicit operator T?(LazyLoad<T>? lazy) => lazy?.Get();

    public static implicit operator bool(LazyLoad<T>? lazy) => lazy?.Get() != null;

    /// <summary>1 if there is a reference at all; nothing is loaded.</summary>
    public static explicit operator int(LazyLoad<T>? lazy) => lazy is null ? 0 : 1;

    public static LazyLoad<T> Of(string? path) => path == null ? None : new(path);

    /// <summary>The path; null once a load has failed.</summary>
    public string? GetName() => name;

    public T? Get() => HasName ? Held ?? Keep(IAssetLoader.Current.Load<T>(name)) : null;

    /// <summary>The asset as a sprite, without holding on to it.</summary>
    public Sprite? GetSprite() => HasName ? Held as Sprite ?? Accept(IAssetLoader.Current.Load<Sprite>(name)) : null;

    /// <summary>Loads over some frames. Requests that overlap share one load, and each callback is called once.</summary>
    public IEnumerator GetLoadRoutine(Action<T?>? callback)
    {
        if (isLoadingCompleted)
        {
            callback?.Invoke(Get());
            yield break;
        }

        bool isFirst = waiting == null;
        var shared = waiting ??= [];
        shared.Add(callback);
        if (isFirst)
            IAssetLoader.Current.Start(Load(shared));
        while (waiting == shared)
            yield return null;
    }

    // This runs on the stage, not in the first asker's routine: if that one were stopped, all the others would wait for ever.
    IEnumerator Load(List<Action<T?>?> callbacks)
    {
        try
        {
            T? asset = null;
            yield return IAssetLoader.Current.LoadRoutine<T>(name, loaded => asset = Keep(loaded));
            for (int i = 0; i < callbacks.Count; i++)
                Guarded.Run(() => callbacks[i]?.Invoke(asset), "The receiver of an asset failed");
        }
        finally
        {
            waiting = null;
        }
    }

    T? Keep(T? loaded)
    {
        if (Accept(loaded) is not { } asset)
            return null;

        IAssetLoader.Current.Retain(asset);
        held = new WeakReference<T>(asset);
        return asset;
    }

    TAsset? Accept<TAsset>(TAsset? loaded) where TAsset : class
    {
        if (loaded == null)
            name = null;
        return loaded is Sprite sprite && customPivot is { } pivot && sprite.Pivot != pivot
            ? new Sprite(sprite.Texture, sprite.Area, pivot, sprite.PixelsPerUnit) as TAsset
            : loaded;
    }
}
