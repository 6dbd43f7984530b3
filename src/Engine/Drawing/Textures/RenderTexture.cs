namespace Orvane.Engine;

/// <summary>
/// A texture that a camera draws into. Its pixels stay on the graphics card until <see cref="IRenderer.Read"/> fetches them.
/// </summary>
public sealed class RenderTexture : Texture
{
    /// <summary>Every graphics card takes this size.</summary>
    const int LargestSide = 8192;

    public RenderTexture(int width, int height)
        : base(Vector2.Clamp(new Vector2(width, height), Vector2.One, new Vector2(LargestSide))) => Smooth = true;
}
