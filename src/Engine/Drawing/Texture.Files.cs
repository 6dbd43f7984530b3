using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvane.Engine;

// To and from PNG and JPEG.
public partial class Texture
{
    /// <summary>A few bytes can claim any size, and pictures also come from the web.</summary>
    const long MostDecodedPixels = 4096 * 4096;

    /// <summary>Reads a PNG or a JPEG of any colour type, on any thread; null when it is damaged or too large.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg, Info: var size }
            || (long)size.Width * size.Height > MostDecodedPixels)
            return null;

        var texture = new Texture(size.Width, size.Height);
        fixed (uint* pixels = texture.Pixels)
            return codec.GetPixels(texture.Layout, (nint)pixels) == SKCodecResult.Success ? texture : null;
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, quality: 100);

    public byte[] EncodeJpeg(int quality = 100) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Writes the file, and makes its folder if need be.</summary>
    public void SavePng(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, EncodePng());
    }

    SKImageInfo Layout => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        if (Pixels.Length == 0)
            throw new InvalidOperationException("This texture has no pixels in memory: have the renderer read it first.");

        using var image = SKImage.FromPixelCopy(Layout, MemoryMarshal.AsBytes(Pixels.AsSpan()));
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }
}
