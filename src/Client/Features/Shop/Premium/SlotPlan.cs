namespace Orvane;

/// <summary>
/// Gives blocks of slots their places, each the first where it fits whole. In portrait there are three columns, filled row by
/// row. In landscape there are two rows: what is in view first is filled row by row, and what lies beyond column by column.
/// </summary>
/// <param name="columnsInView">Matters in landscape only.</param>
public sealed class SlotPlan(bool isLandscape, int columnsInView = 0)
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
            var (x, y) = SlotAt(index);
            var block = Enumerable.Range(0, columns * rows).Select(i => (x + i % columns, y + i / columns));
            if ((isLandscape ? y + rows > LandRow : x + columns > PortCol) || covered.Overlaps(block))
                continue;
            covered.UnionWith(block);
            Length = Math.Max(Length, isLandscape ? x + columns : y + rows);
            return (x, y);
        }
    }

    (int X, int Y) SlotAt(int index) => !isLandscape ? (index % PortCol, index / PortCol)
        : index < LandRow * columnsInView ? (index % columnsInView, index / columnsInView)
        : (index / LandRow, index % LandRow);
}
