using System.Globalization;

namespace Orvane;

/// <summary>Spots of colour, of which one is chosen.</summary>
public sealed class ColorPalette : Widget
{
    public Action<Color>? changed;

    readonly Template colorCell = null!;
    readonly List<SceneObject> selectedList = [];
    readonly List<Color> colorList = [];

    /// <summary>White while the palette is empty.</summary>
    public Color Selected { get; private set; } = Color.White;

    /// <summary>The first is chosen.</summary>
    /// <param name="entries">Each as AARRGGBB; one that cannot be read is left out.</param>
    public void Show(IEnumerable<string?> entries)
    {
        Object.DestroyChildren();
        selectedList.Clear();
        colorList.Clear();
        foreach (string? entry in entries)
        {
            if (uint.TryParse(entry, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint argb))
                Add(argb.ToColor());
        }
        Select(colorList.FirstOrDefault(Color.White));
    }

    public void Select(Color color)
    {
        Selected = color;
        foreach (var (index, mark) in selectedList.Index())
            mark.SetActive(index == colorList.IndexOf(color));
        changed?.Invoke(color);
    }

    void Add(Color color)
    {
        var cell = colorCell.Create(Object);
        cell.Get<Image>("CellColor")!.Color = color;
        cell.Get<Button>()!.Click = () => Select(color);
        selectedList.Add(cell.Find("Selected")!);
        colorList.Add(color);
    }
}
