/*
 * Takes one line of text, cleans it and hands it to a callback that decides whether the dialog
 * closes. Opening empties the field and resets the kind of word filter; Initialize then resets
 * title, checks, callback, description, limit and content type, so the other setters belong after
 * it. An empty text or a banned word stops OK before the callback is reached.
 */
namespace Orvane;

/// <summary>Asks for one line of text. Its setters can be chained.</summary>
public sealed class Popup_Input : TextDialog
{
    /// <returns>True to close the dialog; one that refuses the text says why itself.</returns>
    public new delegate bool Callback(Popup_Input popup, string text);

    const int UsualLimit = 128;

    readonly Label txtDesc = null!;
    Callback? callback;
    bool allowEmpty;
    bool checkBadKeyword = true;
    BadWordFilter.Type filterType;

    /// <summary>Asks for the name of a player or a thing.</summary>
    /// <param name="keys">What the keys of the dialog's three texts begin with.</param>
    public static void AskForName(string keys, Action<string> then)
    {
        const int Longest = 8;
        Shell.ShowPopup<Popup_Input>()
            .Initialize($"{keys}_Title".L(), (_, name) =>
            {
                // Nothing is refused at this point, so the dialog closes as soon as the name is
                // passed on.
                then(name);
                return true;
            })
            .SetLimit(Longest)
            .SetDesc($"{keys}_PlaceHolder".L())
            .SetOKText($"{keys}_OK".L());
    }

    public Popup_Input Initialize(string title, Callback? callback = null, bool allowEmpty = false, bool checkBadKeyword = true)
    {
        header.SetHeaderText(title);
        this.allowEmpty = allowEmpty;
        this.checkBadKeyword = checkBadKeyword;
        txtLength.SetActive(false);
        // The empty description hides its label, so that one from an earlier use does not stay.
        return SetCallback(callback).SetDesc("").SetLimit(UsualLimit).SetContentType(InputContent.Text);
    }

    public Popup_Input SetContentType(InputContent content)
    {
        input.Content = content;
        return this;
    }

    public Popup_Input SetOKText(string text)
    {
        btOK.Text = text;
        return this;
    }

    public Popup_Input SetShowLength()
    {
        txtLength.SetActive(true);
        return this;
    }

    public Popup_Input SetDefaultText(string text)
    {
        input.Text = text;
        // Selected as a whole, so that typing replaces the suggestion.
        input.SelectAll();
        return this;
    }

    public Popup_Input SetPlaceholder(string text)
    {
        input.Hint = text;
        return this;
    }

    public Popup_Input SetLimit(int limit)
    {
        input.Limit = limit;
        // The counter shows the limit too, as in "0/128", so it is written anew. This also clears
        // the mark of a wrong entry.
        RefreshLength();
        return this;
    }

    public Popup_Input SetCallback(Callback? callback)
    {
        this.callback = callback;
        return this;
    }

    public Popup_Input SetBadWordFilterType(BadWordFilter.Type type)
    {
        filterType = type;
        return this;
    }

    public Popup_Input SetDesc(string text)
    {
        txtDesc.ShowUnlessEmpty(text);
        return this;
    }

    public override void OnOK()
    {
        PlayClick();
        GameUtility.CheckInputFieldEmojiText(input);
        string text = CleanText;
        // The field shows the text as it will be judged and passed on: "<b>Inn</b> " becomes
        // "Inn". An entry of nothing but blanks or tags therefore counts as empty.
        input.Text = text;
        if (text == "" && !allowEmpty)
            input.Wrong = true;
        else if (checkBadKeyword && BadWordFilter.ContainsBadWord(filterType, text))
            Shell.ShowAlert(Popup_Alert.Type.OK, "AlertContainsBadWord".L());
        else if (callback?.Invoke(this, text) ?? true)
            Hide();
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        // Initialize leaves the filter alone, so without this the type set for an earlier question
        // would go on to the next.
        filterType = BadWordFilter.Type.WORD;
    }
}
