using System.Collections;
using System.Text;

namespace Orvane;

/// <summary>
/// The open packs, and the two ways to find a file in them: at once by its bare name in every pack, or over some frames in the
/// pack that its path begins with. It gives bytes, texts, textures, sprites, sounds and templates. What is missing gives null.
/// </summary>
public static class Assets
{
    static readonly Dictionary<Type, Func<byte[], string, object>> decoders = new()
    {
        [typeof(byte[])] = (bytes, _) => bytes,
        [typeof(string)] = (bytes, _) => Encoding.UTF8.GetString(bytes).Replace("\uFEFF", ""),
        [typeof(Texture)] = DecodeTexture,
        [typeof(AudioClip)] = DecodeSound,
        [typeof(Template)] = (bytes, name) => TemplateLibrary.Shared.Add(name, Encoding.UTF8.GetString(bytes)),
    };

    static volatile OpenPack[] packs = [];

    /// <summary>In the order in which they are searched.</summary>
    public static IEnumerable<IFileSource> Sources => packs.Select(pack => pack.Source);

    /// <summary>Changes whenever a pack is opened or closed, which makes what was kept from the packs out of date.</summary>
    public static int Generation { get; private set; }

    public static void Open(IFileSource source)
    {
        packs = [.. packs, new OpenPack(source)];
        Generation++;
    }

    /// <summary>
    /// Closes a pack, or all of them, and destroys the textures that came from there. What is spare in the pool shows them, so
    /// it goes too.
    /// </summary>
    public static void Close(string? packName = null)
    {
        var closing = packs.Where(pack => packName == null || pack.Source.Name == packName).ToList();
        packs = [.. packs.Except(closing)];
        if (Stage.IsRunning && closing.Count > 0)
            TemplatePool.Shared.Clear();
        closing.ForEach(pack => pack.Dispose());
        Generation++;
    }

    public static bool Contains(string? path) => path != null && PackWith(FileNameOf(path)) != null;

    /// <summary>For a file that is read once, from front to back.</summary>
    public static Stream? OpenRead(string fileName) => PackWith(fileName)?.Source.OpenRead(fileName);

    /// <summary>The folders of the path play no part. While anybody holds the asset, asking again gives the same one.</summary>
    public static T? Load<T>(string? path) where T : class
    {
        string fileName = FileNameOf(path ?? "");
        return PackWith(fileName) is { } pack ? Take<T>(pack, fileName) : BuiltInTemplate<T>(fileName);
    }

    /// <summary>
    /// Searches only the pack that the path begins with, "Commons" if it has no folder. A web address gives a picture.
    /// </summary>
    public static IEnumerator LoadRoutine<T>(string? path, Action<T?> callback) where T : class
    {
        if (WebPicture.IsAddress(path))
        {
            yield return WebPicture.Download(path, texture =>
                callback(texture == null ? null : texture as T ?? new Sprite(texture) as T));
            yield break;
        }

        string[] parts = (path ?? "").Split('/', '\\');
        string packName = parts.Length > 1 ? parts[0] : Pack.Commons;
        string fileName = parts[^1];
        var pack = Array.Find(packs, one => one.IsNamed(packName) && one.Source.Contains(fileName));
        if (pack == null)
        {
            callback(BuiltInTemplate<T>(fileName));
            yield break;
        }

        // A picture is decoded on a worker and fetched in the next frame whether it is ready or not, so every run is the same.
        var decoding =
            typeof(T) == typeof(Sprite) || typeof(T) == typeof(Texture) ? Task.Run(() => Take<T>(pack, fileName)) : null;
        yield return Wait.Frame;
        callback(decoding != null ? decoding.Result : Take<T>(pack, fileName));
    }

    public static string FileNameOf(string path) => path[(path.AsSpan().LastIndexOfAny('/', '\\') + 1)..];

    static OpenPack? PackWith(string fileName)
    {
        foreach (var pack in packs)
        {
            if (pack.Source.Contains(fileName))
                return pack;
        }
        return null;
    }

    internal static T? Take<T>(OpenPack pack, string fileName) where T : class
    {
        if (typeof(T) == typeof(Sprite))
            return pack.Shared(fileName, MakeSprite) as T;

        return typeof(T) == typeof(byte[]) || typeof(T) == typeof(string)
            ? Decode<T>(pack, fileName)
            : pack.Shared(fileName, Decode<T>);
    }

    static Sprite? MakeSprite(OpenPack pack, string fileName) =>
        Take<Texture>(pack, fileName) is { } texture ? new Sprite(texture) : null;

    static T? Decode<T>(OpenPack pack, string fileName) where T : class
    {
        var decode = decoders.GetValueOrDefault(typeof(T)) ?? throw new NotSupportedException($"A {typeof(T).Name} is no asset.");
        try
        {
            return pack.Source.Read(fileName) is { } bytes ? (T)decode(bytes, fileName) : null;
        }
        catch (ObjectDisposedException)
        {
            // A load in the background was overtaken by the return to the login scene, which closes the packs.
            return null;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Once(LogLevel.Error, $"{pack.Source.Name}/{fileName} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Templates that lie beside their classes answer to a path in the data just as those in the packs do.</summary>
    static T? BuiltInTemplate<T>(string fileName) where T : class =>
        typeof(T) == typeof(Template) ? TemplateLibrary.Shared.Find(fileName) as T : null;

    static AudioClip DecodeSound(byte[] bytes, string name)
    {
        name = Path.GetFileNameWithoutExtension(name);
        if (!MusicDecoder.Matches(bytes))
            return AudioClip.Decode(name, bytes);
        var music = new MusicDecoder(bytes);
        return new StreamedClip(name, music.Frames, music.Rate, () => new MusicDecoder(bytes).Read);
    }

    static Texture DecodeTexture(byte[] bytes, string name)
    {
        var texture = Texture.Decode(bytes) ?? throw new InvalidDataException("it is not a whole picture");
        texture.Name = Path.GetFileNameWithoutExtension(name);
        return texture;
    }
}
