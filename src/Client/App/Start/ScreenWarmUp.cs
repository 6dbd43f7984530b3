using System.Collections;

namespace Orvane;

/// <summary>
/// Does unseen, a little in each frame while the logo shows, what would make a screen's first opening stutter: every kind of
/// widget is made and drawn once, the common letters are rasterised, and all templates are read.
/// </summary>
sealed class ScreenWarmUp : Component
{
    /// <summary>The faintest that is still drawn: a step of 255, which nobody sees.</summary>
    const float Unseen = 0.003f;

    const int Entries = 20;
    const string Letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789.,:%+-/'가";

    readonly List<Template> acts = [];
    readonly Template line = null!;

    public static void Begin()
    {
        var canvas = Canvas.Create(nameof(ScreenWarmUp)).Object;
        canvas.OutlivesScene = true;
        canvas.Add(new CanvasGroup { Opacity = Unseen, BlocksPointer = false, Interactable = false });
        var warmUp = Template.Of<ScreenWarmUp>().Create<ScreenWarmUp>(canvas);
        warmUp.StartRoutine(warmUp.Play(canvas));
    }

    IEnumerator Play(SceneObject canvas)
    {
        foreach (var act in acts)
        {
            yield return Wait.Frame;
            Object.DestroyChildren();
            foreach (var list in act.Create(Object).GetAllInChildren<ItemList>())
                list.Show(Enumerable.Range(0, Entries), static (_, _) => { });
        }

        CodeWarmUp.Begin();

        // A letter has a picture for each quarter of a pixel that it may start at, so each is written several times.
        string words = string.Join(' ', Letters.Select(letter => new string(letter, 6)));
        foreach (var style in Theme.Current.Styles.Values)
        {
            yield return Wait.Frame;
            Object.DestroyChildren();
            var label = line.Create<Label>(Object);
            label.Style = style;
            label.Text = words;
        }

        foreach (var template in TemplateLibrary.Shared.All.ToArray())
        {
            yield return Wait.Frame;
            Object.DestroyChildren();
            _ = template.IsUI;
        }

        canvas.Destroy();
    }
}
