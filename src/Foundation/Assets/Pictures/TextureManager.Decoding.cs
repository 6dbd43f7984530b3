using System.Runtime.InteropServices;

namespace Orvane;

// From the bytes of a downloaded file to a texture.
public sealed partial class TextureManager
{
    public enum ImageFormat { bmp, jpeg, gif, tiff, png, unknown }

    public delegate void TextureCallback(Texture? texture);

    public static ImageFormat GetImageFormat(ReadOnlySpan<byte> bytes) => bytes switch
    {
        [(byte)'B', (byte)'M', ..] => ImageFormat.bmp,
        [(byte)'G', (byte)'I', (byte)'F', ..] => ImageFormat.gif,
        [0x89, (byte)'P', (byte)'N', (byte)'G', ..] => ImageFormat.png,
        [0x49, 0x49, 0x2A, ..] or [0x4D, 0x4D, 0x2A, ..] => ImageFormat.tiff,
        [0xFF, 0xD8, 0xFF, 0xE0 or 0xE1, ..] => ImageFormat.jpeg,
        _ => ImageFormat.unknown,
    };

    /// <summary>Decodes on a worker, and answers on the main thread: with null for all but a sound PNG or JPEG.</summary>
    public static void LoadImageAsync(string? url, byte[] bytes, TextureCallback callback)
    {
        var loom = Loom.Current;
        Loom.RunAsync(() =>
        {
            var texture = Decode(bytes);
            loom?.Queue(() => callback(texture));
        });
    }

    /// <summary>A copy with the rows in reverse order. Bytes beyond the last whole row are 0.</summary>
    public static byte[] ReverseFrameInPlace2(int stride, byte[] pixels)
    {
        byte[] reversed = new byte[pixels.Length];
        int rows = stride > 0 ? pixels.Length / stride : 0;
        for (int row = 0; row < rows; row++)
            pixels.AsSpan((rows - 1 - row) * stride, stride).CopyTo(reversed.AsSpan(row * stride));
        return reversed;
    }

    /// <summary>On any thread.</summary>
    internal static Texture? Decode(byte[] bytes)
    {
        try
        {
            return GetImageFormat(bytes) switch
            {
                ImageFormat.png => DecodePng(bytes),
                ImageFormat.jpeg => Texture.Decode(bytes),
                _ => null,
            };
        }
        catch (PNGException)
        {
            return null;
        }
    }

    static Texture? DecodePng(byte[] bytes)
    {
        var file = new PNGFileAccess(bytes);
        var header = new PNGImageHeader(file.ReadChunk());
        if (!header.IsPlainRgba)
            return Texture.Decode(bytes);

        var decoder = new PNGImageDataDecoder();
        while (!file.eof)
        {
            if (file.ReadChunk() is { chunkName: "IDAT" } chunk)
                decoder.Accumulate(chunk.data);
        }
        return new Texture(header.width, header.height, [.. MemoryMarshal.Cast<byte, uint>(decoder.DecodeToByteRGBA(header))]);
    }
}
