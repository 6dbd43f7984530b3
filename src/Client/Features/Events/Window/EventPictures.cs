using System.Collections;

namespace Orvane;

/// <summary>
/// The events' many pictures, which would hold up the window if it waited for them. One that is not at hand is decoded or downloaded
/// beside the game, and shown then.
/// </summary>
static class EventPictures
{
    /// <param name="owner">Its routines bring the picture, so that none comes once they have been stopped.</param>
    public static void Show(Component owner, Image image, LazyLoad<Sprite>? picture)
    {
        bool isAwaited = picture is { isLoadingCompleted: false };
        Put(image, isAwaited ? null : picture?.Get());
        if (isAwaited)
            owner.StartRoutine(Await(image, picture!));
    }

    static IEnumerator Await(Image image, LazyLoad<Sprite> picture)
    {
        yield return picture.GetLoadRoutine(null);
        Put(image, picture.Get());
    }

    static void Put(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Enabled = sprite != null;
    }
}
