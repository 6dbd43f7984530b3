namespace Orvane;

/// <summary>
/// Gives blocks of slots their places, each the first where it fits whole. In landscape there are two rows, filled column by
/// column; in portrait three columns, filled row by row. The other side grows as needed.
/// </summary>
public sealed class SlotPlan(bool isLandscape)
{
    public const int LandRow = 2, PortCol = 3;

    readonly HashSet<(int X, int Y)> covered = [];

    /// <summary>How many columns are in use in landscape, or rows in portrait.</summary>
    public int Length { get; private set; }

    /// <returns>The block's upper left slot.</returns>
    public (int X, int Y) Place(int columns, int rows)
    {
        for (int index = 0; ; index++)
        {
            int x = isLandscape ? index / LandRow : index % PortCol;
            int y = isLandscape ? index % LandRow : index / PortCol;
            var block = Enumerable.Range(0, columns * rows).Select(i => (x + i % columns, y + i / columns));
            if ((isLandscape ? y + rows > LandRow : x + columns > PortCol) || covered.Overlaps(block))
                continue;
            covered.UnionWith(block);
            Length = Math.Max(Length, isLandscape ? x + columns : y + rows);
            return (x, y);
        }
    }
}
