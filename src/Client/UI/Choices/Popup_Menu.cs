namespace Orvane;

/// <summary>A titled list of choices. Choosing one runs it and closes the menu.</summary>
[Unused]
public sealed class Popup_Menu : ChoiceDialog
{
    public void Initialize(string title, IEnumerable<KeyValuePair<string, Callback?>> choices)
    {
        var offered = choices.ToArray();
        SetQuestion(title, null, index => offered[index].Value?.Invoke());
        foreach (var (index, choice) in offered.Index())
            Offer(choice.Key, index);
    }
}
