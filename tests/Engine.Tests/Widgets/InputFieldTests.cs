/*
 * Types, composes, clicks and drags in a text field and checks its text, caret, selection and
 * callbacks. Focused builds a field, wires its callbacks to the received list and gives it the
 * focus, so input sent afterwards reaches it. Composing events carry a syllable that is still
 * being formed, while Typed events carry finished text; several tests depend on the order of the
 * two.
 */
namespace Orvane.Tests;

public sealed class InputFieldTests : ScreenTest
{
    readonly List<string> received = [];

    /// <summary>Steps are parted by commas: a chord of keys, or text to type after a quote.</summary>
    [Theory]
    [InlineData("", "'abc,Left,Backspace,'X", "aXc")]
    [InlineData("", "'one two,Control+Backspace,Home,Delete", "ne ")]
    [InlineData("", "'one two,Control+LeftShift+Left,Control+X,Home,Control+V", "twoone ")]
    [InlineData("", "'a😀e\u0301,Backspace,Left,Backspace", "😀")]
    [InlineData("", "'abc,Control+A,'x,Control+Z", "abc")]
    [InlineData("", "'a,'b,Control+Z,Control+Y", "ab")]
    [InlineData("", "'a\r\nb\tc", "a bc")]
    [InlineData("limit='3'", "'ab😀", "ab")]
    [InlineData("limit='3'", "'abcdef,LeftShift+Left,'XY", "abX")]
    [InlineData("content='integer'", "'-1x2-,Home,'5", "-12")]
    [InlineData("content='decimal'", "'1.5.2", "1.52")]
    [InlineData("content='digits'", "'12,Control+A,'-", "12")]
    [InlineData("content='password'", "'secret,Control+A,Control+X,End,Control+V", "secret")]
    [InlineData("readOnly='true' text='kept'", "'x,Backspace,Control+X", "kept")]
    [InlineData("lines='3'", "'ab,Enter,'cd,Up,'X,Down,Home,'Y", "abX\nYcd")]
    [InlineData("lines='3' enterSubmits='true'", "'a,LeftShift+Enter,'b,Enter,'c", "a\nb")]
    public void KeysEditTheText(string words, string steps, string expected)
    {
        var field = Focused(words);
        // Commas part the steps, so typed text cannot contain one itself.
        foreach (string step in steps.Split(','))
        {
            if (step.StartsWith('\''))
                Do(InputEvent.Typed(step[1..]));
            else
                Press([.. step.Split('+').Select(Enum.Parse<Key>)]);
        }

        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void ASyllableShowsWhileComposedAndIsKeptWhenTheFocusGoes()
    {
        var field = Focused("");
        Do(InputEvent.Composing("하"));
        Do(InputEvent.Composing("한"));
        // A syllable in the making is in Shown but not yet in Text, and it raises no Changed.
        Assert.Equal(("", "한"), (field.Text, field.Shown));

        Do(InputEvent.Composing(""), InputEvent.Typed("한"), InputEvent.Composing("글"));
        // The click lands outside the field and takes its focus, which turns the open syllable
        // into text before Ended is raised.
        Click(Vector2.One);

        Assert.Equal(["changed 한", "changed 한글", "ended 한글"], received);
        Assert.False(Window.TakesText);
    }

    [Fact]
    public void ASyllableThatTheSystemSendsLateIsNotTypedTwice()
    {
        var first = Focused("");
        Do(InputEvent.Composing("글"));
        var second = Focused("");
        // The first field has already kept its syllable when the focus moved, so this late commit
        // must not land in the second.
        Do(InputEvent.Composing(""), InputEvent.Typed("글"));
        Assert.Equal(("글", ""), (first.Text, second.Text));

        // A syllable composed in the second field itself must still arrive.
        Do(InputEvent.Composing("글"), InputEvent.Typed("글"));
        Assert.Equal("글", second.Text);
    }

    /// <summary>
    /// Enter ends and then submits, unless the field keeps its focus; Escape ends without
    /// submitting. Whatever the field does with a key, the game's input must not see it.
    /// </summary>
    [Theory]
    [InlineData("", Key.Enter, "ended a, submitted a", false)]
    [InlineData("keepsFocus='true'", Key.Enter, "submitted a", true)]
    [InlineData("", Key.Escape, "ended a", false)]
    [InlineData("", Key.W, "", true)]
    public void KeysEndTheEditingAndNeverReachTheGame(string words, Key key, string expected, bool isTyping)
    {
        Focused($"text='a' {words}");
        Press(key);

        Assert.Equal((expected, isTyping, false), (string.Join(", ", received), Focus.IsTyping, Stage.Input.WasPressed(key)));
    }

    [Fact]
    public void ThePointerPlacesTheCaretAndSelects()
    {
        var field = Build("<InputField at='center' width='300' text='one two' />").Get<InputField>()!;
        // This is 14 inside the left edge of a field 300 wide, before the first letter.
        var start = field.Rect.World.Center - new Vector2(136, 0);
        Click(start);
        Assert.Equal((0, "", true), (field.Caret, field.Selection, Window.TakesText));

        // A second click soon after the first selects the word.
        Click(start);
        Assert.Equal("one", field.Selection);

        // The pause keeps the next press from counting as a further click of the same series.
        Stage.Play(1);
        Pull(start, new Vector2(400, 0));
        Assert.Equal("one two", field.Selection);
    }

    [Fact]
    public void ALongTextMovesSoThatTheCaretStaysInView()
    {
        var field = Focused("content='password'");
        Do(InputEvent.Typed(new string('m', 200)));
        // A click near the right edge puts the caret at 200, which is possible only if the text
        // has moved to show its end.
        Click(new Vector2(field.Rect.World.Right - 14, field.Rect.World.Center.Y));

        Assert.Equal((200, new string('•', 200)), (field.Caret, field.Shown));
        Assert.Equal(0, GarbageOf(10));
    }

    InputField Focused(string words)
    {
        var field = Build($"<InputField at='center' width='200' {words} />").Get<InputField>()!;
        field.Changed = text => received.Add($"changed {text}");
        field.Ended = text => received.Add($"ended {text}");
        field.Submitted = text => received.Add($"submitted {text}");
        field.TakeFocus();
        Stage.Step();
        return field;
    }
}
