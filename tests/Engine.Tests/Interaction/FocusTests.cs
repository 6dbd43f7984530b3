/*
 * Checks who gets the keyboard: the control with the focus ring, the main button of the topmost
 * window, a text field or the game. Tests build a screen from markup, send keys through Press or
 * single events through Do, and then read the ring's holder, the text or the buttons pressed. Most
 * share the same four controls, of which one is disabled and one is the main button.
 */
namespace Orvane.Tests;

public sealed class FocusTests : ScreenTest
{
    /// <summary>
    /// Tab goes a, b, c and back to a, passing over the disabled one; c lies below b in the second
    /// column.
    /// </summary>
    const string Controls = """
        <Grid columns="2">
          <Button name="a" /><Button name="b" />
          <Button name="off" interactable="false" /><Button name="c" look="main" />
        </Grid>
        """;

    static string? Holder => Focus.Current.Holder?.Object.Name;

    [Theory]
    [InlineData("dialog", "Tab Tab Tab", "c")]
    [InlineData("dialog", "Tab Tab Tab Tab", "a")]
    [InlineData("dialog", "LeftShift+Tab", "c")]
    [InlineData("dialog", "Down Right Down", "c")]
    [InlineData("dialog", "Tab Left Up", "a")]
    [InlineData("window", "Down", null)]
    [InlineData("window", "Tab Right", "b")]
    [InlineData("float", "Tab", null)]
    public void KeysMoveTheFocusOrAreLeftToTheGame(string look, string keys, string? expected)
    {
        Build($"<Box><Button name='hud' at='top' /><Box look='{look}' at='center'>{Controls}</Box></Box>");
        Key[][] chords = [.. keys.Split(' ').Select(chord => chord.Split('+').Select(Enum.Parse<Key>).ToArray())];
        Array.ForEach(chords, Press);

        // An expected null means that nobody holds the focus, and then the last key must have
        // reached the game's input; otherwise it must not have.
        Assert.Equal((expected, expected == null), (Holder, Stage.Input.WasPressed(chords[^1][^1])));
    }

    [Fact]
    public void EnterPressesWhatHasTheRingOrElseTheMainButton()
    {
        Build($"<Box look='dialog'>{Controls}</Box>");
        string pressed = "";
        Stage.FindAll<Button>().ForEach(button => button.Click = () => pressed += button.Object.Name);

        // A click shows no ring, yet it leaves its mark: the Tab further down goes on from a to b.
        // Until then Space presses nothing and Enter goes to the main button, c.
        Click("a");
        Assert.False(Part<Button>("a").State.HasFlag(SkinState.Focused));
        Press(Key.Space);
        Press(Key.Enter);
        Press(Key.Tab);
        Press(Key.Enter);

        Assert.Equal("acb", pressed);
        Assert.True(Part<Button>("b").State.HasFlag(SkinState.Focused));
    }

    [Fact]
    public void WhoeverPressesOnByKeyAnswersAQuestionAndWhatThatAsksButNotAllThatFollows()
    {
        string[] names = ["first", "second", "third", "fourth"];
        Build($"<Box keys='true'>{string.Concat(names.Select(name => $"<Button name='{name}' look='main' deliberate='true' />"))}</Box>");
        int answered = 0;
        foreach (string name in names)
        {
            Part(name).SetActive(name == "first");
            // Each answer hides its own question and brings up the next, so that every Enter meets
            // a new main button.
            Part<Button>(name).Click = () =>
            {
                Part(name).SetActive(false);
                if (++answered < names.Length)
                    Part(names[answered]).SetActive(true);
            };
        }

        foreach (string _ in names)
        {
            Press(Key.Enter);
            Stage.Step(30);
        }

        // Four presses, 30 frames apart, answer the first question and the one it brought up; the
        // third and fourth press decide nothing.
        Assert.Equal(2, answered);
    }

