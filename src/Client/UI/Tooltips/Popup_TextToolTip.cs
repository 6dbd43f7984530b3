namespace Orvane;

/// <summary>A tip that is built line by line, each line with its own size, colour and weight. One is open at a time.</summary>
public sealed class Popup_TextToolTip : PlacedTip
{
    const int LettersPerLine = 20;

    readonly ObjectPoolManager pool = null!;
    Spot alignment = Spot.Left;
    Action? onCancel;

    public static Popup_TextToolTip Show(ORDER order = ORDER.UI_NORMAL)
    {
        HideAll();
        return Shell.ShowPopup<Popup_TextToolTip>(order: order);
    }

    public static void HideAll() => Shell.HideAllPopupByType<Popup_TextToolTip>();

    public Popup_TextToolTip SetAlign(TextAnchor textAnchor)
    {
        // Both run through the nine places in reading order.
        alignment = Spot.TopLeft + (textAnchor - TextAnchor.UpperLeft);
        pool.Object.GetAllInChildren<Label>().ForEach(line => line.Align = alignment);
        return this;
    }

    /// <param name="insertNewLine">Break the text at the first blank after every twenty letters.</param>
    public Popup_TextToolTip SetLine(string text, int fontSize, Color? color = null, bool bold = false, bool insertNewLine = false)
    {
        var line = pool.CloneCell().Get<Label>()!;
        line.Text = insertNewLine ? BreakLines(text) : text;
        (line.FontSize, line.Bold, line.Align, line.Ink) = (fontSize, bold, alignment, (color ?? Color.White).ToInk());
        return this;
    }

    public Popup_TextToolTip SetPanel(Color color)
    {
        Get<Panel>()!.Color = color;
        return this;
    }

    public Popup_TextToolTip SetOnCancel(Action? onCancel)
    {
        this.onCancel = onCancel;
        return this;
    }

    public Popup_TextToolTip SetPos(Vector2? mousePt, Vector2? canvasPt = null)
    {
        Relayout(mousePt, canvasPt);
        return this;
    }

    public override void OnCancel()
    {
        var action = onCancel;
        onCancel = null;
        action?.Invoke();
        Hide();
    }

    static string BreakLines(string text)
    {
        var letters = text.ToCharArray();
        for (int i = 0, threshold = LettersPerLine; i < letters.Length; i++)
        {
            if (i > threshold && char.IsWhiteSpace(letters[i]))
                (letters[i], threshold) = ('\n', i + LettersPerLine);
        }
        return new string(letters);
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void PlaceAgain() => Relayout();
}
