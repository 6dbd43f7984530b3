namespace Orvane;

/// <summary>Asks a question, and answers its opener with 1 for yes or 0 for no.</summary>
[Unused]
public sealed class Popup_Tutorial_Ask : UIPopup
{
    readonly Label txtDesc = null!;

    Callback<int>? _callback;

    public override PopupKind Kind => PopupKind.Guide;

    public void Initialize(string text, Callback<int>? callback)
    {
        txtDesc.Text = text;
        _callback = callback;
    }

    public override void OnOK() => Answer(1);

    public override void OnCancel() => OnNo();

    public void OnNo() => Answer(0);

    void Answer(int answer)
    {
        PlayClick();
        CloseAfter(() => _callback?.Invoke(answer));
    }
}
