/*
 * Turns pointer events and key strokes into calls on editor, which holds the caret and the
 * selection. OnKey first deals with composing, Tab, Escape and an Enter that submits; any other
 * stroke is a move if Destination names an index, and goes to Edit if not. Moves and edits alike
 * end in AfterEdit, which gets the text from before.
 */
namespace Orvane.Engine;

// Editing with keys and the pointer.
public partial class InputField : IDragHandler
{
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsUsable)
            return;
        // Must come before IndexAt: with a syllable of 2 chars still in block, a place behind it
        // would come out 2 too high for Text.
        CommitComposition();
        int index = IndexAt(pointer.In(Object));
        if (pointer.ClickCount == 1)
            editor.MoveTo(index, selects: Input.Current.Shift);
        else if (pointer.ClickCount == 2 && Content != InputContent.Password)
            editor.SelectWordAt(index);
        else
            SelectAll();
        AfterEdit(Text);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (HasFocus)
            editor.MoveTo(IndexAt(pointer.In(Object)), selects: true);
    }

    /// <summary>Every key but Tab, and perhaps Escape, is the field's, so that typing sets nothing else off.</summary>
    protected internal override bool OnKey(KeyStroke stroke)
    {
        // While a syllable is being composed the key is swallowed without effect, Tab included;
        // otherwise Tab is passed on.
        if (composing != "" || stroke.Key == Key.Tab)
            return composing != "";

        if (stroke.Key == Key.Escape)
        {
            EndEditing();
            return !PassesEscape;
        }

        if (stroke.Key == Key.Enter && (Lines == 1 || (EnterSubmits && !stroke.Shift)))
        {
            Submit(stroke);
        }
        else
        {
            string before = Text;
            if (Destination(stroke) is { } index)
                editor.MoveTo(index, stroke.Shift);
            else
                Edit(stroke);
            AfterEdit(before);
        }

        return true;
    }

    void Submit(KeyStroke stroke)
    {
        if (stroke.IsRepeat)
            return;
        // Read before EndEditing, so that Submitted gets the text as it stood when Enter went
        // down.
        string text = Text;
        if (!KeepsFocus)
            EndEditing();
        if (Submitted != null)
            Submitted(text);
        else if (Stage.IsRunning && !IsDestroyed)
            Focus.Current.PressDefault(this);
    }

    /// <summary>
    /// Gives the index that a key moves to, or null if it is no moving key. Without Shift, Left and
    /// Right collapse a selection to its edge: from 2 to 5, they go to 2 and to 5. Up on the first
    /// line goes to the start of the text, Down on the last to its end.
    /// </summary>
    int? Destination(KeyStroke stroke) => stroke.Key switch
    {
        Key.Left or Key.Right when editor.Start < editor.End && !stroke.Shift =>
            stroke.Key == Key.Left ? editor.Start : editor.End,
        Key.Left or Key.Right => editor.Neighbour(stroke.Key == Key.Right, ByWord(stroke)),
        Key.Home => stroke.Control ? 0 : block.LineRange(block.LineOf(Caret)).Start,
        Key.End => stroke.Control ? Text.Length : block.LineRange(block.LineOf(Caret)).End,
        Key.Up => block.LineOf(Caret) == 0 ? 0 : LinesAway(1),
        Key.Down => block.LineOf(Caret) == block.LineCount - 1 ? Text.Length : LinesAway(-1),
        _ => null,
    };

    int LinesAway(int up)
    {
        var caret = block.CaretAt(Caret);
        // Y grows upwards, so one caret height from the caret's middle hits the line above or
        // below at the same x.
        return block.IndexAt(caret.Center + new Vector2(0, up * caret.Height));
    }

    /// <summary>Jumping by words would give away where a password has blanks.</summary>
    bool ByWord(KeyStroke stroke) => stroke.Control && Content != InputContent.Password;

    void Edit(KeyStroke stroke)
    {
        var window = Object.Stage.Window;
        // Copying comes before the ReadOnly check, so a read-only field can still be copied from;
        // Ctrl+X then erases nothing.
        bool copies = stroke is { Control: true, Key: Key.C or Key.X } && Selection != "" && Content != InputContent.Password;
        if (copies)
            window.Clipboard = Selection;
        if (stroke is { Control: true, Key: Key.A })
            SelectAll();
        if (ReadOnly)
            return;

        switch (stroke)
        {
            case { Key: Key.Backspace or Key.Delete }:
                editor.Erase(editor.Neighbour(stroke.Key == Key.Delete, ByWord(stroke)));
                break;
            case { Key: Key.Enter }:
                Insert("\n");
                break;
            case { Key: Key.X } when copies:
                editor.Erase(Caret);
                break;
            case { Control: true, Key: Key.V }:
                Insert(window.Clipboard);
                break;
            // Stands before the undo case, whose pattern matches Ctrl+Shift+Z as well.
            case { Control: true, Key: Key.Y } or { Control: true, Shift: true, Key: Key.Z }:
                editor.Redo();
                break;
            case { Control: true, Key: Key.Z }:
                editor.Undo();
                break;
        }
    }
}
