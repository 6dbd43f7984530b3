using System.Collections;

namespace Orvane;

/// <summary>What is done with controls and labels all over the client.</summary>
public static class WidgetUtility
{
    const int ToolTipFontSize = 16;

    extension(Utility)
    {
        /// <summary>A routine that shows each number from the first down to the last, for a second unless told otherwise.</summary>
        public static IEnumerator CountDown(int first, int last, Action<int> show, float secondsEach = 1)
        {
            for (int left = first; left >= last; left--)
            {
                show(left);
                yield return Wait.Seconds(secondsEach);
            }
        }

        /// <summary>A tip at the pointer, with one line for each text.</summary>
        public static void ShowTextToolTip(params string[] args)
        {
            var tip = Popup_TextToolTip.Show().SetAlign(TextAnchor.MiddleLeft);
            foreach (string line in args)
                tip.SetLine(line, ToolTipFontSize);
            tip.SetPos(Input.Current.MousePosition);
        }

        /// <summary>The lines are the texts of the key with _1, _2 and so on.</summary>
        public static void ShowTextToolTipByKey(string localizerKey) => ShowTextToolTip(Localizer.Get().GetList(localizerKey, 1));
    }

    /// <summary>How a control looks while it cannot be used is the theme's to say.</summary>
    public static void SetInteractable(this Control control, bool interactable) => control.Interactable = interactable;

    public static void SetInteractable(this CanvasGroup canvasGroup, bool interactable) =>
        canvasGroup.Interactable = interactable;

    public static bool SetInteractableReturn(this Control target, bool active) => target.Interactable = active;

    public static bool SetInteractableReturn(this CanvasGroup target, bool active) => target.Interactable = active;

    /// <summary>Writes the text, or hides the label if there is none.</summary>
    public static void ShowUnlessEmpty(this Label label, string? text)
    {
        label.Text = text ?? "";
        label.SetActive(label.Text != "");
    }

    /// <summary>Gives a button one of the grounds of <see cref="GlobalData.GetButton"/>.</summary>
    public static void SetButtonSprite(this Button button, Skin? skin) => button.Object.GetOrAdd<Panel>().Skin = skin;

    /// <summary>
    /// A routine that counts the seconds down in the button's caption, from the next frame on, and then answers for it.
    /// </summary>
    public static IEnumerator CountDown(this Button button, string caption, int seconds)
    {
        yield return Wait.Frame;
        yield return CountDown(seconds, 1, left => button.Text = $"{caption} ({left})");
        button.Click?.Invoke();
    }

    /// <summary>Sets the text, shortened to the width with an ellipsis. Its first letter always stays.</summary>
    /// <param name="maxWidth">0 for the label's own width.</param>
    public static void SetFittedText(this Label targetTextUI, string text, float maxWidth = 0, string ellipseFormat = "...")
    {
        float room = maxWidth > 0 ? maxWidth : targetTextUI.Rect.Width;
        targetTextUI.Text = text;
        while (targetTextUI.PreferredSize.X > room && text.Head(Math.Max(text.Length - 1, 0)) is { Length: > 0 } shorter)
        {
            text = shorter;
            targetTextUI.Text = text + ellipseFormat;
        }
    }
}
