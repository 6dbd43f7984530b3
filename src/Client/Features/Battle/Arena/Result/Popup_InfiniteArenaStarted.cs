/*
 * Shows the labels in counter one after another and then closes; ShowNext calls itself through the
 * end of each growing tween.
 */
namespace Orvane;

/// <summary>A countdown in large numbers, each of which grows and fades.</summary>
[Unused]
public sealed class Popup_InfiniteArenaStarted : UIPopup
{
    const float GrowSeconds = 1, FadeSeconds = 0.7f, LargestScale = 1.5f;

    readonly Label[] counter = [];
    int index;

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        index = 0;
        foreach (var number in counter)
            number.SetActive(false);
        ShowNext();
    }

    void ShowNext()
    {
        // Past the last label, or at once if there are none, the popup closes.
        if (counter.GetSafe(index) is not { } number)
        {
            Hide();
            return;
        }
        number.SetActive(true);
        Tween.To(1, LargestScale, GrowSeconds, scale => number.Object.LocalScale = new Vector2(scale)).Eased(Ease.OutSine).On(this)
            .OnComplete(() =>
            {
                number.SetActive(false);
                index++;
                ShowNext();
            });
        // Both tweens start together, but only the growing one leads on: a number has faded after
        // 0.7 seconds, and the next appears after 1.
        Tween.To(1, 0, FadeSeconds, alpha => number.Alpha = alpha).Eased(Ease.OutSine).On(number);
    }
}
