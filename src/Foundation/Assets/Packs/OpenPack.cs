namespace Orvane;

/// <summary>An open pack and, held weakly, what has been made from its files.</summary>
sealed class OpenPack(IFileSource source) : IDisposable
{
    readonly Dictionary<(string FileName, Type Kind), WeakReference<object>> made = [];

    public IFileSource Source => source;

    public bool IsNamed(string name) => source.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    /// <summary>The asset that somebody still holds, or else a new one.</summary>
    public T? Shared<T>(string fileName, Func<OpenPack, string, T?> make) where T : class
    {
        var key = (fileName, typeof(T));
        if (Alive(key) is T known)
            return known;
        if (make(this, fileName) is not { } asset)
            return null;

        // Decoding ran outside the lock; of two threads that did the same work, the first one's result counts.
        lock (made)
        {
            if (Alive(key) is T first)
                return first;
            made[key] = new WeakReference<object>(asset);
            return asset;
        }
    }

    public void Dispose()
    {
        lock (made)
        {
            foreach (var key in made.Keys)
                (Alive(key) as Texture)?.Destroy();
            made.Clear();
        }
        source.Dispose();
    }

    object? Alive((string, Type) key)
    {
        lock (made)
        {
            return made.TryGetValue(key, out var weak) && weak.TryGetTarget(out object? asset)
                && asset is not IDestroyable { IsDestroyed: true }
                ? asset
                : null;
        }
    }
}
