namespace Orvane;

/// <summary>A grid of buttons to choose from. It answers with the button's number; cancelling gives no answer.</summary>
[Unused]
public sealed class Popup_Select_Grid : ChoiceDialog
{
    /// <param name="options">The key of each button's text, by its number.</param>
    public void Initialize(string title, string? text, IEnumerable<KeyValuePair<int, string>> options, Callback<int>? callback)
    {
        SetQuestion(title, text, callback);
        foreach (var (number, key) in options)
            Offer(key.L(), number);
    }

    // It makes no sound and is not announced.
    protected override void OnFirstActivate() { }
}
