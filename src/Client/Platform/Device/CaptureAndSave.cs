using System.Collections;
using static Orvane.CaptureAndSaveEventListener;

namespace Orvane;

/// <summary>Takes a photo of the screen into the player's pictures. Every capture ends in exactly one of its callbacks.</summary>
public sealed class CaptureAndSave : Component
{
    public string FILENAME_PREFIX = "Screenshot";
    public string ALBUM_NAME = "Pictures";

    string absAlbumPath = "";
    string androidPath = "";

    /// <summary>Puts the photos into this folder instead.</summary>
    public void SetAlbumPath(string albumPath) => absAlbumPath = albumPath;

    /// <summary>Names a gallery to hold the album, in the place of the user's pictures.</summary>
    public void AndroidGalleryPath(string androidGalleryPath) => androidPath = Path.Combine(androidGalleryPath, ALBUM_NAME);

    public void CaptureAndSaveToAlbum(OnSuccess? onSuccess, OnFail? onFail, OnError? onError)
    {
        var screen = Object.Stage.Window.Size;
        CaptureAndSaveToAlbum(0, 0, (int)screen.X, (int)screen.Y, onSuccess, onFail, onError);
    }

    /// <summary>A part of the screen, in pixels from its upper left corner. It ends even if the scene goes first.</summary>
    public void CaptureAndSaveToAlbum(
        int x, int y, int width, int height, OnSuccess? onSuccess, OnFail? onFail, OnError? onError) =>
        Object.Stage.Routines.Start(Save(() => GetPixels(x, y, width, height), GetFullPath(""), onSuccess, onFail, onError));

    public string GetFileName() => $"{FILENAME_PREFIX}_{GameTime.Get().NowMilliseconds}.jpg";

    /// <summary>The path itself, or for an empty one a new file in the album.</summary>
    public string GetFullPath(string? path)
    {
        if (!string.IsNullOrEmpty(path))
            return path;
        string pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
        string album = absAlbumPath != "" ? absAlbumPath
            : androidPath != "" ? androidPath
            : Path.Combine(pictures != "" ? pictures : AssetBundleManager.persistentDataPath, ALBUM_NAME);
        return Path.Combine(album, GetFileName());
    }

    /// <exception cref="ArgumentException">The rectangle is not on the screen.</exception>
    public static Texture GetPixels(int x, int y, int width, int height)
    {
        var screen = Stage.Current.Renderer?.Capture(Stage.Current)
            ?? throw new InvalidOperationException("Nothing is being drawn.");
        if (x < 0 || y < 0 || width < 1 || height < 1 || width > screen.Width - x || height > screen.Height - y)
            throw new ArgumentException("The part to be saved is not on the screen.");
        var part = new Texture(width, height);
        for (int row = 0; row < height; row++)
            screen.Pixels.AsSpan((y + row) * screen.Width + x, width).CopyTo(part.Pixels.AsSpan(row * width));
        return part;
    }

    static IEnumerator Save(Func<Texture> read, string path, OnSuccess? onSuccess, OnFail? onFail, OnError? onError)
    {
        // What the caller has just hidden takes a whole frame to go.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        try
        {
            PlatformManager.Get().SavePhoto(read(), path, onSuccess, onFail, onError);
        }
        catch (Exception error)
        {
            onError?.Invoke(error.Message);
            onErrorInvoke(error.Message);
        }
    }
}
