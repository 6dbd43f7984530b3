using System.Globalization;
using System.Text;

namespace Orvane.Engine;

/// <summary>
/// A text with a caret and a selection, and the edits that keys make. The caret never stops inside a character.
/// </summary>
sealed class TextEditor
{
    const int MaxUndoSteps = 100;

    readonly List<(string Text, int Caret)> earlier = [];
    readonly Stack<(string Text, int Caret)> undone = [];
    bool isTypingOn;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection that does not move.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selection => Text[Start..End];

    /// <summary>Replaces the text, forgets its history, and puts the caret at the end.</summary>
    public void Reset(string text)
    {
        earlier.Clear();
        undone.Clear();
        Restore((text, text.Length));
    }

    public void MoveTo(int index, bool selects)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        isTypingOn = false;
        if (!selects)
            Anchor = Caret;
    }

    public void Select(int from, int to)
    {
        MoveTo(from, selects: false);
        MoveTo(to, selects: true);
    }

    public void SelectWordAt(int index)
    {
        int from = index;
        int to = index;
        while (from > 0 && !char.IsWhiteSpace(Text[from - 1]))
            from--;
        while (to < Text.Length && !char.IsWhiteSpace(Text[to]))
            to++;
        Select(from, to);
    }

    /// <summary>The next place for the caret, to the left or right, by a character or by a word.</summary>
    public int Neighbour(bool forward, bool byWord)
    {
        int index = Caret;
        if (!byWord)
            return forward
                ? index + StringInfo.GetNextTextElementLength(Text, index)
                : StringInfo.ParseCombiningCharacters(Text[..index]).LastOrDefault();

        var (step, look, end) = forward ? (1, 0, Text.Length) : (-1, -1, 0);
        while (index != end && char.IsWhiteSpace(Text[index + look]))
            index += step;
        while (index != end && !char.IsWhiteSpace(Text[index + look]))
            index += step;
        return index;
    }

    /// <summary>Puts in the place of the selection what the filter lets through and the limit has room for.</summary>
    public void Insert(string typed, int limit, InputFilter accepts, InputContent content = InputContent.Text)
    {
        var before = new StringBuilder(Text[..Start]);
        string after = Text[End..];
        foreach (var letter in typed.EnumerateRunes())
        {
            if (!accepts(before + after, before.Length, letter))
                continue;
            if (limit > 0 && before.Length + letter.Utf16SequenceLength + after.Length > limit)
                break;
            before.Append(content.Adapt(before.ToString(), before.Length, letter).ToString());
        }

        // A refused letter leaves the selection alone.
        if (before.Length > Start)
            Change(before + after, before.Length, isTyping: typed.Length == 1 && typed != " ");
    }

    /// <summary>Removes the selection, or without one all up to the given place.</summary>
    public void Erase(int upTo)
    {
        var (from, to) = Start < End ? (Start, End) : (Math.Min(Caret, upTo), Math.Max(Caret, upTo));
        if (from < to)
            Change(Text.Remove(from, to - from), from, isTyping: false);
    }

    public void Undo()
    {
        if (earlier.Count == 0)
            return;
        undone.Push((Text, Caret));
        Restore(earlier[^1]);
        earlier.RemoveAt(earlier.Count - 1);
    }

    public void Redo()
    {
        if (undone.Count == 0)
            return;
        earlier.Add((Text, Caret));
        Restore(undone.Pop());
    }

    /// <summary>Letters typed in one go are taken back in one go.</summary>
    void Change(string text, int caret, bool isTyping)
    {
        if (!(isTyping && isTypingOn))
            earlier.Add((Text, Caret));
        if (earlier.Count > MaxUndoSteps)
            earlier.RemoveAt(0);
        undone.Clear();
        Restore((text, caret));
        isTypingOn = isTyping;
    }

    void Restore((string Text, int Caret) state)
    {
        Text = state.Text;
        Caret = state.Caret;
        Anchor = state.Caret;
        isTypingOn = false;
    }
}
