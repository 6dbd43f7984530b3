/*
 * Turns each offered choice into a button whose press passes its number to the callback;
 * SetQuestion must come before Offer, because it clears the earlier buttons.
 */
namespace Orvane;

/// <summary>A titled dialog that is answered with a number and then closes.</summary>
public abstract class ChoiceDialog : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Label? txtDesc = null;
    readonly ObjectPoolManager? choices = null;
    Callback<int>? _callback;

    protected void SetQuestion(string title, string? text, Callback<int>? callback)
    {
        header.SetHeaderText(title);
        txtDesc?.ShowUnlessEmpty(text);
        choices?.Clear();
        _callback = callback;
    }

    /// <summary>
    /// SetQuestion copes without a choices pool, but this method needs one.
    /// </summary>
    protected void Offer(string caption, int answer)
    {
        var button = choices!.CloneCell().Get<Button>()!;
        button.Text = caption;
        button.Click = () => Answer(answer);
    }

    protected void Answer(int answer) => CloseAfter(() => _callback?.Invoke(answer));
}
