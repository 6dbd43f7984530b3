namespace Orvane;

/// <summary>A tip that is built line by line, each line with its own size, colour and weight. One is open at a time.</summary>
public sealed class Popup_TextToolTip : RowTip<Popup_TextToolTip>
{
    const int LettersPerLine = 20;

    Spot alignment = Spot.Left;

    public override PopupKind Kind => PopupKind.ClosesUnannounced;

    public static Popup_TextToolTip Show(ORDER order = ORDER.UI_NORMAL) => ShowAlone(order);

    public Popup_TextToolTip SetAlign(TextAnchor textAnchor)
    {
        // Both run through the nine places in reading order.
        alignment = textAnchor.Spot;
        pool.Object.GetAllInChildren<Label>().ForEach(line => line.Align = alignment);
        return this;
    }

    /// <param name="insertNewLine">Break the text at the first blank after every twenty letters.</param>
    public Popup_TextToolTip SetLine(
        string text, int fontSize, Color? color = null, bool bold = false, bool insertNewLine = false)
    {
        var line = pool.CloneCell().Get<Label>()!;
        line.Text = insertNewLine ? BreakLines(text) : text;
        line.FontSize = fontSize;
        line.Bold = bold;
        line.Align = alignment;
        line.Ink = (color ?? Color.White).ToInk();
        return this;
    }

    static string BreakLines(string text)
    {
        char[] letters = text.ToCharArray();
        for (int i = 0, threshold = LettersPerLine; i < letters.Length; i++)
        {
            if (i > threshold && char.IsWhiteSpace(letters[i]))
            {
                letters[i] = '\n';
                threshold = i + LettersPerLine;
            }
        }
        return new string(letters);
    }
}
