using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvane.Engine;

// To and from PNG and JPEG.
public partial class Texture
{
    /// <summary>A few bytes can claim any size, and pictures also come from the web.</summary>
    const long MaxDecodedPixels = 4096 * 4096;

    const int MaxSpare = 8 << 20;

    /// <summary>What the last picture was decoded into. The first touch of megabytes of new memory takes longer than decoding.</summary>
    static SKBitmap? spare;

    /// <summary>Reads a PNG or a JPEG of any colour type, on any thread; null when it is damaged or too large.</summary>
    public static unsafe Texture? Decode(ReadOnlySpan<byte> file)
    {
        fixed (byte* start = file)
        {
            using var data = SKData.Create((nint)start, file.Length);
            using var codec = SKCodec.Create(data);
            return codec is { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg, Info: var size }
                && (long)size.Width * size.Height <= MaxDecodedPixels ? Decode(codec) : null;
        }
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, quality: 100);

    public byte[] EncodeJpeg(int quality = 100) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Writes the file, and makes its folder if need be.</summary>
    public void SavePng(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, EncodePng());
    }

    static unsafe Texture? Decode(SKCodec codec)
    {
        var layout = LayoutOf(codec.Info.Width, codec.Info.Height);
        var memory = Interlocked.Exchange(ref spare, null);
        if (memory == null || memory.ByteCount < layout.BytesSize)
        {
            memory?.Dispose();
            memory = new SKBitmap(layout);
        }

        Texture? texture = null;
        if (codec.GetPixels(layout, memory.GetPixels()) == SKCodecResult.Success)
        {
            var pixels = new ReadOnlySpan<uint>((void*)memory.GetPixels(), layout.Width * layout.Height);
            texture = CompactPixels.Of(pixels) is { } compact
                ? new(layout.Width, layout.Height, compact)
                : new(layout.Width, layout.Height, pixels.ToArray());
        }

        var unneeded = memory.ByteCount <= MaxSpare ? Interlocked.Exchange(ref spare, memory) : memory;
        unneeded?.Dispose();
        return texture;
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
