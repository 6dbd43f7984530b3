using System.IO.Compression;

namespace Orvane.Formats;

/// <summary>Inflates a picture's data chunks and undoes each row's filter. The samples stay as the file holds them.</summary>
public sealed class PNGImageDataDecoder
{
    /// <summary>A few bytes can claim any size, and pictures come from the web.</summary>
    public const int LongestSide = 8192, MaxBytes = 64 << 20;

    const int Sub = 1, Up = 2, Average = 3, PaethFilter = 4;

    readonly List<byte[]> dataList = [];

    public static int Paeth(int west, int north, int northwest)
    {
        int guess = west + north - northwest;
        int toWest = Math.Abs(guess - west), toNorth = Math.Abs(guess - north), toNorthwest = Math.Abs(guess - northwest);
        return toWest <= toNorth && toWest <= toNorthwest ? west : toNorth <= toNorthwest ? north : northwest;
    }

    public void Accumulate(byte[] newData) => dataList.Add(newData);

    public byte[] Consolidate()
    {
        var joined = new MemoryStream();
        dataList.ForEach(block => joined.Write(block));
        return joined.ToArray();
    }

    /// <returns>The rows from the top.</returns>
    /// <exception cref="PNGException">The picture is too large, or its data is damaged or cut off.</exception>
    public byte[] DecodeToByteRGBA(PNGImageHeader hdr)
    {
        if (hdr.width is < 1 or > LongestSide || hdr.height is < 1 or > LongestSide || hdr.imageDataSize > MaxBytes)
            throw new PNGHeaderException($"A picture of {hdr.width} x {hdr.height} is not decoded.");

        int step = hdr.pixelSize / 8, rowLength = hdr.width * step;
        byte[] pixels = new byte[hdr.imageDataSize];
        Span<byte> filter = stackalloc byte[1];
        ReadOnlySpan<byte> above = new byte[rowLength];
        using var inflater = new ZLibStream(new MemoryStream(Consolidate()), CompressionMode.Decompress);
        try
        {
            for (int y = 0; y < hdr.height; y++)
            {
                var row = pixels.AsSpan(y * rowLength, rowLength);
                inflater.ReadExactly(filter);
                inflater.ReadExactly(row);
                Unfilter(filter[0], row, above, step);
                above = row;
            }
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            throw new PNGChunkException($"The picture's data is damaged or cut off: {error.Message}");
        }
        return pixels;
    }

    /// <summary>A filter that is not known counts as none.</summary>
    static void Unfilter(int filter, Span<byte> row, ReadOnlySpan<byte> above, int step)
    {
        for (int i = 0; i < row.Length; i++)
        {
            int left = i >= step ? row[i - step] : 0;
            row[i] += (byte)(filter switch
            {
                Sub => left,
                Up => above[i],
                Average => (left + above[i]) / 2,
                PaethFilter => Paeth(left, above[i], i >= step ? above[i - step] : 0),
                _ => 0,
            });
        }
    }
}
