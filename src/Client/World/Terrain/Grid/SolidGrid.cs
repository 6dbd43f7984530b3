namespace Orvane;

/// <summary>Which tiles cannot be entered. All that lies outside is solid.</summary>
public sealed class SolidGrid
{
    readonly bool[] isOpen;

    /// <summary>Everything starts solid.</summary>
    public SolidGrid(int width, int height)
    {
        Width = width;
        Height = height;
        isOpen = new bool[(width + 2) * (height + 2)];
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The cells of a row. A solid rim lies around the tiles, so that every tile has four neighbours to ask.</summary>
    public int Stride => Width + 2;

    /// <summary>By <see cref="CellOf"/>.</summary>
    public ReadOnlySpan<bool> OpenCells => isOpen;

    public bool this[int x, int y]
    {
        get => (uint)x >= Width || (uint)y >= Height || !isOpen[CellOf(x, y)];
        set => isOpen[CellOf(x, y)] = !value;
    }

    public int CellOf(int x, int y) => (y + 1) * Stride + x + 1;
}
