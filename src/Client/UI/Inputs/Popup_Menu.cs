namespace Orvane;

/// <summary>A titled list of choices. Choosing one runs it and closes the menu.</summary>
public sealed class Popup_Menu : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly ObjectPoolManager buttons = null!;

    public void Initialize(string title, IEnumerable<KeyValuePair<string, Callback?>> choices)
    {
        header.SetHeaderText(title);
        buttons.Clear();
        foreach (var (label, callback) in choices)
        {
            var button = buttons.CloneCell().Get<Button>()!;
            button.Text = label;
            button.Click = () =>
            {
                callback?.Invoke();
                Hide();
            };
        }
    }
}
