/*
 * Reads the colours from a localized list and makes one palette cell for each that can be parsed.
 * A click stores the cell's index, and Refresh marks that cell and paints the sample text. OK
 * hands the callback the colour of that text, so Refresh has to run after each change of
 * selectedIdx.
 */
namespace Orvane;

/// <summary>Offers the colours that a name can have, and shows a text in the chosen one.</summary>
[Unused]
public sealed class Popup_ColorInput : UIPopup
{
    /// <returns>True to close the dialog.</returns>
    public new delegate bool Callback(Color color);

    readonly UIHeaderComponent header = null!;
    readonly Label txtValue = null!;
    readonly Button btOK = null!;
    readonly ObjectPoolManager palette = null!;
    readonly List<Color> colors = [];
    Callback? callback;
    int selectedIdx;

    public string okText { get => btOK.Text; set => btOK.Text = value; }

    public void Initialize(string title, string desc, Callback? callback)
    {
        header.SetHeaderText(title);
        txtValue.Text = desc;
        this.callback = callback;
        selectedIdx = 0;
        colors.Clear();
        palette.Clear();
        foreach (string text in Localizer.Get().GetList("NameColor", 1))
        {
            // The parser takes no "0x" in front, so it is cut off. An entry that fails gets
            // neither cell nor colour, which keeps the indices of both lists equal.
            if (uint.TryParse(text.Replace("0x", ""), System.Globalization.NumberStyles.HexNumber, null, out uint argb))
                AddColor(argb.ToColor());
            else
                Log.Once(LogLevel.Warning, $"The name colour \"{text}\" is not hexadecimal.");
        }
        Refresh();
    }

    public override void Refresh()
    {
        for (int i = 0; i < colors.Count; i++)
            palette.GetUsedCell(i)!.Get<Button>()!.Chosen = i == selectedIdx;
        if (colors.Count > 0)
            txtValue.Color = colors[selectedIdx];
    }

    public override void OnOK()
    {
        PlayClick();
        // Without a callback, OK simply closes.
        if (callback?.Invoke(txtValue.Color) ?? true)
            Hide();
    }

    void AddColor(Color color)
    {
        var cell = palette.CloneCell();
        // Taken before the colour is added, so it is that colour's place; each click handler keeps
        // its own.
        int index = colors.Count;
        colors.Add(color);
        cell.Get<Image>("Color")!.Color = color;
        cell.Get<Button>()!.Click = () =>
        {
            selectedIdx = index;
            Refresh();
        };
    }
}
