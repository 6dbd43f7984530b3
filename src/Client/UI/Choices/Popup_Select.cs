namespace Orvane;

/// <summary>A list of texts to choose from. It answers with the index of the row, or with <see cref="Cancelled"/>.</summary>
public sealed class Popup_Select : ChoiceDialog
{
    public const int Cancelled = -1;

    public void Initialize(string title, string text, IReadOnlyList<string> rows, Callback<int>? callback)
    {
        SetQuestion(title, text, callback);
        for (int i = 0; i < rows.Count; i++)
            Offer(rows[i], i);
    }

    public override void OnCancel()
    {
        PlayClick();
        Answer(Cancelled);
    }
}
