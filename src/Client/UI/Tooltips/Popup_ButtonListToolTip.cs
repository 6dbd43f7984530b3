namespace Orvane;

/// <summary>
/// A few buttons beside the place that the player touched. A press does not close it: the row's action decides.
/// </summary>
public sealed class Popup_ButtonListToolTip : RowTip<Popup_ButtonListToolTip>
{
    readonly Skin[] spriteButtons = [];
    Vector2 cellSize;

    public static Popup_ButtonListToolTip Show(float width, float height, float spacing, ORDER order = ORDER.UI_NORMAL) =>
        ShowAlone(order).Init(width, height, spacing);

    /// <summary>The size of a row; one whose text may not be cut grows higher where it must.</summary>
    public Popup_ButtonListToolTip Init(float width, float height, float spacing)
    {
        cellSize = new Vector2(width, height);
        pool.Object.Box.Gap = spacing;
        return this;
    }

    /// <param name="style">A <see cref="ButtonType"/>.</param>
    public Popup_ButtonListToolTip SetButton(int style, string text1, bool cutText1, string? text2, bool cutText2, Action? action)
    {
        var row = pool.CloneCell();
        row.Box.Width = cellSize.X;
        row.Box.MinHeight = cellSize.Y;
        Write(row.Get<Label>("Text1")!, text1, cutText1);
        Write(row.Get<Label>("Text2")!, text2 ?? "", cutText2);
        var button = row.Get<Button>()!;
        button.SetButtonSprite(spriteButtons.GetSafe(style));
        button.Click = action;
        return this;
    }

    static void Write(Label label, string text, bool mayCut)
    {
        label.Text = text;
        label.Wrap = !mayCut;
        label.MayCut = mayCut;
        label.SetActive(text != "");
    }

    public static class ButtonType
    {
        public const int RED = 0, GOLD = 1, LIGHT_GOLD = 2, GRAY = 3, RED_CUSTOM = 4, GRAY_CUSTOM = 5;
    }
}
