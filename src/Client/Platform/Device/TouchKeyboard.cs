using System.Globalization;

namespace Orvane;

/// <summary>
/// The keyboard on the screen. A desktop has none, so text fields edit in place and nothing is covered; whoever opens it all the
/// same gets what is typed on the real keys, until Enter or Escape.
/// </summary>
[Unused]
public sealed class TouchKeyboard
{
    string typed = "", finalText = "";
    bool isOpen;

    TouchKeyboard() => Stage.Current.Each(FramePhase.Input, ReadKeys);

    public static bool isSupported => false;

    public static bool visible => Shared.isOpen;

    public static int height => 0;

    /// <summary>Switching it on forgets how the last input ended, but does not open it.</summary>
    public bool active
    {
        get => isOpen;
        set
        {
            if (value)
                Reset();
            else
                Close();
        }
    }

    public bool done { get; private set; }

    public bool wasCanceled { get; private set; }

    /// <summary>The confirmed text once the player is done, else the text so far.</summary>
    public string text { get => done ? finalText : typed; set => typed = value; }

    static TouchKeyboard Shared => Stage.Local(static () => new TouchKeyboard());

    public static TouchKeyboard Open(string text, bool hideInput)
    {
        var keyboard = Shared;
        keyboard.Reset();
        keyboard.text = text;
        keyboard.isOpen = true;
        Stage.Current.Window.StartTextInput(default);
        return keyboard;
    }

    public void Close()
    {
        if (isOpen)
            Stage.Current.Window.StopTextInput();
        isOpen = false;
    }

    public void ClearFinalText() => finalText = "";

    void Reset()
    {
        done = false;
        wasCanceled = false;
    }

    void ReadKeys()
    {
        foreach (var happened in Input.Current.Events)
        {
            if (!isOpen)
                return;
            if (happened.Kind == InputKind.Text)
                typed += happened.Text;
            else if (happened is { Kind: InputKind.KeyDown, Key: Key.Backspace })
                typed = typed[..StringInfo.ParseCombiningCharacters(typed).LastOrDefault()];
            else if (happened is { Kind: InputKind.KeyDown, Key: Key.Enter or Key.Escape })
                Finish(happened.Key);
        }
    }

    void Finish(Key key)
    {
        Input.Current.TakePress(key);
        done = key == Key.Enter;
        wasCanceled = !done;
        finalText = done ? typed : "";
        Close();
    }
}
