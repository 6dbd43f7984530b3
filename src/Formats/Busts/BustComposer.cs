/*
 * Flattens the sheets of one bust into the single picture that Compose returns. Each call makes
 * its own composer, whose picture starts empty (0) and is changed in place by Lay, Mend and
 * Outline. That order matters, since the line has to follow a figure whose holes and stray pixels
 * are already gone.
 */
namespace Orvane.Formats;

/// <summary>
/// Lays the sheets of a bust over each other, from behind to the front. The people of the towns are put together when their
/// pictures are made, players while the game runs.
/// </summary>
public sealed class BustComposer
{
    const int Width = BustSheets.Width, Height = BustSheets.Height, Opacity = 24;
    const int Neck = 0, Head = 1, HeadInShade = 2, Features = 3, Brows = 4;
    const int Behind = 0, InFront = 1, HidesHair = 2;

    /// <summary>Where the neck begins: below it a tilted head stands still.</summary>
    const float NeckHeight = 48;

    readonly uint[] picture = new uint[BustSheets.Pixels];
    readonly BustSheets sheets;
    readonly uint line;

    BustComposer(BustSheets sheets, uint line) => (this.sheets, this.line) = (sheets, line);

    /// <param name="line">The colour of the line round the whole figure.</param>
    /// <returns>The rows of the picture from the top.</returns>
    public static uint[] Compose(BustSheets sheets, uint line)
    {
        var bust = new BustComposer(sheets, line);
        bust.Lay();
        bust.Mend();
        bust.Outline();
        return bust.picture;
    }

    /// <summary>
    /// Gives 0, an empty pixel, for a missing sheet, a frame that the sheet lacks or a position
    /// outside the frame; as uint, a negative position is too large to pass. Frame 1 at (2, 3) is
    /// index 4080 + 180 + 2 = 4262.
    /// </summary>
    static uint At(uint[]? sheet, int frame, int x, int y)
    {
        int index = frame * BustSheets.Pixels + y * Width + x;
        return sheet != null && (uint)x < Width && (uint)y < Height && index < sheet.Length ? sheet[index] : 0;
    }

    static bool IsSolid(uint pixel) => pixel >> Opacity == byte.MaxValue;

    /// <summary>
    /// The order of the calls is the depth: later layers cover earlier ones. The neck is laid
    /// without the head's shift and so stays with the shoulders.
    /// </summary>
    void Lay()
    {
        Lay(sheets.Weapon);
        Lay(sheets.Shield);
        Lay(sheets.Cape);
        LayOnHead((x, y) => HairAt(Behind, x, y));
        LayOnHead(sheets.Hat, Behind);
        Lay(sheets.Face, Neck);
        Lay(sheets.Clothes);
        Lay(sheets.Cape, InFront);
        LayOnHead(sheets.Face, Head);
        // The shade falls down and to the right: a covered pixel at (10, 5) darkens (10, 6) and
        // (11, 7).
        LayOnHead((x, y) => IsCovered(x, y - 1) || IsCovered(x - 1, y - 2) ? At(sheets.Face, HeadInShade, x, y) : 0);
        LayOnHead(sheets.Face, Features);
        LayOnHead(sheets.Spectacles);
        LayOnHead((x, y) => HairAt(InFront, x, y));
        LayOnHead(sheets.Face, Brows);
        LayOnHead(sheets.Hat, InFront);
    }

    uint HairAt(int frame, int x, int y) => At(sheets.Hat, HidesHair, x, y) == 0 ? At(sheets.Hair, frame, x, y) : 0;

    bool IsCovered(int x, int y) => IsSolid(At(sheets.Hat, InFront, x, y)) || IsSolid(HairAt(InFront, x, y));

    void Lay(uint[]? sheet, int frame = 0)
    {
        if (sheet != null)
            Lay((x, y) => At(sheet, frame, x, y));
    }

    void LayOnHead(uint[]? sheet, int frame = 0)
    {
        if (sheet != null)
            LayOnHead((x, y) => At(sheet, frame, x, y));
    }

    /// <summary>
    /// Works backwards, from a place in the picture to the pixel of the layer that lands there.
    /// With a Tilt of 4, row 0 moves 4 to the right, row 24 moves 2 and row 48 none, while column
    /// 42, 12 from the middle, sinks by 1. The lowest row is repeated under a raised head, which
    /// would otherwise leave a gap.
    /// </summary>
    void LayOnHead(Func<int, int, uint> layer)
    {
        bool isUpright = sheets is { Head: (0, 0), Tilt: 0 };
        Lay(isUpright ? layer : (x, y) =>
        {
            x -= sheets.Head.X;
            y = Math.Min(y - sheets.Head.Y, Height - 1);
            float lean = sheets.Tilt / NeckHeight;
            int left = (int)MathF.Round(Math.Max(NeckHeight - y, 0) * lean);
            return layer(x - left, y - (int)MathF.Round((x - Width / 2) * lean));
        });
    }

    void Lay(Func<int, int, uint> layer)
    {
        for (int i = 0; i < picture.Length; i++)
        {
            uint pixel = layer(i % Width, i / Width);
            // Nothing is blended: 0x80112233 becomes 0xFF112233 over a filled pixel and is dropped
            // over an empty one.
            if (IsSolid(pixel) || (pixel != 0 && picture[i] != 0))
                picture[i] = pixel | (uint)byte.MaxValue << Opacity;
        }
    }

    /// <summary>Closes holes of one pixel between the layers, and takes off single pixels that stick out.</summary>
    void Mend()
    {
        for (int y = 1; y < Height; y++)
        {
            for (int x = 1; x < Width - 1; x++)
            {
                // Count has no guard at the top and sides, hence the narrower loops; below the
                // last row it counts as filled, because the figure goes on there. Pixels mended
                // earlier count as changed for later ones.
                int around = Count(x - 1, y) + Count(x + 1, y) + Count(x, y - 1) + Count(x, y + 1);
                ref uint pixel = ref picture[y * Width + x];
                if (pixel == 0 && around >= 3)
                    pixel = line;
                else if (pixel != 0 && around <= 1)
                    pixel = 0;
            }
        }
    }

    void Outline()
    {
        // Neighbours are read from a copy, or the line would count as figure and spread to the
        // right and down.
        uint[] inside = [.. picture];
        for (int i = 0; i < picture.Length; i++)
        {
            int x = i % Width, y = i / Width;
            uint beside = At(inside, 0, x - 1, y) | At(inside, 0, x + 1, y) | At(inside, 0, x, y - 1) | At(inside, 0, x, y + 1);
            if (inside[i] == 0 && beside != 0)
                picture[i] = line;
        }
    }

    int Count(int x, int y) => y >= Height || picture[y * Width + x] != 0 ? 1 : 0;
}
