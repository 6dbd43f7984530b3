/*
 * Checks the dialogs that ask for a text, a colour or a choice, driven by keys and clicks.
 * Callbacks collect what they receive in answers through Note, and a test usually ends by
 * comparing that list and making sure that no text is left on screen.
 */
namespace Orvane.Tests;

public class InputDialogTests : ScreenTest
{
    readonly List<object> answers = [];

    [Fact]
    public void ALineIsCleanedAndTheDialogStaysUntilItIsAccepted()
    {
        // The callback accepts only the second answer; returning false for the first keeps the
        // dialog open.
        Shell.ShowPopup<Popup_Input>()
            .Initialize("Name", (_, text) => Note(text) && answers.Count == 2).SetLimit(20).SetShowLength();
        // Enter on an empty line gives no answer.
        Press(Key.Enter);
        Type(" <b>Ann</b>😀 ");
        Press(Key.Enter);
        Assert.True(Sees("Ann") && Sees("3/20"));

        // Continues the cleaned text, so field and cursor must have survived the refusal.
        Type("e");
        Click("OK");

        Assert.Equal(["Ann", "Anne"], answers);
        Assert.Empty(Texts);
    }

    [Fact]
    public void ABannedWordIsRefusedAndCanBeCorrected()
    {
        Shell.ShowPopup<Popup_Input>().Initialize("Name", (_, text) => Note(text));
        Type("admin");
        Press(Key.Enter);
        WaitFor("AlertContainsBadWord".L());

        // The first Enter closes the alert; the keys after it shorten "admin" to "adm" and send
        // it.
        Press(Key.Enter, Key.End, Key.Backspace, Key.Backspace, Key.Enter);

        Assert.Equal(["adm"], answers);
    }

    [Fact]
    public void OneEscapeCancelsWithoutAnAnswer()
    {
        Shell.ShowPopup<Popup_InputField>()
            .Initialize().SetDefaultText("none", "Hello", "none").SetMaxLimit(20).SetCallbackOK(Note);
        WaitFor("5/20");

        Press(Key.Escape);

        Assert.Empty(answers.Concat(Texts));
    }

    [Fact]
    public void AColourIsChosenByKeysAndABrokenOneIsLeftOut()
    {
        // Must come before the dialog opens. The second colour can't be read now, so one step to
        // the right of the first lands on the third.
        Localizer.Get().AddString("NameColor_2", "teal");
        Shell.ShowPopup<Popup_ColorInput>().Initialize("Colour", "Clan", color => Note($"{color.ToUInt():X8}"));

        Press(Key.Tab, Key.Right, Key.Space);
        Click("OK");

        Assert.Equal(["NameColor_3".L()], answers);
    }

    [Fact]
    public void AMenuRunsTheChoiceOfPointerOrKeysAndCloses()
    {
        Open();
        Click("second");
        Open();
        Press(Key.Tab, Key.Enter);
        Open();
        // A click outside the menu closes it without a choice.
        Click(Vector2.One);

        Assert.Equal([2, 1], answers);
        Assert.Empty(Texts);

        void Open() => Shell.ShowPopup<Popup_Menu>(poolable: true)
            .Initialize("menu", [new("first", () => Note(1)), new("second", () => Note(2))]);
    }

    [Fact]
    public void AMenuThatAChoiceOpensFromThePoolStays()
    {
        Open("more", () =>
        {
            // The menu goes back to the pool while its own choice still runs, so the next one may
            // be the same object. Finishing the first choice must not close it.
            Shell.HideAllPopups();
            Open("last", () => Note("last"));
        });
        Click("more");
        Click("last");

        Assert.Equal(["last"], answers);
        Assert.Empty(Texts);

        static void Open(string label, UIPopup.Callback choice) =>
            Shell.ShowPopup<Popup_Menu>(poolable: true).Initialize("menu", [new(label, choice)]);
    }

    /// <summary>
    /// Returns true so that it can serve directly as a callback that accepts the answer.
    /// </summary>
    bool Note(object answer)
    {
        answers.Add(answer);
        return true;
    }
}
