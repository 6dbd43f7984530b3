using System.Globalization;
using System.Text;

namespace Orvane.Engine;

/// <summary>A text that the player types, on one line or several.</summary>
public partial class InputField : Control
{
    readonly TextEditor editor = new();

    /// <summary>The syllable that is being put together; it is not yet part of the text.</summary>
    string composing = "";

    /// <summary>Told after every change, by the player or by code.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>The player pressed Enter.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>The field has lost the keyboard, in whatever way.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>What code sets is neither filtered nor cut.</summary>
    public string Text
    {
        get => editor.Text;
        set
        {
            string before = Text;
            SetSilently(value);
            if (Text != before)
                Changed?.Invoke(Text);
        }
    }

    /// <summary>The text as a whole number, or 0 if it is none.</summary>
    public long Number => long.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long number) ? number : 0;

    /// <summary>Shown while the field is empty.</summary>
    public string Hint { get => hint.Text; set => hint.Text = value; }

    /// <summary>The most UTF-16 units that can be typed; 0 for any number.</summary>
    public int Limit { get; set; }

    public InputContent Content
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Decides in the place of <see cref="Content"/> what may be typed.</summary>
    public InputFilter? Filter { get; set; }

    /// <summary>How many lines high the field is. With more than one the text wraps.</summary>
    public int Lines
    {
        get;
        set
        {
            Resize(ref field, value);
            block.Wrap = hint.Wrap = value > 1;
            Align = value > 1 ? Spot.TopLeft : Spot.Left;
        }
    } = 1;

    /// <summary>In a field of several lines Enter submits too, and only Shift with Enter begins a new line.</summary>
    public bool EnterSubmits { get; set; }

    /// <summary>Enter keeps the keyboard here, as a chat wants it.</summary>
    public bool KeepsFocus { get; set; }

    /// <summary>Escape ends the editing and then does what it does without a field, instead of only the first.</summary>
    public bool PassesEscape { get; set; }

    /// <summary>Shows that the text cannot be accepted.</summary>
    public bool Wrong { get; set; }

    public bool ReadOnly { get; set; }

    public int Caret { get => editor.Caret; set => editor.MoveTo(value, selects: false); }

    public string Selection => editor.Selection;

    /// <summary>What draws the text.</summary>
    protected TextBlock Block => block;

    protected override SkinState OwnState => (Wrong ? SkinState.Wrong : 0) | (HasFocus ? SkinState.Focused : 0);

    protected internal override CursorShape Cursor => CursorShape.Text;

    public void SetSilently(string? text)
    {
        text ??= "";
        if (text == Text)
            return;
        editor.Reset(text);
        composing = "";
        Show();
    }

    public void SelectAll() => editor.Select(0, Text.Length);

    /// <summary>Gives up the keyboard, if the field has it.</summary>
    public void EndEditing()
    {
        if (HasFocus)
            Focus.Current.Give(null);
    }

    internal void OnText(InputEvent typed)
    {
        if (ReadOnly)
            return;
        string before = Text;
        if (typed.Kind == InputKind.Text)
            Insert(typed.Text);
        else if (typed.Text != "")
            editor.Erase(editor.Caret);
        composing = typed.Kind == InputKind.Composition ? typed.Text : "";
        AfterEdit(before);
    }

    protected internal override void OnFocusMoved(bool isHere)
    {
        if (isHere)
        {
            if (Lines == 1)
                SelectAll();
            AfterEdit(Text);
            return;
        }

        CommitComposition();
        Object.Stage.Window.StopTextInput();
        toldCaret = null;
        scroll = default;
        if (Stage.IsRunning)
            Ended?.Invoke(Text);
    }

    /// <summary>
    /// Some systems drop a half-made syllable when the caret leaves it, but the player has seen it and means it.
    /// </summary>
    void CommitComposition()
    {
        if (composing == "")
            return;
        Focus.Current.ExpectEcho(composing);
        OnText(InputEvent.Typed(composing));
        Object.Stage.Window.StopTextInput();
        toldCaret = null;
    }

    void Insert(string text) => editor.Insert(
        text.ReplaceLineEndings(Lines > 1 ? "\n" : " "), Limit, Accepts, Filter == null ? Content : InputContent.Text);

    bool Accepts(string text, int index, Rune letter) =>
        (!Rune.IsControl(letter) || letter.Value == '\n')
            && (Filter?.Invoke(text, index, letter) ?? Content.Accepts(text, index, letter));

    void AfterEdit(string before)
    {
        Show();
        editedAt = Time.Unscaled;
        if (Text != before)
            Changed?.Invoke(Text);
    }
}