    /// <summary>
    /// A window without a main button still keeps Enter from the dialog below. With passesEnter the
    /// key goes to the dialog's c, even though the window has a main button itself.
    /// </summary>
    [Theory]
    [InlineData("<Box keys='true'><Button name='over' look='main' /></Box>", "over")]
    [InlineData("<Box keys='true'><Button name='over' /></Box>", "")]
    [InlineData("<Box keys='true' passesEnter='true'><Button name='over' look='main' /></Box>", "c")]
    public void EnterIsForTheTopmostWindowUnlessThatPassesIt(string window, string expected)
    {
        Build($"<Box look='dialog'>{Controls}</Box>");
        Build(window);
        string pressed = "";
        Stage.FindAll<Button>().ForEach(button => button.Click = () => pressed += button.Object.Name);

        Press(Key.Enter);

        Assert.Equal(expected, pressed);
    }

    [Fact]
    public void AQuestionTakesTheKeyboardFromWhatLiesUnderItUntilItHasGone()
    {
        var field = Build("<Box look='window'><InputField /></Box>").GetInChildren<InputField>()!;
        field.TakeFocus();
        var question = Build("<Box look='question'><Button name='yes' /></Box>");
        Do(InputEvent.Typed("x"));
        Press(Key.Tab);
        Press(Key.Tab);
        // The typed x is lost and does not reach the covered field. Both Tabs stay on the
        // question's single button.
        Assert.Equal(("", "yes", false), (field.Text, Holder, Window.TakesText));

        question.Destroy();
        Stage.Step();
        Do(InputEvent.Typed("y"));
        // The field takes text again without another TakeFocus, so being covered did not cost it
        // the focus.
        Assert.Equal("y", field.Text);
    }

    [Fact]
    public void TheRingStaysWhileAVeilPassesAndPressesNothing()
    {
        Build($"<Box look='dialog'>{Controls}</Box>");
        int presses = 0;
        Part<Button>("b").Click = () => presses++;
        Press(Key.Tab);
        Press(Key.Tab);
        // The veil comes while b has the ring. Enter and Tab must both do nothing, or the last
        // Enter would not find b again.
        var veil = Build("<Box at='fill' veil='veil' Backdrop.passing='true' />");
        Press(Key.Enter);
        Press(Key.Tab);
        Assert.Equal(("b", 0), (Holder, presses));

        veil.DestroyNow();
        Press(Key.Enter);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void TheListFollowsTheRing()
    {
        Build("""
            <ScrollView name='view' keys='true' size='200 100'>
              <Column><Button /><Box height='500' /><Button name='last' /></Column>
            </ScrollView>
            """);
        // Tab backwards starts at the last button, which lies below 500 units of content in a view
        // 100 high.
        Press(Key.LeftShift, Key.Tab);
        Stage.Play(1);

        // The second played gives the scrolling time to end, with the lower edges of view and
        // button together.
        Assert.Equal(Part("view").Rect.World.Y, Part("last").Rect.World.Y, 0.1f);
    }

    [Fact]
    public void AKeyStaysWithWhoeverGotItsPressUntilItIsLetGo()
    {
        var field = Build("<Box look='window'><InputField /></Box>").GetInChildren<InputField>()!;
        // W goes down before the field has the focus, so its repeat and its letter stay out of the
        // text and the game goes on seeing it held. S goes down in the field, so its repeat after
        // EndEditing does not reach the game.
        Do(InputEvent.KeyDown(Key.W));
        field.TakeFocus();
        Do(InputEvent.KeyDown(Key.W, isRepeat: true), InputEvent.Typed("w"));
        Do(InputEvent.KeyDown(Key.S), InputEvent.Typed("s"));
        Do(InputEvent.KeyDown(Key.S, isRepeat: true), InputEvent.Typed("s"));
        field.EndEditing();
        Do(InputEvent.KeyDown(Key.S, isRepeat: true));

        Assert.Equal(("ss", true, false), (field.Text, Stage.Input.IsHeld(Key.W), Stage.Input.IsHeld(Key.S)));
    }
}
