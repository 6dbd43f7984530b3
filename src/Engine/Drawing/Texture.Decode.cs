using SkiaSharp;

namespace Orvane.Engine;

public sealed partial class Texture
{
    /// <summary>A few bytes can claim any size, and pictures also come from the web.</summary>
    const long MostDecodedPixels = 4096 * 4096;

    /// <summary>Reads a PNG or a JPEG of any colour type; null when it is damaged or too large.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg, Info: var size }
            || (long)size.Width * size.Height > MostDecodedPixels)
            return null;

        var texture = new Texture(size.Width, size.Height);
        var wanted = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (uint* pixels = texture.Pixels)
            return codec.GetPixels(wanted, (nint)pixels) == SKCodecResult.Success ? texture : null;
    }
}
