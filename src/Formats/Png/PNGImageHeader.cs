/*
 * Unpacks the fixed fields at the start of a header chunk's data and derives the layout of the
 * pixels from them. The constructor checks only that enough bytes are there, not their values.
 * PNGImageDataDecoder tests the sides and imageDataSize before it allocates, and takes its row
 * length and filter step from pixelSize.
 */
using System.Buffers.Binary;

namespace Orvane.Formats;

/// <summary>What the first chunk says about the picture.</summary>
public sealed class PNGImageHeader
{
    const int DataLength = 13;
    const int Grey = 0, Rgb = 2, Palette = 3, GreyWithAlpha = 4, Rgba = 6;

    public readonly int width, height, bitDepth, colorType, compressionMethod, filterMethod, interlaceMethod;

    public PNGImageHeader(PNGChunk src)
    {
        if (src.Length < DataLength)
            throw new PNGHeaderException("The header chunk is too short.");
        width = GetInt(src.data, 0);
        height = GetInt(src.data, 4);
        bitDepth = src.data[8];
        colorType = src.data[9];
        compressionMethod = src.data[10];
        filterMethod = src.data[11];
        interlaceMethod = src.data[12];
    }

    /// <summary>In bits.</summary>
    public int pixelSize => colorType switch
    {
        Grey => bitDepth,
        Rgb => 3 * bitDepth,
        Palette => 8,
        GreyWithAlpha => 2 * bitDepth,
        _ => 4 * bitDepth,
    };

    /// <summary>
    /// Each row is rounded up to whole bytes: 10 grey pixels of 1 bit take (10 + 7) / 8 = 2. The
    /// cast keeps the product from overflowing an int. Filter bytes are not counted.
    /// </summary>
    public long imageDataSize => height * (((long)pixelSize * width + 7) / 8);

    /// <summary>
    /// The colour type is a sum of flags: Palette, 3, has bits 1 and 2 set, so it is not greyscale.
    /// </summary>
    public bool hasPalette => (colorType & 1) != 0;

    public bool greyscale => (colorType & 2) == 0;

    public bool hasAlphaChannel => (colorType & 4) != 0;

    /// <summary>The one layout whose decoded bytes are a texture's pixels as they stand.</summary>
    public bool IsPlainRgba => (colorType, bitDepth, interlaceMethod) is (Rgba, 8, 0);

    public static int GetInt(byte[] bytes, int offset) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(offset));

    public void Dump() => Console.WriteLine($"""
        Width: {width}
        Height: {height}
        Bit depth: {bitDepth}
        Color type: {colorType}
        Compression method: {compressionMethod}
        Filter method: {filterMethod}
        Interlace method: {interlaceMethod}
        """);
}
