using System.Collections;

namespace Orvane;

// Loading by path, as the features ask for it. The rules of the search are those of Assets.
public static partial class Utility
{
    static readonly Dictionary<string, object?> resourceCache = [];
    static int resourceCacheGeneration;

    public static T? LoadResource<T>(string path) where T : class => Assets.Load<T>(path);

    /// <summary>Keeps the answer, a miss too, until the packs are opened again.</summary>
    public static T? LoadResourceCached<T>(string path) where T : class
    {
        if (resourceCacheGeneration != Assets.Generation)
            resourceCache.Clear();
        resourceCacheGeneration = Assets.Generation;
        if (!resourceCache.TryGetValue(path, out object? asset))
            resourceCache[path] = asset = Assets.Load<T>(path);
        return (T?)asset;
    }

    /// <summary>Tries "Banner_English.png" before "Banner.png".</summary>
    public static T? LoadLocalizedResource<T>(string path) where T : class =>
        Assets.Load<T>(LocalizedName(path) + Path.GetExtension(path)) ?? Assets.Load<T>(path);

    /// <summary>The same among what is built into the program.</summary>
    public static T? LoadLocalizedAsset<T>(string path) where T : class =>
        BuiltIn.Load<T>(LocalizedName(path)) ?? BuiltIn.Load<T>(Path.GetFileNameWithoutExtension(path));

    public static void LoadResourceAsync<T>(string? path, Action<T?> callback) where T : class =>
        Stage.Current.Routines.Start(Assets.LoadRoutine(path, callback));

    public static IEnumerator LoadResourceCoroutine<T>(string? path, Action<T?> callback) where T : class =>
        Assets.LoadRoutine(path, callback);

    /// <summary>Only a texture holds anything that has to be given back.</summary>
    public static void UnloadResource(object? asset) => (asset as Texture)?.Destroy();

    public static string GetPatchResourcesPath() => Path.Combine(AssetBundleManager.persistentDataPath, "PatchResources");

    static string LocalizedName(string path) =>
        Localizer.Get().GetLocalizedKey(Path.GetFileNameWithoutExtension(Assets.FileNameOf(path)));
}
