using System.Collections;
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// Turns the address of a picture into a sprite: one from the web, from the program ("res://") or from the packs
/// ("patchRes://"). The preview picture stands in for one that cannot be downloaded.
/// </summary>
public sealed partial class TextureManager : Component
{
    const string BuiltInScheme = "res://";
    const string PackScheme = "patchRes://";
    const float PixelsPerUnit = 100;

    readonly Dictionary<(string Url, bool Square), Sprite> spriteCacheMap = [];

    /// <summary>The address that each image was given last. Weak, so that closed screens are not kept alive.</summary>
    readonly ConditionalWeakTable<Image, string?> pendingLoads = [];

    readonly Dictionary<string, Download> downloads = [];

    public delegate void SpriteCallback(Sprite? sprite);

    public Sprite? spriteDefault { get; } = BuiltIn.Load<Sprite>("img_preview");

    public static TextureManager Get() =>
        Stage.Local(static () => new SceneObject("[TextureManager]") { OutlivesScene = true }.Add<TextureManager>());

    /// <summary>
    /// Sets the image's sprite now or when it arrives, unless the image has been given another address by then.
    /// </summary>
    public void LoadImage(string? url, Image? image, bool square = false, bool cache = true, Sprite? failSprite = null)
    {
        if (!image.Exists())
            return;

        pendingLoads.AddOrUpdate(image, url);
        LoadImage(url, square, sprite =>
        {
            if (image.Exists() && pendingLoads.TryGetValue(image, out string? wanted) && wanted == url)
                image.Sprite = sprite ?? failSprite;
        }, cache);
    }

    /// <param name="square">Whether a picture from the web is cut to its largest centred square.</param>
    public void LoadImage(string? url, bool square, SpriteCallback callback, bool cache = true)
    {
        if (string.IsNullOrEmpty(url))
            callback(spriteDefault);
        else if (GetCached(url, square) is { } cached)
            callback(cached);
        else if (url.StartsWith(BuiltInScheme, StringComparison.Ordinal))
            Answer(BuiltIn.Load<Sprite>(Path.GetFileNameWithoutExtension(Assets.FileNameOf(url))));
        else if (url.StartsWith(PackScheme, StringComparison.Ordinal))
            Answer(Assets.Load<Sprite>(url[PackScheme.Length..]));
        else if (WebPicture.IsAddress(url))
            Await(url, new Waiter(square, cache, callback));
        else
            callback(spriteDefault);

        void Answer(Sprite? sprite) => callback(cache ? Cache(url, square, sprite) : sprite);
    }

    public void CancelLoad(Image image) => pendingLoads.Remove(image);

    public Sprite? GetCached(string url, bool square) => spriteCacheMap.GetValueOrDefault((url, square)).OrNull();

    /// <summary>A missing sprite is not remembered, so the next request looks for it again.</summary>
    public Sprite? Cache(string url, bool square, Sprite? sprite)
    {
        if (sprite != null)
            spriteCacheMap[(url, square)] = sprite;
        return sprite;
    }

    /// <summary>Forgets the cached pictures, and drops the downloads under way without an answer.</summary>
    public void Clear()
    {
        foreach (var download in downloads.Values)
            download.Routine?.Stop();
        downloads.Clear();
        pendingLoads.Clear();
        spriteCacheMap.Clear();
    }

    static Sprite Cut(Texture texture, bool square)
    {
        var size = square ? new Vector2(Math.Min(texture.Width, texture.Height)) : texture.Size;
        return new Sprite(texture, new Rect((texture.Size - size) / 2, size), new Vector2(0.5f), PixelsPerUnit);
    }

    void Await(string url, Waiter waiter)
    {
        if (downloads.TryGetValue(url, out var running))
        {
            running.Waiters.Add(waiter);
            return;
        }

        var download = new Download { Waiters = { waiter } };
        downloads[url] = download;
        download.Routine = StartRoutine(WebPicture.Download(url, texture => Deliver(url, texture)));
    }

    void Deliver(string url, Texture? texture)
    {
        if (!downloads.Remove(url, out var download))
            return;

        texture?.Smooth = true;
        var whole = texture == null ? spriteDefault : Cut(texture, square: false);
        var square = texture == null ? spriteDefault : Cut(texture, square: true);
        foreach (var waiter in download.Waiters)
        {
            var sprite = waiter.Square ? square : whole;
            if (waiter.Cache)
                Cache(url, waiter.Square, sprite);
            Guarded.Run(() => waiter.Callback(sprite), "Handing over a downloaded picture failed");
        }
    }

    sealed record Waiter(bool Square, bool Cache, SpriteCallback Callback);

    sealed class Download
    {
        public readonly List<Waiter> Waiters = [];
        public Routine? Routine;
    }
}
