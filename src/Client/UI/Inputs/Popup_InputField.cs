namespace Orvane;

/// <summary>Asks for a longer text, such as a notice or an introduction. Its setters can be chained.</summary>
public sealed class Popup_InputField : TextDialog
{
    /// <returns>Anything: the dialog does not look at it.</returns>
    public new delegate bool Callback(string text);

    public enum InputType { SINGLE_LINE, MULTI_LINE_NONE_ENTER }

    const float UsualHeight = 120;
    const int WrappedLines = 4;

    Callback? callback;
    Callback? badWordCallback;
    float height;

    /// <summary>Asks for a few words that other players will read. A banned one keeps the dialog open.</summary>
    public static Popup_InputField AskForWords(
        string title, string placeholder, string text, int limit, string whenBanned, Action<string> onText)
    {
        const int Height = 120;
        return Shell.ShowPopup<Popup_InputField>().Initialize()
            .SetTitle(title)
            .SetType(InputType.MULTI_LINE_NONE_ENTER)
            .SetMaxLimit(limit)
            .SetInputFieldHeight(Height)
            .SetDefaultText(text)
            .SetPlaceHolder(placeholder)
            .SetOKText("OK".L())
            .SetCallbackOK(Accept, Refuse);

        bool Accept(string words)
        {
            onText(words);
            return true;
        }

        bool Refuse(string _)
        {
            Shell.ShowCenterLabel(whenBanned);
            return false;
        }
    }

    public Popup_InputField Initialize() => SetTitle("UI_Input".L())
        .SetInputFieldHeight(UsualHeight).SetType(InputType.SINGLE_LINE).SetPlaceHolder("").SetOKText("OK".L());

    public Popup_InputField SetTitle(string title)
    {
        header.SetHeaderText(title);
        return this;
    }

    public Popup_InputField SetPlaceHolder(string placeholder)
    {
        input.Hint = placeholder;
        return this;
    }

    public Popup_InputField SetOKText(string textOK)
    {
        btOK.Text = textOK;
        return this;
    }

    /// <summary>The height of a field of several lines; one line is as high as every other field.</summary>
    public Popup_InputField SetInputFieldHeight(float height)
    {
        this.height = height;
        input.Object.Box.Height = input.Lines > 1 ? height : Length.Auto;
        return this;
    }

    /// <param name="nullText">What stands in for an empty text.</param>
    /// <param name="treatSameNull">A text that counts as empty.</param>
    public Popup_InputField SetDefaultText(string? text, string nullText = "", string? treatSameNull = null)
    {
        input.Text = string.IsNullOrEmpty(text) || text == treatSameNull ? nullText : text;
        return this;
    }

    public Popup_InputField SetMaxLimit(int maxLimit)
    {
        input.Limit = maxLimit;
        txtLength.SetActive(maxLimit > 0);
        RefreshLength();
        return this;
    }

    public Popup_InputField SetInputFieldColor(Color color)
    {
        input.Get<Panel>()!.Color = color;
        return this;
    }

    public Popup_InputField SetInputTextColor(Color color)
    {
        input.TextInk = color;
        return this;
    }

    public Popup_InputField SetInputPlaceHolderColor(Color color)
    {
        input.HintInk = color;
        return this;
    }

    public Popup_InputField SetInputLengthTextColor(Color color)
    {
        txtLength.Color = color;
        return this;
    }

    /// <param name="badWordCallback">Without one, no word is banned.</param>
    public Popup_InputField SetCallbackOK(Callback? callback, Callback? badWordCallback = null)
    {
        this.callback = callback;
        this.badWordCallback = badWordCallback;
        return this;
    }

    public Popup_InputField SetType(InputType type)
    {
        if (Enum.IsDefined(type))
            input.Lines = type == InputType.SINGLE_LINE ? 1 : WrappedLines;
        return SetInputFieldHeight(height);
    }

    public override void OnOK()
    {
        PlayClick();
        string text = CleanText;
        if (badWordCallback != null && BadWordFilter.ContainsBadWord(BadWordFilter.Type.CHAT, text))
        {
            badWordCallback(text);
            return;
        }
        callback?.Invoke(text);
        Hide();
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        SetCallbackOK(null).SetMaxLimit(0);
    }
}
