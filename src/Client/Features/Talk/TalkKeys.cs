namespace Orvane;

/// <summary>The keys of a talk: digits choose an answer, Space and Enter go on.</summary>
static class TalkKeys
{
    static readonly Key[] ChoiceKeys = [.. Enumerable.Range(1, 9).Select(static digit => Hotkey.Parse($"{digit}"))];

    /// <summary>Consumes the key presses, so that the one that ends the talk does not also act in the world.</summary>
    /// <param name="choices">Those that can be given now.</param>
    public static void Run(UIPopup window, IReadOnlyList<Button> choices, Action goOn)
    {
        if (Focus.IsTyping || window.IsTooNew || Focus.Modal?.Object != window.Object)
            return;
        if (Input.Current.TakePress(Key.Space) || Input.Current.TakePress(Key.Enter))
            GoOn(choices, goOn);
        for (int index = 0; index < Math.Min(choices.Count, ChoiceKeys.Length); index++)
        {
            if (Input.Current.TakePress(ChoiceKeys[index]) && Panel_Tutorials.Instance?.AllowsKey(choices[index].Object) != false)
            {
                Choose(choices[index]);
                return;
            }
        }
    }

    /// <summary>Numbers an answer by its key.</summary>
    /// <param name="number">From 1.</param>
    public static void Mark(Label cap, int number)
    {
        cap.Text = $"{number}";
        cap.Alpha = number <= ChoiceKeys.Length ? 1 : 0;
    }

    /// <summary>A red answer is for good, so its digit only focuses it.</summary>
    static void Choose(Button choice)
    {
        if (IsRed(choice))
            Focus.Current.Give(choice, visibly: true);
        else
            Focus.Current.Press(choice);
    }

    /// <summary>If there are choices, the first press only focuses one, so that hurrying picks nothing.</summary>
    static void GoOn(IReadOnlyList<Button> choices, Action goOn)
    {
        if (choices.Count > 0)
            Focus.Current.Give(choices.MinBy(IsRed), visibly: true);
        else
            goOn();
    }

    static bool IsRed(Button choice) =>
        choice.Get<Panel>()?.Skin == GlobalData.Get().GetButton(GlobalData.ButtonType.RED);
}
