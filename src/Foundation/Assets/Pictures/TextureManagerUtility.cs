/*
 * Puts LoadImage on the image itself and forwards to the shared TextureManager, which ignores an
 * image that does not exist.
 */
namespace Orvane;

/// <summary>The short way for screens.</summary>
[Unused]
public static class TextureManagerUtility
{
    public static void LoadImage(
        this Image? image, string? url, bool square = false, bool cache = true, Sprite? failSprite = null) =>
        TextureManager.Get().LoadImage(url, image, square, cache, failSprite);
}
