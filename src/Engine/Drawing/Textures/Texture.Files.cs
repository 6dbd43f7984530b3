using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvane.Engine;

// To and from PNG and JPEG.
public partial class Texture
{
    /// <summary>A few bytes can claim any size, and pictures also come from the web.</summary>
    const long MostDecodedPixels = 4096 * 4096;

    /// <summary>Reads a PNG or a JPEG of any colour type, on any thread; null when it is damaged or too large.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg, Info: var size }
            || (long)size.Width * size.Height > MostDecodedPixels)
            return null;

        using var decoded = new SKBitmap(LayoutOf(size.Width, size.Height));
        if (codec.GetPixels(decoded.Info, decoded.GetPixels()) != SKCodecResult.Success)
            return null;
        var pixels = MemoryMarshal.Cast<byte, uint>(decoded.GetPixelSpan());
        return CompactPixels.Of(pixels) is { } compact ? new(size.Width, size.Height, compact)
            : new(size.Width, size.Height, pixels.ToArray());
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, quality: 100);

    public byte[] EncodeJpeg(int quality = 100) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Writes the file, and makes its folder if need be.</summary>
    public void SavePng(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, EncodePng());
    }

    static SKImageInfo LayoutOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        if (Pixels.Length == 0)
            throw new InvalidOperationException("This texture has no pixels in memory: have the renderer read it first.");

        using var image = SKImage.FromPixelCopy(LayoutOf(Width, Height), MemoryMarshal.AsBytes(Pixels.AsSpan()));
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }
}
